import { createLiveValue } from '@/core/liveValue'
import { messagesOf } from '@/core/messageCache'
import type { Message } from '@/core/records'

type News = {
  channelId: string
  count: number
  /** The moments of the last and the first of them; the first is 0 until it has been found. */
  since: number
  from: number
}

const none: News = { channelId: '', count: 0, since: 0, from: 0 }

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
    return { channelId, count, since: Math.max(Date.now(), lastMomentIn(channelId)), from: 0 }
  })

/**
 * Once all of them are in the list, nothing that comes later is one of them, also where the reader's clock runs ahead; and whatever
 * is deleted leaves the others marked. What the reader has written, maybe elsewhere, was never counted.
 */
export const closeNews = (channelId: string, ownId?: string): void =>
  news.write((latest) => {
    if (latest.channelId !== channelId || latest.from > 0) return latest
    const messages = messagesOf(channelId).filter(({ senderId }) => senderId !== ownId)
    const last = messages.findLastIndex((message) => momentOf(message) <= latest.since)
    const [since, from] = [momentOf(messages[last]), momentOf(messages[last + 1 - latest.count])]
    return since === latest.since && from === 0 ? latest : { ...latest, since, from }
  })

/** Whoever looks away has read these: as many again are others. */
export const passNews = (): void => news.write((latest) => (latest.from > 0 ? { ...latest, count: 0 } : latest))

export const forgetNews = (): void => news.write(none)
