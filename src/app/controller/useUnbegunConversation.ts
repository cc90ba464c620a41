import { useEffect, useEffectEvent, useRef } from 'react'
import type { ComposerState } from '@/chat/sending/composerState'
import { knowsMessagesOf, messagesOf } from '@/core/messageCache'
import { buildDmChannelId } from '@/core/people'
import type { Channel, CurrentUser, Friend } from '@/core/records'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { listen } from '@/core/windowEvents'
import type { Setter } from './Setter'

type Input = {
  socket: AppSocket
  currentUser: CurrentUser | null
  activeChannelId: string
  composer: ComposerState
  setChannels: Setter<Channel[]>
}

/**
 * A look at somebody opens a conversation with them. When nothing comes of it, it leaves the list with the reader. Answers
 * whether one stays in which nobody has written: with a friend, while it is open or something is being written, and where
 * something waits or somebody has called.
 */
export function useUnbegunConversation({ socket, currentUser, activeChannelId, composer, setChannels }: Input) {
  const calledIn = useRef(new Set<string>())
  useSocketEvent(socket, 'COMMUNITY_CALL_STATE', ({ channelId, active }) => {
    if (active) calledIn.current.add(channelId)
  })

  const friends = useRef<Friend[]>(null) // until the service has named them, anybody may be one
  useEffect(
    () =>
      listen('quorvane_friends_updated', (latest) => {
        friends.current = latest
      }),
    [],
  )

  const openId = useRef(activeChannelId)
  const stays = (channelId: string): boolean =>
    channelId === openId.current ||
    calledIn.current.has(channelId) ||
    (friends.current?.some(({ id }) => buildDmChannelId(currentUser?.id, id) === channelId) ?? true) ||
    composer.inputText.read() !== '' ||
    composer.stagedAttachments.read().length > 0 ||
    messagesOf(channelId).some(({ delivery }) => delivery)

  const leave = useEffectEvent((channelId: string) => {
    const isEmpty = knowsMessagesOf(channelId) && messagesOf(channelId).length === 0
    if (!channelId.startsWith('dm-') || !isEmpty || stays(channelId)) return
    setChannels((channels) => channels.filter(({ id }) => id !== channelId))
  })
  useEffect(() => {
    const lastId = openId.current
    openId.current = activeChannelId
    if (lastId !== activeChannelId) leave(lastId)
  }, [activeChannelId])
  return stays
}
