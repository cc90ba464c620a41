import { useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { isFollowed } from '@/core/history/reach'
import { useLiveValue } from '@/core/liveValue'
import { watchMessages } from '@/core/messageCache'
import type { Message } from '@/core/records'
import { closeNews, momentOf, news } from './news'

/**
 * The place of the first message that was unread when the reader came; 0 for none. The earlier one stays marked while the news
 * themselves are still on their way.
 */
export function useUnreadMark(channelId: string, messages: Message[], ownId?: string): number {
  const latest = useLiveValue(news)
  const [mark, setMark] = useState({ since: 0, from: 0 })
  const isUpToDate = useSyncExternalStore(watchMessages, () => isFollowed(channelId))
  if (latest.channelId === channelId && latest.from > 0 && latest !== mark) setMark(latest)
  useLayoutEffect(() => {
    if (isUpToDate) closeNews(channelId, ownId)
  })
  if (mark.from === 0) return 0
  const place = messages.findLastIndex((message) => !message.delivery && momentOf(message) < mark.from) + 1
  return momentOf(messages[place]) <= mark.since ? place : 0
}
