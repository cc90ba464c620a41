import { settings } from '@/core/settings'

/** An address of the workflow tool; none while nobody has said where it is: a bare path would lead to this page itself. */
export function buildFlowUrl(path = '/'): string | null {
  const { flowOrigin } = settings
  if (!URL.canParse(flowOrigin)) return null
  return new URL(path.replace(/^\/+/, ''), `${flowOrigin.replace(/\/+$/, '')}/`).href
}
