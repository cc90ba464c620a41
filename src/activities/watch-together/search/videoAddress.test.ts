/*
 * Checks which texts lead to a video: addresses of the two configured domains, even amid other
 * words, and bare ids, but not words that happen to have eleven characters.
 */
import { expect, test, vi } from 'vitest'

vi.stubEnv('VITE_VIDEO_SITE_DOMAIN', 'videos.test')
vi.stubEnv('VITE_VIDEO_SITE_SHORT_DOMAIN', 'vid.test')
/**
 * Imported only after the domains are set, because videoAddress builds its pattern once while it
 * loads. A static import would run before the two lines above.
 */
const { extractVideoId, linkedVideoId, videoIdInAddress } = await import('./videoAddress')

const id = 'aqz-KE-bpKQ'

test.each([
  [`https://www.videos.test/watch?v=${id}&t=30s`],
  [`https://m.videos.test/watch?list=x&v=${id}`],
  [`videos.test/embed/${id}`],
  [`lihat ini: https://vid.test/${id}?si=1 bagus`],
])('%s leads to its video', (text) => {
  expect(videoIdInAddress(text)).toBe(id)
  expect(extractVideoId(text)).toBe(id)
})

// "programming" has eleven letters and would pass as an id; only the pattern for words turns it
// away.
test.each([
  [id, id],
  ['programming', undefined],
  ['Kemerdekaan', undefined],
  ['KEMERDEKAAN', undefined],
  ['jalan-jalan', undefined],
  ['Makan-makan', undefined],
  ['TEMAN-TEMAN', undefined],
  ['ramadan2026', undefined],
  ['dQw4w9WgXcQ', 'dQw4w9WgXcQ'],
  ['a1b2-cdefgh', 'a1b2-cdefgh'],
  ['lofi beats!', undefined],
  ['https://vid.test/tooShort10', undefined],
  ['https://elsewhere.test/watch?v=aqz-KE-bpKQ', undefined],
])('typed alone, %s is the video %s', (text, found) => {
  expect(extractVideoId(text)).toBe(found)
  expect(videoIdInAddress(text)).toBeUndefined()
})

test('an id that looks like a word still leads to its video from an address', () => {
  expect(extractVideoId('https://vid.test/jalan-jalan')).toBe('jalan-jalan')
  expect(linkedVideoId('jalan-jalan')).toBe('jalan-jalan')
})
