import type { Account, StoredChannel, StoredMessage, StoredThreadMessage } from './store/rows'
import type { Store } from './store/Store'

/** What this person has written in this channel or its threads, under the service's id or the one that their page had given it. */
export function ownMessage(store: Store, me: Account, channel: StoredChannel, id: string): StoredMessage | StoredThreadMessage | undefined {
  const own = { channelId: channel.id, senderId: me.id }
  const find = (where: { id: string } | { postedBy: string; clientId: string }) =>
    store.messages.first({ ...where, ...own }) ?? store.threadMessages.first({ ...where, ...own })
  return find({ id }) ?? find({ postedBy: me.id, clientId: id })
}
