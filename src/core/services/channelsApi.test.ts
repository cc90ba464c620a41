/*
 * Plays the channel services against a faked service and the real storage of this device, and
 * looks at both what callers get and what stays stored. The first tests merge a list into stored
 * channels, also when these change or somebody else signs in while the list is on its way. Then
 * come channels that the service doesn't have yet, whose changes must reach it under the right id.
 * The last ones check refusals and late answers. Each test starts with somebody signed in, and a
 * fake without a reply for a request stands for a silent service.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { loadStoredChannels, saveStoredChannels, saveStoredColonies } from '../localCache'
import { messagesOf } from '../messageCache'
import { channelShelf } from '../outbox/channelShelf'
import { sendWaiting } from '../outbox/outbox'
import type { Channel } from '../records'
import { writeItem } from '../storage'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { channelsApi } from './channelsApi'
import { coloniesApi } from './coloniesApi'
import { messagesApi } from './messagesApi'

const channel = (id: string, colonyId: string, more: Partial<Channel> = {}): Channel => ({ id, name: id, type: 'text', colonyId, ...more })
/**
 * The prefix `dm-` is what marks a conversation of two, not the category, which groups have as
 * well.
 */
const direct = channel('dm-ayu-budi', 'quorvane', { category: 'DIRECT MESSAGES' })
const storedIds = () => loadStoredChannels().map(({ id }) => id)
const list = 'GET /v1/colony/channels'

beforeEach(() => signIn())

test('the channels of one colony are stored beside those of the others', async () => {
  saveStoredChannels([direct, channel('old', 'a'), channel('b1', 'b')])
  const { replies } = fakeService({ [list]: [channel('a1', 'a', { name: 'General' }), channel('b2', 'b')] })
  expect(await channelsApi.getChannels('a')).toMatchObject([{ id: 'a1', name: 'general' }])
  // `old` is gone, as the list for colony a no longer has it. `b2` came along unasked and is not
  // stored, while `b1` and the conversation belong elsewhere and stay.
  expect(storedIds()).toEqual(['dm-ayu-budi', 'b1', 'a1'])

  // Without a list the stored channels of that colony are the answer.
  delete replies[list]
  expect(await channelsApi.getChannels('b')).toMatchObject([{ id: 'b1' }])

  // Asked without a colony, the list speaks for all of them: `b1` is missing from it and goes, and
  // the conversation stays.
  replies[list] = [channel('a1', 'a')]
  await channelsApi.getChannels()
  expect(storedIds()).toEqual(['dm-ayu-budi', 'a1'])
})

test('a group that was renamed or left elsewhere does not come back from storage', async () => {
  // `gdm-` does not begin with `dm-`, so a group is replaced by the list like any channel and
  // cannot outlive it.
  const group = (name: string) => channel(`gdm-${name}`, 'quorvane', { name, category: 'DIRECT MESSAGES', isGroupDm: true })
  saveStoredChannels([direct, group('piknik'), group('arisan')])
  fakeService({ [list]: [{ ...group('piknik'), name: 'Piknik Minggu' }] })
  await channelsApi.getChannels()
  expect(loadStoredChannels()).toMatchObject([direct, { id: 'gdm-piknik', name: 'Piknik Minggu' }])
})

test('what happens to channels while their list is on its way is not undone by it', async () => {
  saveStoredChannels([channel('gone', 'a'), channel('renamed', 'a')])
  fakeService({
    [list]: () => {
      // Storage changes while the request is under way: `gone` is deleted, `renamed` gets its new
      // name and `new` is made. The list returned below still shows the older state.
      saveStoredChannels([channel('renamed', 'a', { name: 'baru' }), channel('new', 'a')])
      return [channel('gone', 'a'), channel('renamed', 'a')]
    },
  })
  expect(await channelsApi.getChannels('a')).toMatchObject([{ id: 'renamed', name: 'baru' }, { id: 'new' }])
})

test('what has been read is not new after a reload', async () => {
  // The second channel proves that one count is cleared and not those of the whole colony.
  saveStoredChannels([channel('a1', 'a', { unreadCount: 2 }), channel('a2', 'a', { unreadCount: 1 })])
  fakeService({ 'POST /v1/colony/channels/a1/read': {} })
  await channelsApi.markChannelRead('a1')
  expect(loadStoredChannels()).toMatchObject([{ unreadCount: 0 }, { unreadCount: 1 }])
})

