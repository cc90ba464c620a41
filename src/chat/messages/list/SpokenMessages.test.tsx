/*
 * Checks which messages are put into the live region, in what order and in which words. `listen`
 * renders a first list and returns `hear`, which passes the next list, lets a second go by and
 * collects the sentences that were added. Successive calls work on the same mounted component, so
 * what it has already noted carries over and their order within a test matters.
 */
import { act, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Message } from '@/core/records'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { OwnEmojis } from '../../markup/OwnEmojis'
import { SpokenMessages } from './SpokenMessages'

// Sentences come by timeouts, so the clock must be fake before anything is rendered.
beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * The minute makes id, text and moment, so a higher number is a later message. Times are ISO
 * strings in UTC, which sort as text in the order of time.
 */
const message = (minute: number, content = `pesan ${minute}`, more: Partial<Message> = {}): Message => ({
  id: `m${minute}`,
  channelId: 'c1',
  senderId: 'bima',
  senderName: 'Bima',
  content,
  createdAt: new Date(Date.UTC(2026, 4, 1, 9, minute)).toISOString(),
  ...more,
})
const messages = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, place) => message(from + place))

/** What is spoken from one list to the next. What comes into the page at once is said in any order: it stands as one. */
function listen(first: Message[], isFollowed = true) {
  const emojis = [{ id: 'e1', code: ':kue:', url: '/art/kue.svg', name: 'kue', char: '' }]
  const draw = (list: Message[], follows: boolean) => (
    <OwnEmojis emojis={emojis}>
      <SpokenMessages messages={list} ownId="ayu" isFollowed={follows} />
    </OwnEmojis>
  )
  const { container, rerender } = render(draw(first, isFollowed), { wrapper: I18nProvider })
  const texts = () => [...container.querySelectorAll('[aria-live=polite] p')]
  let before = texts()
  const hear = (list: Message[], follows = true) => {
    rerender(draw(list, follows))
    const said: string[] = []
    // Ten steps of 100 ms make one second: room for the five sentences that may wait, 200 ms
    // apart, and too short for the 5 s after which they are cleared.
    for (let step = 0; step < 10; step++) {
      act(() => vi.advanceTimersByTime(100))
      const now = texts()
      // Compares elements, not texts: a sentence drawn again in the same paragraph doesn't count
      // as said.
      const added = now.filter((one) => !before.includes(one))
      before = now
      if (added.length > 0) said.push(added.map(({ textContent }) => textContent).join(' + '))
    }
    return said
  }
  return { hear, atFirst: before.length }
}

test.each<[string, Partial<Message>, string]>([
  ['**Halo** `semua`, @ayu :kue:\nJadi?', {}, 'Halo semua, @ayu kue Jadi?'],
  ['Lihat', { attachments: [{ type: 'image', url: '/a.png', name: 'a.png' }] }, 'Lihat, Gambar'],
  ['', { attachments: [{ type: 'file', url: '/a.pdf', name: 'rute.pdf' }] }, 'Lampiran: rute.pdf'],
  ['', { attachments: [{ type: 'file', url: '/a.pdf', name: 'akhir cerita.pdf', isSpoiler: true }] }, 'Lampiran: SPOILER'],
  ['*POLL:Kapan?*\n1 Sabtu\n2 Minggu', {}, 'Polling: Kapan?'],
])('%s is spoken as it is read', (content, more, said) => {
  const { hear } = listen([message(1)])
  // The first message is history by then, so the only sentence is about the second.
  const [sentence] = hear([message(1), message(2, content, more)])
  expect(sentence?.replace('\n', ' ')).toBe(`Bima: ${said}`)
})

test('what others write is said once, and neither votes, deletions nor one’s own words', () => {
  const list = messages(1, 20)
  const { hear, atFirst } = listen(list)
  expect(atFirst).toBe(0)
  // Stays below what others write later, so news isn't always the last entry of the list.
  const own = message(21, 'dariku', { senderId: 'ayu', delivery: 'waiting', createdAt: '2030-01-01T00:00:00.000Z' }) // by a clock ahead
  expect(hear([...list, own])).toEqual([])
  const later = [...list, message(23), own]
  expect(hear(later)).toEqual(['Bima: pesan 23'])
  expect(hear([...list, message(22), message(23), own])).toEqual(['Bima: pesan 22']) // the other one has overtaken it
  expect(hear(later.map((one) => ({ ...one, reactions: { '👍': ['bima'] } })))).toEqual([])
  // Messages 3 to 10 were never among the newest ten before, so their keys are unknown. What keeps
  // them silent is the time limit, which has moved up to minute 14 and doesn't go back.
  expect(hear(later.slice(0, 12))).toEqual([]) // older ones are the newest now
  expect(hear(later.slice(2, 5))).toEqual([]) // as a search finds them
  expect(hear(later)).toEqual([])
})

test('a history is silent whenever it comes; what was missed meanwhile is not', () => {
  const { hear } = listen(messages(8, 10), false)
  expect(hear(messages(8, 12))).toEqual([])
  // Messages 3 to 7 are unknown too, but older than minute 8, where the first followed list began.
  expect(hear(messages(1, 12))).toEqual([])
  expect(hear(messages(1, 12), false)).toEqual([])
  // Nothing is noted while the list isn't followed, so 13 and 14 are still new in the next step.
  expect(hear(messages(1, 14), false)).toEqual([])
  expect(hear(messages(1, 14))).toEqual(['Bima: pesan 13', 'Bima: pesan 14'])
})
