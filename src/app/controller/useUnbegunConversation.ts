import { useEffect, useEffectEvent, useRef } from 'react'
import type { ComposerState } from '@/chat/sending/composerState'
import { knowsMessagesOf, messagesOf } from '@/core/messageCache'
import { buildDmChannelId } from '@/core/people'
import type { Channel, CurrentUser, Friend } from '@/core/records'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import type { Setter } from './Setter'

type Input = {
  socket: AppSocket
  currentUser: CurrentUser | null
  activeChannelId: string
  confirmedFriends: Friend[]
  composer: ComposerState
  setChannels: Setter<Channel[]>
}

/** A look at somebody opens a conversation with them. When nothing comes of it, it leaves the list with the reader. */
export function useUnbegunConversation({ socket, currentUser, activeChannelId, confirmedFriends, composer, setChannels }: Input): void {
  const calledIn = useRef(new Set<string>())
  useSocketEvent(socket, 'COMMUNITY_CALL_STATE', ({ channelId, active }) => {
    if (active) calledIn.current.add(channelId)
  })

  const leave = useEffectEvent((channelId: string) => {
    const isWithFriend = confirmedFriends.some(({ id }) => buildDmChannelId(currentUser?.id, id) === channelId)
    const isEmpty = knowsMessagesOf(channelId) && messagesOf(channelId).length === 0
    const hasDraft = composer.inputText.read() !== '' || composer.stagedAttachments.read().length > 0
    if (!channelId.startsWith('dm-') || isWithFriend || !isEmpty || hasDraft || calledIn.current.has(channelId)) return
    setChannels((channels) => channels.filter(({ id }) => id !== channelId))
  })
  const lastId = useRef(activeChannelId)
  useEffect(() => {
    if (lastId.current !== activeChannelId) leave(lastId.current)
    lastId.current = activeChannelId
  }, [activeChannelId])
}
