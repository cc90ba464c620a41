import { useEffect, useEffectEvent, useRef } from 'react'
import type { Composers } from '@/chat/sending/createComposers'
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
  composers: Composers
  setChannels: Setter<Channel[]>
}

/**
 * A look at somebody opens a conversation with them. When nothing comes of it, it leaves the list with the reader. Answers
 * whether one stays in which nobody has written: with a friend, while it is open, and where something is being written or
 * waits, or somebody has called.
 */
export function useUnbegunConversation({ socket, currentUser, activeChannelId, composers, setChannels }: Input) {
  const calledIn = useRef(new Set<string>())
  useSocketEvent(socket, 'COMMUNITY_CALL_STATE', ({ channelId, active }) => {
    if (active) calledIn.current.add(channelId)
  })

  const friends = useRef<Friend[]>(null)
  const undecided = useRef(new Set<string>()) // until the service has named the friends, anybody may be one
  const isWithFriend = (channelId: string): boolean => {
    if (!friends.current) undecided.current.add(channelId)
    return friends.current?.some(({ id }) => buildDmChannelId(currentUser?.id, id) === channelId) ?? true
  }

  const openId = useRef(activeChannelId)
  const stays = (channelId: string): boolean =>
    channelId === openId.current ||
    calledIn.current.has(channelId) ||
    composers.isWritingIn(channelId) ||
    messagesOf(channelId).some(({ delivery }) => delivery) ||
    isWithFriend(channelId)

  const onFriends = useEffectEvent((latest: Friend[]) => {
    friends.current = latest
    const isBegun = (id: string) => messagesOf(id).length > 0 // meanwhile
    const leaving = [...undecided.current].filter((id) => !isBegun(id) && !stays(id))
    undecided.current.clear()
    if (leaving.length > 0) setChannels((channels) => channels.filter(({ id }) => !leaving.includes(id)))
  })
  useEffect(() => listen('quorvane_friends_updated', (latest) => onFriends(latest)), [])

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
