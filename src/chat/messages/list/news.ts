import { createLiveValue } from '@/core/liveValue'

type News = {
  channelId: string
  /** The first one is the first by others after this moment, and was written no later than `upTo`. */
  after: string
  upTo: string
  /** Whoever looks away has read these: what is new afterwards gets a line of its own. */
  isPassed?: true
}

const none: News = { channelId: '', after: '', upTo: '' }

/**
 * What was unread when the reader came to the open channel. It counts as read at once, maybe before its view has loaded, and is
 * marked for as long as the channel stays open.
 */
export const news = createLiveValue(none)

/** While somebody reads, more may become known of the same news, but their beginning stays where it is. */
export const noteNews = (channelId: string, after: string, upTo: string): void =>
  news.write((latest) => {
    if (latest.channelId !== channelId || latest.isPassed) return { channelId, after, upTo }
    return latest.upTo === upTo ? latest : { ...latest, upTo }
  })

export const passNews = (): void => news.write((latest) => (latest.isPassed ? latest : { ...latest, isPassed: true }))

export const forgetNews = (): void => news.write(none)
