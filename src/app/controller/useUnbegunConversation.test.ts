import { renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { createComposerState } from '@/chat/sending/composerState'
import { setMessages } from '@/core/messageCache'
import type { Channel, CurrentUser, Friend, Message } from '@/core/records'
import { getSocket } from '@/core/socket/socket'
import { signIn } from '@/core/testing/signIn'
import { useUnbegunConversation } from './useUnbegunConversation'

const ayu: CurrentUser = { id: 'ayu', name: 'Ayu', email: 'ayu@quorvane.test', avatar: null }
const id = 'dm-ayu-bima'

/** Looks at a conversation and goes elsewhere; answers what is listed then. */
function lookAt({ messages, draft = '', friends = [], channelId = id }: Case): string[] {
  signIn()
  if (messages) setMessages(channelId, messages as Message[])
  const composer = createComposerState()
  composer.inputText.write(draft)
  let channels: Channel[] = [{ id: channelId, name: 'Bima' }]
  const setChannels = (change: Channel[] | ((latest: Channel[]) => Channel[])) => {
    channels = typeof change === 'function' ? change(channels) : change
  }
  const place = { socket: getSocket(), currentUser: ayu, confirmedFriends: friends as Friend[], composer, setChannels }
  const { rerender } = renderHook((activeChannelId) => useUnbegunConversation({ ...place, activeChannelId }), { initialProps: channelId })
  rerender('')
  return channels.map((channel) => channel.id)
}

type Case = { messages?: Partial<Message>[]; draft?: string; friends?: Partial<Friend>[]; channelId?: string }

test.each<[string, Case, boolean]>([
  ['nothing came of it', { messages: [] }, false],
  ['somebody has written', { messages: [{ id: 'msg_1' }] }, true],
  ['nobody knows yet whether somebody has', { channelId: 'dm-ayu-citra' }, true],
  ['words are being written', { messages: [], draft: 'Halo' }, true],
  ['it is with a friend', { messages: [], friends: [{ id: 'bima' }] }, true],
  ['it is a group', { messages: [], channelId: 'gdm-1' }, true],
])('a conversation that was looked at: %s', (_, looked, stays) => {
  expect(lookAt(looked)).toEqual(stays ? [looked.channelId ?? id] : [])
})
