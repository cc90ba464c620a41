/*
 * Runs `useChannelPinsAndNotification` against a faked service and checks that choices, late
 * answers and socket events end in the right state. `open` renders the hook for one channel id,
 * and `rerender` with another id plays the switch between channels. The first three tests follow
 * the notification setting, the last one the list of pins.
 */
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { messagesOf, setMessages } from '@/core/messageCache'
import type { Channel, ChannelNotification, Message } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import { getSocket } from '@/core/socket/socket'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { useChannelPinsAndNotification } from './useChannelPinsAndNotification'

beforeEach(() => signIn())

const channel = (id: string): Channel => ({ id, name: id })
const setting = (channelId: string, more: Partial<ChannelNotification> = {}): ChannelNotification => ({
  channelId,
  userId: 'ayu',
  level: 'all',
  isMuted: false,
  mutedUntil: null,
  ...more,
})
/**
 * The content repeats the id, and `channelId` is 'ch_1' unless `more` says otherwise, which is how
 * a pin from another channel is made.
 */
const pin = (id: string, more: Partial<Message> = {}): Message => ({
  id,
  channelId: 'ch_1',
  senderId: 'bima',
  senderName: 'Bima',
  content: id,
  createdAt: '2026-05-01T10:00:00Z',
  isPinned: true,
  ...more,
})

const open = (id: string) =>
  renderHook(({ id }) => useChannelPinsAndNotification({ activeChannel: channel(id), socket: getSocket(), t: (text) => text }), {
    initialProps: { id },
  })

/** The service lays what it is sent over what it has. */
function bellOf(channelId: string, more?: Partial<ChannelNotification>) {
  // Lives as long as the returned handler, so requests add up: after `{ isMuted: true, mutedUntil:
  // '15m' }` a later `{ level: 'nothing' }` is answered with all three values. The reply to the
  // GET is separate and doesn't follow it.
  let stored = setting(channelId, more)
  return { [`PUT /v1/colony/channels/${channelId}/notifications`]: (body: object) => (stored = { ...stored, ...body }) }
}

test("a level chosen before the channel's setting has loaded lifts no mute, and takes none over from the channel before", async () => {
  // The GET for ch_2 never settles, so the level is chosen while that channel's mute is still
  // unknown to the hook.
  const service = fakeService({
    'GET /v1/colony/channels/ch_1/notifications': setting('ch_1', { isMuted: true, mutedUntil: '8h' }),
    'GET /v1/colony/channels/ch_2/notifications': new Promise(() => {}),
    ...bellOf('ch_2', { isMuted: true, mutedUntil: '1h' }),
  })
  const { result, rerender } = open('ch_1')
  await waitFor(() => expect(result.current.channelNotification.mutedUntil).toBe('8h'))
  rerender({ id: 'ch_2' })
  // The state still holds ch_1's mute here; the hook shows an unmuted default because the channel
  // ids differ.
  expect(result.current.channelNotification.isMuted).toBe(false)
  await act(async () => result.current.handleUpdateNotification('mentions'))
  // Only the level may be sent. An `isMuted: false` taken from the default on screen would be laid
  // over the stored mute and lift it.
  expect(service.sent.at(-1)).toEqual({ request: 'PUT /v1/colony/channels/ch_2/notifications', body: { level: 'mentions' } })
  expect(result.current.channelNotification).toMatchObject({ level: 'mentions', isMuted: true, mutedUntil: '1h' })
})

test('what is left out keeps its value; a refused change is taken back', async () => {
  const service = fakeService({ 'GET /v1/colony/channels/ch_1/notifications': setting('ch_1'), ...bellOf('ch_1') })
  const { result } = open('ch_1')
  // The hook's own default level is 'default', so seeing 'all' proves that the loaded setting has
  // arrived.
  await waitFor(() => expect(result.current.channelNotification.level).toBe('all'))
  await act(async () => result.current.handleUpdateNotification(undefined, true, '15m'))
  await act(async () => result.current.handleUpdateNotification('nothing'))
  const chosen = { level: 'nothing', isMuted: true, mutedUntil: '15m' }
  expect(result.current.channelNotification).toMatchObject(chosen)

  // From here on the same request is refused, so the unmute must end with the three values chosen
  // before.
  service.replies['PUT /v1/colony/channels/ch_1/notifications'] = refuse(403)
  await act(async () => result.current.handleUpdateNotification(undefined, false, null))
  expect(result.current.channelNotification).toMatchObject(chosen)
})

