import type { Channel, Colony, ListChange, Message, ThreadMessage } from '../records'
import { announce, type Delivered } from '../windowEvents'

/** What a waiting message is now; nothing when it was taken back. */
type MessageNews = { channelId: string; id: string; now?: Message }
/** What the service has taken, and replies in threads from the first moment, for the screens of each tab. */
type Taken = {
  event: 'quorvane_card_changed' | 'quorvane_channel_delivery' | 'quorvane_colony_delivery' | 'quorvane_thread_message_delivery'
  detail: ListChange | Delivered<Channel> | Delivered<Colony> | Delivered<ThreadMessage>
}
type News = MessageNews | Taken

function openLine(): BroadcastChannel | null {
  try {
    return new BroadcastChannel('quorvane_outbox')
  } catch {
    return null // A browser that forbids storage may forbid this too: then tabs hold nothing in common.
  }
}

let line: BroadcastChannel | null = null

/** A page has one and speaks through the one on which it listens: through a second one it would hear itself. */
function ownLine(): BroadcastChannel | null {
  line ??= openLine()
  return line
}

/** Tabs keep each other's unsent messages. What became of one goes there at once, or they would send it, or bring it back. */
export const tellOtherTabs = (news: News): void => ownLine()?.postMessage(news)

export function hearOtherTabs(onMessage: (news: MessageNews) => void): () => void {
  const hear = ({ data }: MessageEvent<News>) => ('event' in data ? announce(data.event, data.detail) : onMessage(data))
  ownLine()?.addEventListener('message', hear)
  return () => ownLine()?.removeEventListener('message', hear)
}
