/*
 * Plays conversations, groups and their members against a fake service, mostly with the real hook
 * inside a small harness. The harness owns the list of channels and the open one, and runs
 * useUnsentGroups beside useDirectMessages, as founding a group needs both. Changes go out through
 * the group shelf, so many tests first let a request fail, then change the replies and let time
 * pass or call sendGroupMembers. What a newly loaded page would list is asked of afterLoad, which
 * joins the service's answer with what is still unsent.
 */
import { act, renderHook, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { createComposers } from '@/chat/sending/createComposers'
import { setE2eeEnabled } from '@/core/encryption'
import { reachOf } from '@/core/history/reach'
import { loadClosedDmIds } from '@/core/localCache'
import { messagesOf } from '@/core/messageCache'
import { sendGroupMembers } from '@/core/outbox/groupShelf'
import { unsentRecords } from '@/core/outbox/unsentRecords'
import type { Channel, CurrentUser, Person } from '@/core/records'
import { messagesApi } from '@/core/services/messagesApi'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { withAllChannels } from './mergeChannels'
import { displayMembersOf } from './peopleLists'
import { useDirectMessages } from './useDirectMessages'
import { useUnsentGroups } from './useUnsentGroups'

const ayu: CurrentUser = { id: 'ayu', name: 'Ayu', email: 'ayu@quorvane.test', avatar: null }
/**
 * One for the whole file, so a notice outlives the test that caused it. A test that expects none
 * has to clear it first.
 */
const composers = createComposers()
const people: Person[] = ['bima', 'citra', 'dewi', 'eka'].map((id) => ({ id, name: id }))

/**
 * Gives the hooks real state for channels and the open id, and functions that do nothing for the
 * rest. useDirectMessages doesn't list a new group or write a notice itself; of the two hooks only
 * useUnsentGroups is given both setChannels and the composers.
 */
function useConversations(listed: Channel[] = []) {
  const [channels, setChannels] = useState(listed)
  const [activeChannelId, setActiveChannelId] = useState('')
  const nothing = () => {}
  const activeChannel = channels.find(({ id }) => id === activeChannelId)
  const place = { isHome: true, homeView: 'friends', activeChannel } as const
  useUnsentGroups({ ...place, setChannels, setActiveChannelId, composers, t: (text) => text })
  const conversations = useDirectMessages({
    members: [],
    directory: people,
    contacts: [],
    dmChannels: channels,
    currentUser: ayu,
    activeColony: undefined,
    ...place,
    setChannels,
    setActiveChannelId,
    setActiveColonyId: nothing,
    setHomeView: nothing,
    setIsMobileChannelsOpen: nothing,
    setIsMobileMembersOpen: nothing,
    // Runs the action at once, as for somebody who is signed in.
    requireAuth: (action) => action(),
    t: (text) => text,
  })
  return { channels, activeChannelId, setActiveChannelId, ...conversations }
}

/** What the list of conversations is after the service's answer. */
const afterLoad = (now: Channel[], answer: Channel[]) => withAllChannels(now, answer, ayu, () => true)

beforeEach(() => signIn())

const inGroup = 'PUT /v1/colony/channels/gdm-1'

/** The group "Muncak" as the service has it. */
function groupService(...dmUserIds: string[]) {
  // The one group that the service holds. An accepted PUT writes into this very object, so a test
  // reads from it what the service has now.
  const group: Channel = { id: 'gdm-1', name: 'Muncak', isGroupDm: true, dmUserIds, ownerId: 'ayu' }
  const change = (changes: unknown) => Object.assign(group, changes)
  const { replies } = fakeService({ 'GET /v1/colony/channels': () => [group], [inGroup]: change })
  // Called without an argument, it makes the service accept changes again.
  const answerWith = (answer: unknown = change) => {
    replies[inGroup] = answer
  }
  // The hook starts with a copy; otherwise a change at the service would show on the screen by
  // itself.
  return { group, answerWith, ...renderHook(() => useConversations([{ ...group }])) }
}

test('a conversation that was closed opens again, once, under the newest name', () => {
  fakeService()
  const { result } = renderHook(() => useConversations())
  act(() => result.current.handleStartDM({ id: 'bima', name: 'Bima', avatar: '/bima.svg' }))
  act(() => result.current.handleCloseDM('dm-ayu-bima'))
  expect(loadClosedDmIds()).toContain('dm-ayu-bima')

  act(() => result.current.handleStartDM({ id: 'bima', name: 'Bima' }))
  act(() => result.current.handleStartDM({ id: 'bima', name: 'Bima Sakti' }))
  // Three starts leave one entry, with the name of the last. Starting it also takes the id off the
  // closed ones.
  expect(result.current.channels.map(({ id, name }) => [id, name])).toEqual([['dm-ayu-bima', 'Bima Sakti']])
  expect(result.current.activeDmUserId).toBe('bima')
  expect(loadClosedDmIds()).not.toContain('dm-ayu-bima')
})

test('a group without a name is called after its first three people, and stands only as long as the service agrees', async () => {
  const service = fakeService({ 'POST /v1/colony/channels': {} })
  const { result } = renderHook(() => useConversations())
  // The name is only blanks and bima is given twice. The name is made of Ayu, bima and citra; dewi
  // is fourth and so not in it, but is a member, and bima counts once.
  await act(async () => result.current.handleCreateGroupDM('  ', ['bima', 'citra', 'dewi', 'bima']))
  expect(result.current.channels[0]).toMatchObject({ name: 'Ayu, bima, citra', dmUserIds: ['ayu', 'bima', 'citra', 'dewi'] })

  service.replies['POST /v1/colony/channels'] = refuse(403, 'Tidak boleh.')
  await act(async () => result.current.handleCreateGroupDM('Ditolak', ['bima']))
  // The refused group goes from the list again, the earlier one stays, and no channel is open any
  // more.
  await waitFor(() => expect(result.current.channels.map(({ name }) => name)).toEqual(['Ayu, bima, citra']))
  expect(result.current.activeChannelId).toBe('')
  expect(composers.notice.read()?.text).toBe('Gagal membuat grup: Tidak boleh.')
})

test('a group made while the service is away outlives the page, and goes out before what is written in it', async () => {
  vi.useFakeTimers()
  setE2eeEnabled(false)
  // Has no reply for the founding, so the group remains unsent.
  const service = fakeService()
  const earlier = renderHook(() => useConversations())
  act(() => earlier.result.current.handleCreateGroupDM('Muncak', ['bima']))
  const { activeChannelId: id } = earlier.result.current
  await act(() => messagesApi.sendMessage(id, { content: 'Jadi berangkat?' }))
  // Stands for the closing of the page: what comes next can't use the state of the first hook.
  earlier.unmount()

  // Neither the screen nor the service gives a group here, so the one that is listed comes from
  // what was kept unsent.
  const listed = afterLoad([], [])
  expect(listed).toMatchObject([{ id, name: 'Muncak', dmUserIds: ['ayu', 'bima'] }])
  const { result } = renderHook(() => useConversations(listed))
  act(() => result.current.setActiveChannelId(id))
  await act(() => result.current.handleAddMemberToGroupDM('citra'))

  // Collects the names of the accepted posts in the order of their arrival. The group must be
  // there before a message in it can be stored.
  const posts: string[] = []
  const store = (name: string) => (body: unknown) => {
    posts.push(name)
    return { ...Object(body), id: name }
  }
  Object.assign(service.replies, { 'POST /v1/colony/channels': store('group'), [`POST /v1/colony/channels/${id}/messages`]: store('m1') })
  // Fake time, long enough for the next attempts of both the group and the message.
  await act(() => vi.advanceTimersByTimeAsync(10_000))
  expect(posts).toEqual(['group', 'm1'])
  // citra was added before the group was founded, so the founding itself names all three.
  expect(service.sent.filter(({ request }) => request === 'POST /v1/colony/channels').at(-1)?.body).toMatchObject({
    id,
    dmUserIds: ['ayu', 'bima', 'citra'],
  })
  expect(messagesOf(id)).toMatchObject([{ id: 'm1', content: 'Jadi berangkat?' }])
  // With the group confirmed nothing is left to add to the service's answer, here an empty one.
  expect(afterLoad([], [])).toEqual([])
  vi.useRealTimers()
})

test('a new group opens at its beginning, though the service can answer nothing about it yet', async () => {
  fakeService()
  const { result } = renderHook(() => useConversations())
  act(() => result.current.handleCreateGroupDM('Muncak', ['bima']))
  const { activeChannelId: id } = result.current
  // The service has no reply for this group, yet the history stays empty and counts as whole.
  await messagesApi.getMessages(id)
  expect([messagesOf(id), reachOf(id)]).toEqual([[], 'whole'])
})

test('whoever is added to a group before its founding is confirmed is in it', async () => {
  vi.useFakeTimers()
  const service = fakeService()
  const { result } = renderHook(() => useConversations())
  act(() => result.current.handleCreateGroupDM('Muncak', ['bima', 'eka'])) // arrives, but its answer is lost
  await act(() => vi.advanceTimersByTimeAsync(0))
  const [founded] = result.current.channels
  const path = `PUT /v1/colony/channels/${founded?.id}`
  await act(() => result.current.handleAddMemberToGroupDM('citra'))

  const grown = { ...founded, dmUserIds: ['ayu', 'bima', 'dewi'] } // Bima has added somebody too, and Eka has left
  // The repeated founding gets a 409 because the first one did arrive. The members are then read
  // from the list and changed with a PUT.
  Object.assign(service.replies, { 'POST /v1/colony/channels': refuse(409), 'GET /v1/colony/channels': [grown], [path]: {} })
  await act(() => vi.advanceTimersByTimeAsync(10_000))
  // The service's ayu, bima and dewi, followed by the added citra. eka was in the founding but has
  // left since, and must not be brought back by it.
  const dmUserIds = ['ayu', 'bima', 'dewi', 'citra']
  expect(service.sent.at(-1)).toMatchObject({ request: path, body: { dmUserIds } })
  expect(result.current.channels).toMatchObject([{ dmUserIds }])
  vi.useRealTimers()
})

test('words in a group that the service refuses stay, and say why', async () => {
  vi.useFakeTimers()
  const service = fakeService()
  const { result } = renderHook(() => useConversations())
  act(() => result.current.handleCreateGroupDM('Muncak', ['bima']))
  const { activeChannelId: id } = result.current
  await act(() => messagesApi.sendMessage(id, { content: 'Jadi berangkat?' }))
  service.replies['POST /v1/colony/channels'] = refuse(403, 'Tidak boleh.')
  // A refused group without words disappears, as tested above. This one has a message, so it
  // stays, and the message carries the reason of the group's refusal.
  await act(() => vi.advanceTimersByTimeAsync(10_000))
  expect(result.current.channels).toMatchObject([{ id }])
  expect(messagesOf(id)).toMatchObject([{ delivery: 'refused', refusal: 'Tidak boleh.' }])

  await act(async () => result.current.handleCloseDM(id))
  expect([result.current.channels, messagesOf(id)]).toEqual([[], []])
  // The service never had this group, so there is nobody to take out of it there.
  expect(service.sent.some(({ request }) => request.startsWith('PUT'))).toBe(false)
  vi.useRealTimers()
})

test('whoever leaves a group is taken out of it at the service', async () => {
  const { group, result } = groupService('ayu', 'bima', 'citra')
  await act(async () => result.current.handleCloseDM('gdm-1'))
  expect(result.current.channels).toEqual([])
  // The description is counted anew: three members less ayu are two.
  expect(group).toMatchObject({ dmUserIds: ['bima', 'citra'], description: 'Grup DM dengan 2 anggota' })
})

// Leaves a group whose founding is in doubt, then lets the service answer in both ways. If it
// lists the group, a PUT must take ayu out; if not, there is nothing to change. Either way no
// notice comes and nothing stays unsent.
test.each([true, false])('a group whose founding got no answer is left for good; the service has it: %s', async (isKnown) => {
  const service = fakeService()
  const { result } = renderHook(() => useConversations())
  act(() => result.current.handleCreateGroupDM('Muncak', ['bima']))
  const { activeChannelId: id, channels: founded } = result.current
  // The notice is shared by the tests, and the check at the end expects null.
  composers.notice.write(null)
  await act(async () => result.current.handleCloseDM(id))
  // Even if the service lists the group, it doesn't come back to somebody who has left it.
  expect(afterLoad([], founded)).toEqual([])

  Object.assign(service.replies, { 'GET /v1/colony/channels': isKnown ? founded : [], [`PUT /v1/colony/channels/${id}`]: {} })
  await act(() => sendGroupMembers())
  if (isKnown) expect(service.sent.at(-1)).toMatchObject({ body: { dmUserIds: ['bima'] } })
  expect([result.current.channels, composers.notice.read(), unsentRecords('quorvane_unsent_group_members').read()]).toEqual([[], null, []])
})

test('whoever leaves a group while the service is founding it has left it, also when the page closes before the answer', async () => {
  let found = () => {}
  // The founding stays open until the test calls found, so that the leaving falls between the
  // request and its answer.
  const founding = (group: unknown) => new Promise((resolve) => (found = () => resolve(group)))
  const service = fakeService({ 'POST /v1/colony/channels': founding })
  const { result } = renderHook(() => useConversations())
  await act(async () => result.current.handleCreateGroupDM('Muncak', ['bima']))
  const { activeChannelId: id, channels: founded } = result.current
  await act(async () => result.current.handleCloseDM(id))
  expect(afterLoad([], founded)).toEqual([]) // as a new page lists it

  Object.assign(service.replies, { 'GET /v1/colony/channels': founded, [`PUT /v1/colony/channels/${id}`]: {} })
  await act(async () => found())
  // The leaving goes out only after the founding is answered, with bima as the one member left.
  await waitFor(() => expect(service.sent.at(-1)).toMatchObject({ body: { dmUserIds: ['bima'] } }))
  expect(result.current.channels).toEqual([])
})

test('a group that one can not leave stays, and says why; without an answer one leaves it later', async () => {
  const { group, answerWith, result } = groupService('ayu', 'bima', 'citra')
  // A 403 is a real refusal: the group stays in the list and the notice gives the reason.
  answerWith(refuse(403, 'Tidak boleh.'))
  await act(async () => result.current.handleCloseDM('gdm-1'))
  expect(result.current.channels).toMatchObject([group])
  expect(composers.notice.read()?.text).toContain('Tidak boleh.')

  // Unlike the 403, this leaves the departure waiting, and the group is hidden meanwhile.
  answerWith(refuse(404)) // a path that isn't served
  await act(async () => result.current.handleCloseDM('gdm-1'))
  expect(afterLoad([], [group])).toEqual([])
  group.dmUserIds = ['ayu', 'bima', 'citra', 'dewi'] // added by Bima
  answerWith()
  await sendGroupMembers()
  // The late departure takes only ayu out of the members of now. Had the old list been sent, dewi
  // would have been put out too.
  expect(group.dmUserIds).toEqual(['bima', 'citra', 'dewi'])
})

test('whoever is added after an outage puts nobody out; one whom the service refuses is taken out again', async () => {
  const { group, answerWith, result } = groupService('ayu', 'bima')
  act(() => result.current.setActiveChannelId('gdm-1'))
  // With a 503 both additions wait. They show in the list all the same.
  answerWith(refuse(503))
  act(() => void result.current.handleAddMemberToGroupDM('citra'))
  await act(() => result.current.handleAddMemberToGroupDM('eka'))
  expect(result.current.channels).toMatchObject([{ dmUserIds: ['ayu', 'bima', 'citra', 'eka'] }])
  group.dmUserIds = ['ayu', 'bima', 'dewi'] // added by Bima
  // A load puts the waiting citra and eka behind the service's own three, so dewi isn't lost.
  expect(afterLoad([], [group])).toMatchObject([{ dmUserIds: ['ayu', 'bima', 'dewi', 'citra', 'eka'] }])

  // Refuses each change that names eka and accepts the others, so one refused person must not hold
  // back citra.
  answerWith((changes: Partial<Channel>) =>
    changes.dmUserIds?.includes('eka') ? refuse(403, 'Eka tidak menerima undangan.') : Object.assign(group, changes),
  )
  await act(sendGroupMembers)
  expect(group).toMatchObject({ dmUserIds: ['ayu', 'bima', 'dewi', 'citra'], description: 'Grup DM dengan 4 anggota' })
  // Only eka is taken out again. dewi is missing because this hook's list wasn't loaded anew since
  // she was added.
  expect(result.current.channels).toMatchObject([{ dmUserIds: ['ayu', 'bima', 'citra'] }])
  expect(composers.notice.read()?.text).toBe('Muncak: Eka tidak menerima undangan.')
})

test("the user stands among the colony's members with their own standing and today's name, also when the list lacks them", () => {
  const owned = { id: 'hub_1', name: 'Pendaki', role: 'owner' as const }
  // The list has only bima; ayu is put first, with the role from the colony.
  expect(displayMembersOf([{ id: 'bima', name: 'Bima' }], ayu, owned)[0]).toMatchObject({ id: 'ayu', role: 'owner', roleLabel: 'Pemilik' })
  const renamed = { ...ayu, firstName: 'Ayu Baru', username: 'ayu_baru' }
  const listed = displayMembersOf([{ id: 'ayu', name: 'Ayu', username: 'ayu', role: 'moderator' }], renamed, { id: 'hub_2', name: 'Dapur' })
  // Name and username come from the signed-in user, the role from the list, as this colony names
  // none.
  expect(listed).toMatchObject([{ id: 'ayu', name: 'Ayu Baru', username: 'ayu_baru', role: 'moderator', roleLabel: undefined }])
})
