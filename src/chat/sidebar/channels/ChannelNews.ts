import type { Thread } from '@/core/records'

/** What the rows tell of their channels. */
export type ChannelNews = {
  activeChannelId: string
  /** Channel id -> unread messages that mention the person. */
  mentionCounts?: Record<string, number>
  /** Channel id -> its threads; `channelThreads` are those of the open channel. */
  threadsMap?: Record<string, Thread[]>
  channelThreads?: Thread[]
  activeThread?: Thread | null
}