test('a level chosen after the whole category was muted leaves the open channel muted', async () => {
  fakeService({ 'GET /v1/colony/channels/ch_1/notifications': setting('ch_1'), ...bellOf('ch_1') })
  const { result } = open('ch_1')
  await waitFor(() => expect(result.current.channelNotification.level).toBe('all'))
  // Goes around the hook's handler, as a mute chosen elsewhere does. The level chosen next must
  // not bring back the unmuted state loaded at the start.
  await act(async () => void (await channelsApi.updateChannelNotification('ch_1', { isMuted: true, mutedUntil: '8h' })))
  await act(async () => result.current.handleUpdateNotification('mentions'))
  expect(result.current.channelNotification).toMatchObject({ level: 'mentions', isMuted: true, mutedUntil: '8h' })
})

test('the list follows what is pinned in the open channel, and drops an answer for another one', async () => {
  // Replaced by the real `resolve` once the hook asks for ch_0's pins, which lets the test hold
  // that answer back until ch_1 is open.
  let answerFirst: (pinned: Message[]) => void = () => {}
  fakeService({
    'GET /v1/colony/channels/ch_0/pins': () => new Promise((resolve) => (answerFirst = resolve)),
    'GET /v1/colony/channels/ch_1/pins': [pin('m1'), pin('m2')],
  })
  const { result, rerender } = open('ch_0')
  rerender({ id: 'ch_1' })
  const shown = () => result.current.pinnedMessages.map(({ id, pinnedBy }) => [id, pinnedBy])
  await waitFor(() => expect(shown()).toHaveLength(2))
  await act(async () => answerFirst([pin('late')]))
  rerender({ id: 'ch_2' }) // it doesn't answer
  expect(result.current).toMatchObject({ pinnedMessages: [], arePinsKnown: false })
  rerender({ id: 'ch_1' })
  await waitFor(() => expect(result.current).toMatchObject({ pinnedMessages: [{}, {}], arePinsKnown: true }))

  // Calls the socket's registered listeners directly, so no connection is needed; `act` lets the
  // resulting state changes settle.
  const tell = (name: 'COMMUNITY_MESSAGE_PINNED' | 'COMMUNITY_MESSAGE_UNPINNED', message: Message) =>
    act(async () =>
      getSocket()
        .listeners(name)
        .forEach((listen) => void listen(message)),
    )
  // Fills the message cache with the opposite of what the events will say: m3 goes from unpinned
  // to pinned, m5 from pinned to unpinned.
  setMessages('ch_1', [pin('m3', { isPinned: false }), pin('m5')])
  // The list starts as m1, m2. Pinning m2 again keeps its place and adds 'Citra', m3 goes to the
  // front, and m4 is ignored because it belongs to ch_9. Unpinning m1 leaves m3, m2; m5 was never
  // in the list.
  await tell('COMMUNITY_MESSAGE_PINNED', pin('m2', { pinnedBy: 'Citra' }))
  await tell('COMMUNITY_MESSAGE_PINNED', pin('m3'))
  await tell('COMMUNITY_MESSAGE_PINNED', pin('m4', { channelId: 'ch_9' }))
  // The events carry no `isPinned`, yet the cached message must end up with `false`, not
  // `undefined`.
  for (const id of ['m1', 'm5']) await tell('COMMUNITY_MESSAGE_UNPINNED', pin(id, { isPinned: undefined }))
  const expected = [
    ['m3', undefined],
    ['m2', 'Citra'],
  ]
  await waitFor(() => expect(shown()).toEqual(expected))
  expect(messagesOf('ch_1').map(({ isPinned }) => isPinned)).toEqual([true, false]) // the messages in the list say the same
})
