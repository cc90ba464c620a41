/*
 * Takes an upload as a data URL within the request body, passes it whole to `files.keep` and
 * answers with the resulting address.
 */
import { complete, name } from '../fields'
import { Refusal } from '../refusal'
import type { Service } from '../Service'

export function fileRoutes({ routes, files }: Service): void {
  routes.post('/v1/community/upload', ({ body }) => {
    const { base64 } = complete(body, { base64: name(Number.POSITIVE_INFINITY) })
    if (!base64.startsWith('data:')) throw new Refusal(400, 'Berkas ini tidak bisa dibaca.')
    return { url: files.keep(base64) }
  })
}
