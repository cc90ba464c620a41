import { useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { isFollowed } from '@/core/history/reach'
import { useLiveValue } from '@/core/liveValue'
import { watchMessages } from '@/core/messageCache'
import type { Message } from '@/core/records'
import { closeNews, momentOf, news } from './news'

/**
 * The place of the first message that was unread when the reader came; 0 for none. The count goes back from the newest message,
 * so it says nothing while the news themselves are still on their way.
 */
export function useUnreadMark(channelId: string, messages: Message[]): number {
  const latest = useLiveValue(news)
  const [mark, setMark] = useState({ channelId, count: 0, since: 0 })
  const isUpToDate = useSyncExternalStore(watchMessages, () => isFollowed(channelId))
  if (isUpToDate && latest.channelId === channelId && latest !== mark) setMark(latest)
  useLayoutEffect(() => {
    if (isUpToDate) closeNews(channelId)
  })
  if (mark.count === 0) return 0
  const known = messages.findLastIndex((message) => !message.delivery && momentOf(message) <= mark.since) + 1
  return Math.max(0, known - mark.count)
}
