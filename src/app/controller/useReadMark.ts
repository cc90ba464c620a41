import { useEffect, useEffectEvent, useLayoutEffect } from 'react'
import { isReading, useIsReading } from '@/chat/messages/isReading'
import { forgetNews, noteNews, passNews } from '@/chat/messages/list/news'
import { isFollowed, watchFollowed } from '@/core/history/reach'
import type { Channel, Message } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import type { AppSocket } from '@/core/socket/socket'
import { isCatchingUp, newsIn, noteSeen, untold } from '@/core/unread'

type Input = {
  socket: AppSocket
  userId: string | undefined
  activeChannelId: string
  channels: Channel[]
  messages: Message[]
}

const pause = 600 // a burst of messages is read in one go

/** Of a service that only counts: the moment of the last message that isn't new. */
const lastOld = (messages: Message[], unreadCount: number, ownId?: string): string =>
  messages.filter(({ delivery, senderId }) => !delivery && senderId !== ownId).at(-1 - unreadCount)?.createdAt ?? ''

/** Whatever stands in the open channel counts as read, here and at the service, while somebody may be reading there. */
export function useReadMark({ socket, userId, activeChannelId, channels, messages }: Input): void {
  const tell = useEffectEvent(() => {
    const read = Object.entries(untold.read())
    if (read.length > 0) untold.write({})
    for (const [channelId, lastSeen] of read) void channelsApi.markChannelRead(channelId, userId, lastSeen || undefined)
  })
  useLayoutEffect(() => {
    let isPausing = false
    const tellSoon = () => {
      if (isPausing || Object.keys(untold.read()).length === 0) return
      isPausing = true
      queueMicrotask(tell) // whoever closes a conversation may close the page, too
      setTimeout(() => {
        isPausing = false
        tellSoon()
      }, pause)
    }
    return untold.watch(tellSoon)
  }, [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever leaves the channel has seen what was new
  useLayoutEffect(() => forgetNews, [activeChannelId])
  const isRead = useIsReading()
  useLayoutEffect(() => (isRead ? passNews : undefined), [isRead])
  useEffect(() => {
    socket.on('disconnect', passNews)
    return () => void socket.off('disconnect', passNews)
  }, [socket])

  const unreadCount = channels.find(({ id }) => id === activeChannelId)?.unreadCount ?? 0
  // One's own words may stand below others that haven't come: whoever writes has not seen those.
  const lastSeen = messages.findLast(({ delivery, senderId }) => !delivery && senderId !== userId)?.createdAt
  const noteRead = useEffectEvent(() => {
    if (!lastSeen || isCatchingUp.read() || !isReading()) return // the channel may have come just now, with its chat closed
    const { unreadCount, upTo, after = lastOld(messages, unreadCount, userId) } = newsIn(activeChannelId) // the lists may follow a moment later
    if (unreadCount > 0 && lastSeen > after) noteNews(activeChannelId, after, upTo) // before anything is painted: the line moves no text
    if (isFollowed(activeChannelId) || !socket.connected) noteSeen(activeChannelId, lastSeen)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever is new may have been seen
  useLayoutEffect(() => {
    if (isRead) noteRead()
  }, [activeChannelId, lastSeen, unreadCount, isRead])
  // Nothing on the screen depends on these.
  useEffect(() => {
    const stops = [isCatchingUp.watch(() => noteRead()), watchFollowed(() => noteRead())]
    return () => stops.forEach((stop) => void stop())
  }, [])
}
