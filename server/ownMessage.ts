import type { Account, StoredChannel, StoredMessage } from './store/rows'
import type { Store } from './store/Store'

/** What this person has written in this channel, under the service's id or the one that their page had given it. */
export function ownMessage(store: Store, me: Account, channel: StoredChannel, id: string): StoredMessage | undefined {
  const own = { channelId: channel.id, senderId: me.id }
  return store.messages.first({ id, ...own }) ?? store.messages.first({ postedBy: me.id, clientId: id, ...own })
}
