import { useLayoutEffect } from 'react'
import { isReading, useIsReading } from '@/chat/messages/isReading'
import { forgetNews, noteNews, passNews } from '@/chat/messages/list/news'
import type { Channel, Message } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import { messagesApi } from '@/core/services/messagesApi'
import type { AppSocket } from '@/core/socket/socket'
import { occasionOf, useLoad } from '@/core/useLoad'
import type { Setter } from './Setter'

type Input = {
  socket: AppSocket
  userId: string | undefined
  reconnections: number
  activeChannelId: string
  channels: Channel[]
  messages: Message[]
  setChannels: Setter<Channel[]>
}

const pause = 600 // a burst of messages is read in one go

/** Whatever stands in the open channel counts as read, here and at the service, while somebody may be reading there. */
export function useReadMark({ socket, userId, reconnections, activeChannelId, channels, messages, setChannels }: Input): void {
  const unreadCount = channels.find(({ id }) => id === activeChannelId)?.unreadCount ?? 0
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever leaves the channel has seen what was new
  useLayoutEffect(() => forgetNews, [activeChannelId])
  const isRead = useIsReading()
  useLayoutEffect(() => (isRead ? passNews : undefined), [isRead])
  useLayoutEffect(() => {
    if (unreadCount === 0 || !isRead || !isReading()) return // the channel may have come just now, with its chat closed
    noteNews(activeChannelId, unreadCount) // before anything is painted: the line above them moves no text
    void messagesApi.loadBack(activeChannelId, (held) => held.length > unreadCount) // up to the line above what is new
    setChannels((latest) => latest.map((one) => (one.id === activeChannelId ? { ...one, unreadCount: 0 } : one)))
  }, [unreadCount, activeChannelId, setChannels, isRead])

  const lastId = messages.at(-1)?.id ?? 'none'
  useLoad(isRead ? occasionOf(userId, reconnections, activeChannelId, lastId) : '', async (isCurrent) => {
    await new Promise((resolve) => setTimeout(resolve, pause))
    const isCutOff = reconnections > 0 && !socket.connected // what came meanwhile is still to be seen, and told apart
    if (isCurrent() && !isCutOff) await channelsApi.markChannelRead(activeChannelId, userId)
  })
}
