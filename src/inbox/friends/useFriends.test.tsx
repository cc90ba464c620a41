/*
 * Drives the friends hook against a fake service whose replies can be swapped while a test runs,
 * and checks what is listed between a click and the service's answer. Each test starts through
 * `open`, which waits for the one incoming request, then acts on the hook and compares the
 * requests, the contacts or the calls that the service recorded. The order of steps matters:
 * replies are changed before a held answer is released, so that a list loaded after it already
 * shows the new state.
 */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { Channel, CurrentUser, FriendRequest, Person } from '@/core/records'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { announce } from '@/core/windowEvents'
import { useFriends } from './useFriends'

const ayu: CurrentUser = { id: 'ayu', name: 'Ayu Lestari', username: 'ayulestari', email: 'ayu@quorvane.test', avatar: null }
/**
 * Two people share the name Budi and differ only in id and username, so the bare name can't tell
 * which of them is meant.
 */
const people: Person[] = [
  { id: 'ayu', name: 'Ayu Lestari', username: 'ayulestari' },
  { id: 'budi1', name: 'Budi', username: 'budi' },
  { id: 'budi2', name: 'Budi', username: 'budi_2' },
]
const request = { id: 'r1', name: 'Budi', username: 'budi', direction: 'incoming', status: 'pending' }
const budi = { id: 'budi1', name: 'Budi', username: 'budi', status: 'online' }
const base = '/v1/community/friends'

beforeEach(() => signIn(ayu))
afterEach(cleanup)

async function open(replies: Record<string, unknown> = {}) {
  // Replies from the caller are spread last and so win over the defaults.
  const service = fakeService({ [`GET ${base}`]: [], [`GET ${base}/requests`]: [request], ...replies })
  const noTalks: Channel[] = []
  const { result, rerender } = renderHook(
    (dmChannels) => useFriends({ occasion: 'start', currentUser: ayu, people, dmChannels, t: (text) => text }),
    { initialProps: noTalks },
  )
  // The list is empty until the first load is done; without this wait `first` would be undefined.
  await waitFor(() => expect(result.current.friendRequests).toHaveLength(1))
  const names = () => result.current.friendRequests.map(({ name, direction }) => `${direction} ${name}`)
  return { result, rerender, service, names, first: result.current.friendRequests[0] as FriendRequest }
}

test('an accepted request goes at once, and no list asked for earlier brings it back', async () => {
  // The promise stays open until `accept` is called, which leaves time to look at the list while
  // the answer is outstanding.
  let accept = () => {}
  const accepting = new Promise<unknown>((resolve) => {
    accept = () => resolve({ success: true })
  })
  const { result, service, first } = await open({ [`POST ${base}/request/r1/accept`]: () => accepting })
  // This load is asked for before the click, so its answer still contains r1.
  act(() => result.current.refetch())
  act(() => void result.current.onAcceptRequest(first))
  expect(result.current.friendRequests).toEqual([])
  await act(async () => {}) // the list that was on its way
  expect(result.current.friendRequests).toEqual([])

  // Has to be in place before the answer is released: the lists loaded after it then show Budi as
  // a friend and no request.
  Object.assign(service.replies, { [`GET ${base}`]: [budi], [`GET ${base}/requests`]: [] })
  await act(async () => accept())
  await waitFor(() => expect(result.current.contacts.map(({ id }) => id)).toEqual(['budi1']))
  expect(result.current.friendRequests).toEqual([])
})

test.each(['accept', 'ignore'])('what the service refuses is undone (%s)', async (verb) => {
  const { result, first, names } = await open({ [`POST ${base}/request/r1/${verb}`]: refuse(403, 'Sudah tidak ada.') })
  const step = verb === 'accept' ? result.current.onAcceptRequest : result.current.onRejectRequest
  const reply = await act(() => step(first))
  expect(reply).toEqual({ success: false, message: 'Sudah tidak ada.' })
  expect(names()).toEqual(['incoming Budi'])
})

test('a request goes to whom it is meant for, never to a namesake or oneself', async () => {
  const { result, service, names } = await open({ [`POST ${base}/request`]: refuse(409, 'Sudah terkirim.') })
  const sent = () => service.sent.filter(({ request }) => request === `POST ${base}/request`).map(({ body }) => body)

  // The first finds Ayu by username, whatever the case and without the @, the second by her name.
  for (const own of ['@AyuLestari', 'Ayu Lestari'])
    expect(await act(() => result.current.onAddFriend(own))).toMatchObject({ success: false })
  // A given id decides alone, whatever the text says.
  expect(await act(() => result.current.onAddFriend('somebody', 'ayu'))).toMatchObject({ success: false })
  expect(sent()).toEqual([])

  await act(() => result.current.onAddFriend(' @budi_2'))
  await act(() => result.current.onAddFriend('Budi Santoso'))
  expect(sent()).toMatchObject([
    { targetUsername: 'budi_2', targetUserId: 'budi2', senderUsername: 'ayulestari' },
    { targetUsername: 'Budi Santoso' },
  ])
  // Both were refused, so the outgoing entries shown in the meantime are gone again.
  expect(names()).toEqual(['incoming Budi'])
})

test('a request is withdrawn also before the service has answered it', async () => {
  const { result, service, names } = await open()
  let answer = () => {}
  service.replies[`POST ${base}/request`] = () => new Promise((resolve) => (answer = () => resolve({ success: true })))
  // Once r2 is ignored, the service lists only the incoming request.
  service.replies[`POST ${base}/request/r2/ignore`] = () => Object.assign(service.replies, { [`GET ${base}/requests`]: [request] })
  act(() => void result.current.onAddFriend('budi_2'))
  const sent = result.current.friendRequests.find(({ direction }) => direction === 'outgoing') as FriendRequest
  // Not awaited yet: withdrawing waits for the answer to the sending, which is released only by
  // `answer()` below.
  const withdrawing = act(() => result.current.onCancelRequest(sent))
  // The entry on screen has an id made up here. The withdrawal finds the service's own id, r2, by
  // looking for the same person among the outgoing requests.
  service.replies[`GET ${base}/requests`] = [request, { ...sent, id: 'r2' }]
  answer()
  await withdrawing
  await waitFor(() => expect(names()).toEqual(['incoming Budi']))
  expect(service.sent.map(({ request: asked }) => asked)).toContain(`POST ${base}/request/r2/ignore`)
})

test('a request that got no answer was not sent, and a sign-out leaves nothing', async () => {
  const { result, service, names } = await open()
  // With no replies left, the sending gets no answer, which counts as a refusal and takes the new
  // entry back.
  for (const key of Object.keys(service.replies)) delete service.replies[key]
  await act(async () => expect(await result.current.onAddFriend('budi_2')).toMatchObject({ isUnanswered: true }))
  expect(names()).toEqual(['incoming Budi'])
  // The hook still has Ayu as its user here, so it is the event alone that empties the list.
  act(() => announce('quorvane_logout'))
  expect(names()).toEqual([])
})
