import type { Message } from '../records'

/** What a waiting message is now; nothing when it was taken back. */
type News = { channelId: string; id: string; now?: Message }

function openLine(): BroadcastChannel | null {
  try {
    return new BroadcastChannel('quorvane_outbox')
  } catch {
    return null // A browser that forbids storage may forbid this too: then tabs hold nothing in common.
  }
}

/** Tabs keep each other's unsent messages. What became of one goes there at once, or they would send it, or bring it back. */
export function tellOtherTabs(news: News): void {
  const line = openLine()
  line?.postMessage(news)
  line?.close()
}

export function hearOtherTabs(onNews: (news: News) => void): () => void {
  const line = openLine()
  line?.addEventListener('message', ({ data }: MessageEvent<News>) => onNews(data))
  return () => line?.close()
}
