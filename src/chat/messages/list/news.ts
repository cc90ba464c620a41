import { createLiveValue } from '@/core/liveValue'
import { messagesOf } from '@/core/messageCache'
import type { Message } from '@/core/records'

type News = { channelId: string; count: number; since: number }

const none: News = { channelId: '', count: 0, since: 0 }

export const momentOf = (message?: Message): number => (message ? Date.parse(message.createdAt) : 0)

/** An unsent message bears the time of our own clock. */
const lastMomentIn = (channelId: string): number => momentOf(messagesOf(channelId).findLast(({ delivery }) => !delivery))

/**
 * How much was unread when the reader came to the open channel. It counts as read at once, maybe before its view has loaded, and
 * is marked for as long as the channel stays open.
 */
export const news = createLiveValue(none)

/** Clocks differ, so nothing that stands in the list by now counts as newer than now. */
export const noteNews = (channelId: string, count: number): void =>
  news.write((latest) => {
    if (latest.channelId === channelId && latest.count === count) return latest
    return { channelId, count, since: Math.max(Date.now(), lastMomentIn(channelId)) }
  })

/** Once all of them are in the list, nothing that comes later is one of them, also where the reader's clock runs ahead. */
export const closeNews = (channelId: string): void =>
  news.write((latest) => {
    const last = lastMomentIn(channelId)
    return latest.channelId === channelId && last < latest.since ? { ...latest, since: last } : latest
  })

export const forgetNews = (): void => news.write(none)
