// @vitest-environment node
import { expect, test } from 'vitest'
import { startTestService } from './testService'

const service = await startTestService()
const [ani] = await service.people('Ani')
const dataUrl = (type: string, text: string) => `data:${type};base64,${Buffer.from(text).toString('base64')}`
const upload = async (file: string) =>
  (await ani.ask('POST', '/v1/community/upload', { filename: 'rahasia.png', mimeType: '', base64: file })).body.url

test('a picture sent whole becomes a file, whose address comes from its content', async () => {
  const picture = dataUrl('image/png', 'titik-titik')
  const { avatarUrl } = (await ani.ask('PUT', '/v1/users/me/profile', { avatarUrl: picture })).body
  expect(avatarUrl).toBe(await upload(picture))
  expect(avatarUrl).not.toContain('rahasia')
  expect((await ani.ask('GET', '/v1/users/me')).body).toMatchObject({ avatar: avatarUrl, imageUrl: avatarUrl })
  expect(await (await fetch(service.origin + avatarUrl)).text()).toBe('titik-titik')
})

test('no file runs as a page: what cannot be drawn or played downloads', async () => {
  const headersOf = async (type: string) =>
    (await fetch(service.origin + (await upload(dataUrl(type, '<script>alert(1)</script>'))))).headers
  for (const [type, shown] of [
    ['text/html', 'attachment'],
    ['application/pdf', 'attachment'],
    ['image/svg+xml', 'inline'],
  ] as const) {
    const headers = await headersOf(type)
    expect(headers.get('Content-Disposition')).toBe(shown)
    expect(headers.get('Content-Security-Policy')).toContain('sandbox')
    expect(headers.get('X-Content-Type-Options')).toBe('nosniff')
  }
})

test.each([
  ['bytes=2-4', '234', 'bytes 2-4/10'],
  ['bytes=7-', '789', 'bytes 7-9/10'],
  ['bytes=-2', '89', 'bytes 8-9/10'],
])('a player that asks for %s gets that part', async (range, part, described) => {
  const response = await fetch(service.origin + (await upload(dataUrl('audio/mpeg', '0123456789'))), { headers: { Range: range } })
  expect([response.status, await response.text(), response.headers.get('Content-Range')]).toEqual([206, part, described])
})
