import { useEffect, useEffectEvent, useLayoutEffect } from 'react'
import { isEndInSight, watchEnd } from '@/chat/messages/endInSight'
import { isReading, watchReading } from '@/chat/messages/isReading'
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

const pause = 600 // for one channel: a burst of messages is read in one go

/** Tells the service up to when somebody has read, at once: they may close the page. */
function useTellRead(userId: string | undefined): void {
  const tell = useEffectEvent((channelId: string, lastSeen: string) => {
    void channelsApi.markChannelRead(channelId, userId, lastSeen || undefined)
  })
  useLayoutEffect(() => {
    const pausing = new Set<string>()
    const tellAll = () => {
      const latest = Object.entries(untold.read())
      const due = latest.filter(([channelId]) => !pausing.has(channelId))
      if (due.length === 0) return
      untold.write(Object.fromEntries(latest.filter((one) => !due.includes(one))))
      for (const [channelId, lastSeen] of due) {
        pausing.add(channelId)
        tell(channelId, lastSeen)
      }
      setTimeout(() => {
        for (const [channelId] of due) pausing.delete(channelId)
        tellAll()
      }, pause)
    }
    return untold.watch(() => queueMicrotask(tellAll))
  }, [])
}

/** Whatever stands at the end of the open channel counts as read, here and at the service, while somebody may be reading there. */
export function useReadMark({ socket, userId, activeChannelId, channels, messages }: Input): void {
  useTellRead(userId)

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever leaves the channel has seen what was new
  useLayoutEffect(() => forgetNews, [activeChannelId])
  const lookAway = useEffectEvent(() => {
    if (isEndInSight(activeChannelId)) passNews() // further up one still has them below
  })
  useEffect(() => {
    const onLoss = () => lookAway()
    socket.on('disconnect', onLoss)
    return () => void socket.off('disconnect', onLoss)
  }, [socket])

  const unreadCount = channels.find(({ id }) => id === activeChannelId)?.unreadCount ?? 0
  // One's own words may stand below others that haven't come: whoever writes has not seen those.
  const isOthers = ({ delivery, senderId }: Message) => !delivery && senderId !== userId
  const lastSeen = messages.findLast(isOthers)?.createdAt
  const noteRead = useEffectEvent(() => {
    if (!lastSeen || isCatchingUp.read() || !isReading()) return // the channel may have come just now, with its chat closed
    const { unreadCount, ...known } = newsIn(activeChannelId) // the lists may follow a moment later
    const isWhole = isFollowed(activeChannelId)
    if (!isWhole && socket.connected && known.after === undefined) return // a bare count says nothing of a list that is still to come
    const lastOld = () => messages.filter(isOthers).at(-1 - unreadCount)?.createdAt ?? ''
    const after = known.after ?? lastOld()
    if (unreadCount > 0 && lastSeen > after) noteNews(activeChannelId, after, known.upTo ?? lastSeen) // before anything is painted: the line moves no text
    if (!isEndInSight(activeChannelId)) return
    // Without a connection, some of what is new may never have come.
    const holdsNews = () => messages.filter((message) => isOthers(message) && message.createdAt > after).length >= unreadCount
    if (isWhole || (!socket.connected && holdsNews())) noteSeen(activeChannelId, lastSeen)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever is new may have been seen
  useLayoutEffect(() => noteRead(), [activeChannelId, lastSeen, unreadCount])

  const noteRest = useEffectEvent(() => {
    if (unreadCount > 0 || newsIn(activeChannelId).unreadCount > 0) noteRead() // else there is nothing to tell
  })
  useLayoutEffect(() => {
    const soon = (look: () => void) => () => queueMicrotask(look) // the list, or another channel, may be about to be drawn
    const stops = [
      isCatchingUp.watch(soon(() => noteRead())),
      watchFollowed(soon(() => noteRead())),
      watchEnd(soon(() => noteRest())),
      watchReading(soon(() => (isReading() ? noteRest() : lookAway()))),
    ]
    return () => stops.forEach((stop) => void stop())
  }, [])
}