test('a channel that only this device has stays while it holds unsent words', async () => {
  saveStoredChannels([channel('ch_mine', 'a'), channel('ch_empty', 'a')])
  // The refused message stays on this device unsent, and that is what holds `ch_mine`. `ch_empty`
  // is just as unknown to the service but has no such words.
  const { replies } = fakeService({ [list]: [], 'POST /v1/colony/channels/ch_mine/messages': refuse(404) })
  await messagesApi.sendMessage('ch_mine', { content: 'Jangan hilang' })
  expect(await channelsApi.getChannels('a')).toMatchObject([{ id: 'ch_mine' }])

  // With its last unsent message gone, nothing holds the channel any more, and the next list
  // removes it.
  await messagesApi.deleteMessage(messagesOf('ch_mine')[0]?.id ?? '')
  replies[list] = []
  await channelsApi.getChannels('a')
  expect(storedIds()).toEqual([])
})

test('whoever has lost a colony while somebody else was here finds it, with the words that they still had to send', async () => {
  saveStoredColonies([{ id: 'a', name: 'Pendaki', initials: 'PD' }])
  saveStoredChannels([channel('umum', 'a')])
  const { replies } = fakeService()
  // Nobody answers, so the message waits here.
  await messagesApi.sendMessage('umum', { content: 'Siapa bawa tenda?' })
  // Leaves storage as if the lists of another person had replaced these. Colony and channel can
  // now be found again only through the waiting message.
  saveStoredColonies([])
  saveStoredChannels([])
  // The service answers, with neither the colony nor the channel in its lists.
  replies['GET /v1/colony/colonies'] = replies[list] = []
  expect(await coloniesApi.getColonies()).toContainEqual(expect.objectContaining({ id: 'a', name: 'Pendaki', delivery: 'refused' }))
  expect(await channelsApi.getChannels('a')).toMatchObject([{ id: 'umum', colonyId: 'a' }])
})

test('a list that arrives when somebody else has signed in is not shown to them', async () => {
  fakeService({
    [list]: () => {
      // The session changes before the list is returned, so it was asked for by one person and
      // arrives for another.
      signIn({ id: 'budi' })
      writeItem('token', 'of Budi')
      return [channel('private', 'a')]
    },
  })
  // The list is dropped, and the stored channels that stand in for it are empty as well.
  expect(await channelsApi.getChannels('a')).toEqual([])
  expect(loadStoredChannels()).toEqual([])
})

test('nobody waits for minutes on a dead line: the new channel is safe here', async () => {
  const line = new AbortController()
  vi.spyOn(AbortSignal, 'timeout').mockReturnValue(line.signal)
  // This request never ends by itself; only the abort below does it.
  fakeService({ 'POST /v1/colony/channels': () => new Promise(() => {}) })
  const making = channelsApi.createChannel({ name: 'baru', colonyId: 'a' })
  line.abort()
  expect(await making).toMatchObject({ name: 'baru', delivery: 'waiting' })
})

// A private channel also hides itself from everybody, hence `VIEW_CHANNEL` among the denied
// rights.
test.each([
  [true, ['VIEW_CHANNEL', 'SEND_MESSAGES']],
  [false, ['SEND_MESSAGES']],
])('in an announcement channel (private: %s) only some may write', async (isPrivate, deny) => {
  fakeService()
  const made = await channelsApi.createChannel({ name: 'Kabar', type: 'announcement', colonyId: 'a', isPrivate })
  expect(made).toMatchObject({ isAnnouncement: true, permissionOverwrites: [{ id: '@everyone', allow: [], deny }] })
  // The service is silent here, so the channel that waits must be stored exactly as it was
  // returned.
  expect(loadStoredChannels()).toEqual([made])
})

test('a change leaves the fields that it doesn’t name', async () => {
  const stored = channel('c', 'a', { description: 'Salam' })
  // Echoes the stored record with the sent fields laid over it, so an emptied description would
  // show.
  const { sent } = fakeService({ 'PUT /v1/colony/channels/c': (body: object) => ({ ...stored, ...body }) })
  saveStoredChannels([stored])
  await channelsApi.updateChannel('c', { name: 'baru', description: undefined })
  // The key that is undefined is left out of the request and does not empty the description.
  expect(sent[0]?.body).toEqual({ name: 'baru' })
  expect(loadStoredChannels()).toMatchObject([{ name: 'baru', description: 'Salam' }])
})

test('a channel that still waits takes its changes along', async () => {
  const { sent } = fakeService()
  saveStoredChannels([channel('c', 'a', { delivery: 'waiting' })])
  await channelsApi.updateChannel('c', { categoryId: 'cat_1' })
  // Nothing was sent: the service doesn't know the channel yet, so the change is laid over the
  // stored copy.
  expect([loadStoredChannels(), sent]).toMatchObject([[{ id: 'c', delivery: 'waiting', categoryId: 'cat_1' }], []])
})

