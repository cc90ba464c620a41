// @vitest-environment node
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test, vi } from 'vitest'
import { createFiles } from './files'
import type { StoredQuest } from './store/rows'
import { openStore } from './store/Store'
import { startTestService } from './testService'

/**
 * Sends pictures and sounds over HTTP to one running service and checks the address, the headers
 * and the part of the file that come back. One person, ani, does the uploads for these tests. The
 * last test leaves the service aside: it drives createFiles on a store of its own in a temporary
 * folder, with a clock it sets by hand, to see which files a sweep drops.
 */
const service = await startTestService()
const [ani] = await service.people('Ani')
const dataUrl = (type: string, text: string) => `data:${type};base64,${Buffer.from(text).toString('base64')}`
const upload = async (file: string) =>
  (await ani.ask('POST', '/v1/community/upload', { filename: 'rahasia.png', mimeType: '', base64: file })).body.url

test('a picture sent whole becomes a file, whose address comes from its content', async () => {
  const picture = dataUrl('image/png', 'titik-titik')
  const { avatarUrl } = (await ani.ask('PUT', '/v1/users/me/profile', { avatarUrl: picture })).body
  // The address is a hash of type and bytes, so the profile and the upload route arrive at the
  // same one, and the file name sent along leaves no trace in it.
  expect(avatarUrl).toBe(await upload(picture))
  expect(avatarUrl).not.toContain('rahasia')
  expect((await ani.ask('GET', '/v1/users/me')).body).toMatchObject({ avatar: avatarUrl, imageUrl: avatarUrl })
  expect(await (await fetch(service.origin + avatarUrl)).text()).toBe('titik-titik')
})

test('no file runs as a page: what cannot be drawn or played downloads', async () => {
  // The text is the same each time, but the type goes into the hash, too, so every type gets an
  // address of its own.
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

test('a browser keeps files, and no other answer: the next person who uses it would see it', async () => {
  const file = await upload(dataUrl('image/png', 'boleh disimpan'))
  const statusAndCaching = async (path: string) => {
    const { status, headers } = await fetch(service.origin + path)
    return [status, headers.get('Cache-Control')]
  }
  expect(await statusAndCaching(file)).toEqual([200, expect.stringContaining('immutable')])
  // One more digit makes a name of 41 characters, and no stored file has one.
  expect(await statusAndCaching(`${file}0`)).toEqual([404, 'no-store'])
  expect(await statusAndCaching('/api/v1/authn/federated/login?providerName=google')).toEqual([200, 'no-store'])
  expect(await statusAndCaching('/api/v1/users/me')).toEqual([401, 'no-store'])
})

test('a message whose file has gone meanwhile is refused: nobody gets a dead attachment', async () => {
  const [budi] = await service.people('Budi')
  const talk = `/v1/colony/channels/dm-${[ani.id, budi.id].sort().join('-')}/messages`
  const send = async (url: string) =>
    (await ani.ask('POST', talk, { content: 'Lihat', attachments: [{ type: 'image', url, name: '' }] })).status
  const kept = await upload(dataUrl('image/png', 'masih ada'))
  // Only the second address is refused: it points here, but at a name that doesn't exist. The
  // third ends in the same digits on another host and passes.
  expect(await Promise.all([kept, `${kept}00`, `https://lain.example${kept}00`].map(send))).toEqual([200, 422, 200])
})

// The sound has 10 bytes, numbered 0 to 9, and both ends of a range count. Without a start the
// number is a length from the end: -2 gives 10 - 2 = 8 up to 9.
test.each([
  ['bytes=2-4', '234', 'bytes 2-4/10'],
  ['bytes=7-', '789', 'bytes 7-9/10'],
  ['bytes=-2', '89', 'bytes 8-9/10'],
])('a player that asks for %s gets that part', async (range, part, described) => {
  const response = await fetch(service.origin + (await upload(dataUrl('audio/mpeg', '0123456789'))), { headers: { Range: range } })
  expect([response.status, await response.text(), response.headers.get('Content-Range')]).toEqual([206, part, described])
})

test('a file that no record has named for a day goes, whoever deleted what named it; uploading it again begins the day anew', async () => {
  const dataFolder = mkdtempSync(join(tmpdir(), 'quorvane-'))
  const store = openStore(dataFolder)
  const files = createFiles(store)
  const keep = (text: string) => files.keep(dataUrl('image/png', text))
  const sweepOn = (day: number) => {
    vi.setSystemTime(Date.UTC(2030, 0, day))
    // A generator does nothing until it is asked for its next step, so the empty loop is what runs
    // the sweep to its end.
    for (const _ of files.sweep());
  }
  const isThere = (address: string) => store.files.get(address.split('/').at(-1) ?? '') !== undefined
  const name = (...addresses: string[]) => store.quests.put({ id: 'q', coverUrl: addresses.join(' ') } as StoredQuest)

  vi.useFakeTimers({ toFake: ['Date'] })
  sweepOn(1)
  const [kept, dropped, stored] = [keep('tetap'), keep('dilepas'), keep('tidak dipakai')]
  name(kept, dropped)
  // This gives the address that kept already has; the second upload must not harm the first.
  keep('tetap') // by somebody else, who uses it nowhere
  sweepOn(3)
  expect([kept, dropped, stored].map(isThere)).toEqual([true, true, false])
  // The quest is stored under the same id again, so from day 3 on nothing names the dropped file.
  name(kept)
  // The limit is now day 3 itself, the time of the last sweep that still found the file named.
  // Only on day 6 has more than a day passed.
  sweepOn(4)
  expect(isThere(dropped)).toBe(true)
  sweepOn(6)
  expect([kept, dropped].map(isThere)).toEqual([true, false])

  const sweep = files.sweep()
  // Uploaded on day 6 and two days old when the sweep runs. Only the record that is put between
  // two steps of the sweep keeps it.
  const late = keep('baru dipakai')
  vi.setSystemTime(Date.UTC(2030, 0, 8))
  sweep.next()
  name(kept, late) // while the records are being read
  for (const _ of sweep);
  expect([kept, late].map(isThere)).toEqual([true, true])
  vi.useRealTimers()
  store.close()
  rmSync(dataFolder, { recursive: true })
})
