/*
 * Runs the search hook against a fake service, first for what it finds, then for how it fetches
 * the messages that are not here yet. The first test looks at the filtered list, the second moves
 * fake time on and watches the requests sent and how far the history reaches.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { reachOf } from '@/core/history/reach'
import type { Message } from '@/core/records'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { useMessageSearch } from './useMessageSearch'

afterEach(() => vi.useRealTimers())

test('a search finds the words of a poll and the name of a file', async () => {
  signIn()
  fakeService()
  const message = (id: string, more: Partial<Message>): Message => ({
    id,
    channelId: 'ch',
    senderId: 'bima',
    senderName: 'Bima',
    content: '',
    createdAt: '',
    ...more,
  })
  const answers = [{ id: 1, text: 'Lawu', votes: [] }]
  // Made once, outside the render: the hook reads all texts again whenever it gets another array.
  const messages = [
    message('poll', { poll: { question: 'Ke mana?', answers, allowMultiselect: false, durationHours: 24, expiresAt: '' } }),
    message('file', { attachments: [{ type: 'file', url: '/files/1', name: 'Peta-Lawu.pdf' }] }),
    message('text', { content: 'Ke Merbabu' }),
  ]
  const { result } = renderHook(() => useMessageSearch('ch', messages))
  const find = async (text: string) => {
    // The texts are read asynchronously, so act has to be awaited before the list is looked at.
    await act(async () => result.current.setSearchQuery(text))
    return result.current.filteredMessages.map(({ id }) => id)
  }
  // Case does not matter: "lawu" finds the answer "Lawu" and "Peta-Lawu.pdf", and "ke m" finds
  // both "Ke mana?" and "Ke Merbabu".
  expect([await find('lawu'), await find('ke m'), await find('.pdf')]).toEqual([['poll', 'file'], ['poll', 'text'], ['file']])
})

test('a search that is begun without a line fetches the rest once the line is back, and asks no more when it has ended', async () => {
  vi.useFakeTimers()
  signIn()
  const { sent, replies } = fakeService()
  const messages: Message[] = []
  const { result } = renderHook(() => useMessageSearch('ch', messages))
  const search = (text: string) => act(async () => result.current.setSearchQuery(text))
  const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time))

  await search('tenda')
  await wait(1000)
  await search('')
  const { length } = sent
  // Four times the pause of 5 seconds, so a retry that outlived the search would show.
  await wait(20_000)
  expect(sent).toHaveLength(length)

  await search('tenda')
  await wait(1000)
  replies['GET /v1/colony/channels/ch/messages'] = []
  // The retry comes 5 seconds after a failed attempt, so it falls into these 6 even if that
  // attempt ended only just before them.
  await wait(6000)
  expect(reachOf('ch')).toBe('whole')
})
