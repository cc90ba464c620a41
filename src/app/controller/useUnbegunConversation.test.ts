/*
 * Plays through a visit to a conversation and checks two results: whether it is still in the list
 * afterwards, and whether the hook says that it stays. Each case sets up messages, drafts and
 * friends, opens the conversation, then leaves it by rendering with an empty channel id.
 */
import { renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { emptyPoll } from '@/chat/polls/pollForm'
import { createComposers } from '@/chat/sending/createComposers'
import { setMessages } from '@/core/messageCache'
import type { Channel, CurrentUser, Friend, Message } from '@/core/records'
import { getSocket } from '@/core/socket/socket'
import { signIn } from '@/core/testing/signIn'
import { announce } from '@/core/windowEvents'
import { useUnbegunConversation } from './useUnbegunConversation'

const ayu: CurrentUser = { id: 'ayu', name: 'Ayu', email: 'ayu@quorvane.test', avatar: null }
const id = 'dm-ayu-bima'

/** Looks at a conversation and goes elsewhere; answers what is listed then, and whether it outlives the next load without words. */
function lookAt({ messages, draft = '', question = '', friends = [], channelId = id }: Case) {
  signIn()
  // Without messages in the case nothing is put in the cache, which differs from an empty list:
  // that one says nobody has written.
  if (messages) setMessages(channelId, messages as Message[])
  const composers = createComposers()
  composers.open(channelId).inputText.write(draft)
  composers.open(channelId).poll.write({ ...emptyPoll, question })
  // A draft in another conversation, which must not keep this one.
  composers.open('dm-ayu-dodi').inputText.write('Bagi orang lain')
  let channels: Channel[] = [{ id: channelId, name: 'Bima' }]
  const setChannels = (change: Channel[] | ((latest: Channel[]) => Channel[])) => {
    channels = typeof change === 'function' ? change(channels) : change
  }
  const place = { socket: getSocket(), currentUser: ayu, composers, setChannels }
  const { rerender, result } = renderHook((activeChannelId) => useUnbegunConversation({ ...place, activeChannelId }), {
    initialProps: channelId,
  })
  // Null skips the announcement, so the hook goes on not knowing the friends; an empty list tells
  // it that there are none.
  if (friends) announce('quorvane_friends_updated', friends as Friend[])
  // While it is open, a conversation stays whatever the case holds.
  expect(result.current(channelId)).toBe(true)
  rerender('')
  return { listed: channels.map((channel) => channel.id), stays: result.current(channelId) }
}

type Case = {
  messages?: Partial<Message>[]
  draft?: string
  question?: string
  friends?: Partial<Friend>[] | null
  channelId?: string
}

// The two booleans are isListed and stays, and they can differ. A message without delivery keeps
// the conversation listed, yet it does not stay; 'gdm-1' remains listed because only ids beginning
// with 'dm-' are removed.
test.each<[string, Case, boolean, boolean]>([
  ['nothing came of it', { messages: [] }, false, false],
  ['somebody has written, and the service no longer has it', { messages: [{ id: 'msg_1' }] }, true, false],
  ['something waits for the service', { messages: [{ id: 'msg_1', delivery: 'waiting' }] }, true, true],
  ['nobody knows yet whether somebody has written', { channelId: 'dm-ayu-citra' }, true, false],
  ['words are being written', { messages: [], draft: 'Halo' }, true, true],
  ['a poll is half written', { messages: [], question: 'Ke mana?' }, true, true],
  ['it is with a friend', { messages: [], friends: [{ id: 'bima' }] }, true, true],
  ['nobody knows yet who is a friend', { messages: [], friends: null }, true, true],
  ['it is a group', { messages: [], channelId: 'gdm-1' }, true, false],
])('a conversation that was looked at: %s', (_, looked, isListed, stays) => {
  expect(lookAt(looked)).toEqual({ listed: isListed ? [looked.channelId ?? id] : [], stays })
})
