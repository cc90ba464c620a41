import { useLiveValue } from '@/core/liveValue'
import type { Message } from '@/core/records'
import { news } from './news'

/** The place of the first message that was unread when the reader came; 0 for none. */
export function useUnreadMark(channelId: string, messages: Message[], ownId?: string): number {
  const { after, upTo, ...latest } = useLiveValue(news)
  if (latest.channelId !== channelId) return 0
  const isNew = ({ delivery, senderId }: Message) => !delivery && senderId !== ownId
  const read = messages.findLastIndex(({ delivery, createdAt }) => !delivery && createdAt <= after) + 1
  const place = read + messages.slice(read).findIndex(isNew)
  return place >= read && (messages[place]?.createdAt ?? '') <= upTo ? place : 0
}