test('a channel that is deleted or changed while it goes out, or under its old name, is deleted and changed at the service', async () => {
  const { sent, replies } = fakeService({
    'DELETE /v1/colony/channels/ch_a': {},
    'DELETE /v1/colony/channels/ch_b': {},
    'PUT /v1/colony/channels/ch_c': (changes: object) => ({ id: 'ch_c', colonyId: 'kebun', ...changes }),
  })
  const asked: Promise<unknown>[] = []
  const made = async (name: string, whileSending = async (_: string) => {}) => {
    // The reply left by the previous call would otherwise create this channel at once, and nothing
    // would wait.
    delete replies['POST /v1/colony/channels']
    const { id = '' } = await channelsApi.createChannel({ name, colonyId: 'kebun' })
    replies['POST /v1/colony/channels'] = () => {
      // Kept for later and not awaited: the change needs the id that this very answer brings, so
      // awaiting it here would never end.
      asked.push(whileSending(id))
      return { id: `ch_${name}`, name, colonyId: 'kebun' }
    }
    // Sends the waiting channel, which now gets the id of the service, such as `ch_a`. The
    // returned id is still the one made on this device.
    await sendWaiting(channelShelf)
    return id
  }
  // Channel a is deleted during its sending, b afterwards under its old id, and c is renamed
  // during its sending.
  await made('a', async (id) => void (await channelsApi.deleteChannel(id)))
  await channelsApi.deleteChannel(await made('b'))
  await made('c', async (id) => void (await channelsApi.updateChannel(id, { name: 'taman' })))
  await Promise.all(asked)
  // All three requests bear the ids of the service, though they were asked for with those of this
  // device.
  expect(sent.map(({ request }) => request).filter((request) => !request.startsWith('POST'))).toEqual([
    'DELETE /v1/colony/channels/ch_a',
    'DELETE /v1/colony/channels/ch_b',
    'PUT /v1/colony/channels/ch_c',
  ])
  expect(loadStoredChannels().map(({ id, name }) => [id, name])).toEqual([['ch_c', 'taman']])
})

test('an announcement channel becomes what is chosen for it', async () => {
  const { sent } = fakeService()
  await channelsApi.updateChannel('c', { name: 'obrolan', type: 'text' })
  // Choosing the kind alone also sends the flag, or the channel would go on as an announcement
  // channel.
  expect(sent[0]?.body).toEqual({ name: 'obrolan', type: 'text', isAnnouncement: false })
})

test.each([
  ['refused', { '*': refuse(403, 'Tidak boleh.') }, { success: false, message: 'Tidak boleh.' }],
  ['unanswered', {}, { success: false, message: '', isUnanswered: true }],
])('a change that was %s changes nothing here', async (_how, replies, answer) => {
  fakeService(replies)
  // The overwrite is stored with empty rights, so both changing and deleting it would be visible
  // afterwards.
  const stored = [channel('c', 'a', { permissionOverwrites: [{ id: '@everyone', type: 'role', name: '@everyone', allow: [], deny: [] }] })]
  saveStoredChannels(stored)
  const answers = await Promise.all([
    channelsApi.updateChannel('c', { name: 'baru' }),
    channelsApi.deleteChannel('c'),
    channelsApi.updateChannelPermission('c', { id: '@everyone', type: 'role', name: '@everyone', allow: ['VIEW_CHANNEL'], deny: [] }),
    channelsApi.deleteChannelPermission('c', '@everyone'),
    channelsApi.updateChannelNotification('c', { isMuted: true }),
  ])
  // All five ways to change a channel must fail with the same answer.
  expect(answers).toEqual(answers.map(() => answer))
  expect(loadStoredChannels()).toEqual(stored)
})

test('a refused new channel leaves nothing here', async () => {
  fakeService({ '*': refuse(403, 'Tidak boleh.') })
  expect(await channelsApi.createChannel({ name: 'baru' })).toEqual({ success: false, message: 'Tidak boleh.' })
  expect(loadStoredChannels()).toEqual([])
})

test('of two choices for the bell the later one stays, whichever answer comes last', async () => {
  // Holds the two answers back, so that the test can give them in the wrong order.
  const answers: ((_: unknown) => void)[] = []
  fakeService({ 'PUT /v1/colony/channels/a1/notifications': () => new Promise((resolve) => answers.push(resolve)) })
  const choose = (level: 'all' | 'nothing') => channelsApi.updateChannelNotification('a1', { level })
  const done = Promise.all([choose('all'), choose('nothing')])
  // Both requests have to be out before either is answered.
  await vi.waitFor(() => expect(answers).toHaveLength(2))
  answers[1]?.({ channelId: 'a1', level: 'nothing' })
  // Lets the later choice be noted completely before the answer to the earlier one arrives.
  await new Promise((later) => setTimeout(later))
  answers[0]?.({ channelId: 'a1', level: 'all' })
  await done
  // A service without replies makes the next read fall back on what was stored, which must be the
  // later choice.
  fakeService()
  expect(await channelsApi.getChannelNotification('a1')).toMatchObject({ level: 'nothing' })
})
