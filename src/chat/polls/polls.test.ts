/*
 * Checks the counting, the time left, the reading of polls from text and the voting hook. The
 * first three are plain functions and get mostly tables of cases; the hook is rendered on its own
 * under `I18nProvider`. Unsent choices live in a map shared by the whole module, so the two hook
 * tests use different message ids, 'm' and 'm2', to keep out of each other's way.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import type { Poll } from '@/core/records'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { translatorFor } from '@/ui/translation/translate'
import { parsePollFromText } from './parsePollFromText'
import { pollResults, pollTimeLeft } from './pollResults'
import { usePollVote } from './usePollVote'

const en = translatorFor('en')
/**
 * Takes one list of voter ids per answer, so `poll(['a'], [])` has two answers with ids 1 and 2,
 * the first with one vote.
 */
const poll = (...votes: string[][]): Poll => ({
  question: 'Makan apa?',
  answers: votes.map((ids, at) => ({ id: at + 1, text: `Pilihan ${at + 1}`, votes: ids })),
  allowMultiselect: true,
  durationHours: 24,
  expiresAt: '',
})

// In the second case 1 of 8 is 12.5 and 7 of 8 is 87.5, so the rounded shares add up to 101.
test.each([
  ['shares count people, not votes', poll(['a', 'b'], ['a']), 2, [100, 50]],
  ['halves are rounded up', poll(['a'], ['b', 'c', 'd', 'e', 'f', 'g', 'h']), 8, [13, 88]],
  ['nobody has voted', poll([], []), 0, [0, 0]],
])('%s', (_, given, voters, percents) => {
  const { voters: counted, results } = pollResults(given, 'a')
  expect(counted).toBe(voters)
  expect(results.map(({ percent }) => percent)).toEqual(percents)
})

test('a tie has two leaders; no votes, none', () => {
  const leading = (given: Poll) => pollResults(given, 'a').results.map(({ isLeading }) => isLeading)
  expect(leading(poll(['a'], ['b'], []))).toEqual([true, true, false])
  expect(leading(poll([], []))).toEqual([false, false])
})

// Days are rounded, hours and minutes cut: 36 hours are 1.5 days and give 2, 35 hours give 1. A
// third of a minute would be cut to 0 and is raised to 1.
test.each([
  [36 * 60, '2d left'],
  [35 * 60, '1d left'],
  [23 * 60 + 59, '23h left'],
  [30, '30m left'],
  [1 / 3, '1m left'],
  [0, undefined],
])('%d minutes before its end a poll says "%s"', (minutes, text) => {
  const now = Date.now()
  const expiresAt = new Date(now + minutes * 60_000).toISOString()
  expect(pollTimeLeft({ ...poll(), expiresAt }, en, now)).toBe(text)
  expect(pollTimeLeft({ ...poll(), expiresAt, closed: true }, en, now)).toBeUndefined()
})

// The repeated line makes 21 answers, one more than a text may have; the lowercase title fails
// before any line is read.
test.each([
  ['📊 **POLL: Makan apa?**\n1 Nasi\n2 Mi', 'Makan apa?', ['Nasi', 'Mi']],
  ['**POLL: Jalur? ** (pilih satu)\n1️⃣ Selo\n🔟 Suwanting', 'Jalur?', ['Selo', 'Suwanting']],
  ['POLL: tanpa bintang\n1 Ya\n\n2 Tidak', 'Jajak Pendapat', ['Ya', 'Tidak']],
  ['**POLL: Makan apa?**\n1. Nasi\n2. Mi', undefined, undefined],
  ['**POLL: Makan apa?**\n1 Nasi', undefined, undefined],
  [`**POLL: Makan apa?**${'\n1 Nasi'.repeat(21)}`, undefined, undefined],
  ['poll: kecil\n1 Nasi\n2 Mi', undefined, undefined],
])('%j', (content, question, answers) => {
  const parsed = parsePollFromText(content)
  expect(parsed?.question).toBe(question)
  expect(parsed?.answers.map(({ text }) => text)).toEqual(answers)
})

test('a choice that is not sent yet is still there when its row comes back, and only for whoever made it', () => {
  const open = (voterId: string) =>
    renderHook(() => usePollVote({ messageId: 'm', channelId: 'c', poll: poll([], []), voterId, t: en }), { wrapper: I18nProvider })
  const { result, unmount } = open('ayu')
  act(() => result.current.toggleAnswer(2))
  unmount()
  expect(open('ayu').result.current.selection).toEqual([2])
  expect(open('bima').result.current.selection).toEqual([])
})

test('a look at the results is no choice: a vote given on another device counts here too', () => {
  const open = (given: Poll) =>
    renderHook((shown) => usePollVote({ messageId: 'm2', channelId: 'c', poll: shown, voterId: 'ayu', t: en }), {
      wrapper: I18nProvider,
      initialProps: given,
    })
  const { result, rerender, unmount } = open(poll([], []))
  act(() => result.current.toggleResults())
  // Has to read `result.current` anew: each `toggleResults` flips the value that its own render
  // saw.
  act(() => result.current.toggleResults())
  expect(result.current).toMatchObject({ selection: [], isShowingResults: false })

  rerender(poll([], ['ayu']))
  expect(result.current.selection).toEqual([2])
  unmount()
  expect(open(poll([], ['ayu'])).result.current).toMatchObject({ selection: [2], isShowingResults: true })
})
