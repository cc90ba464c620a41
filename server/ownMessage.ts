import type { Account, StoredChannel, StoredMessage, StoredThreadMessage } from './store/rows'
import type { Table } from './store/Table'

type Written = StoredMessage | StoredThreadMessage

/** What this person has written in this channel, or in its threads, under the service's id or the one that their page had given it. */
export function ownMessage<M extends Written>(written: Table<M>, me: Account, { id: channelId }: StoredChannel, id: string): M | undefined {
  const first = (where: Partial<Pick<Written, 'id' | 'clientId' | 'postedBy'>>) =>
    written.first({ ...where, channelId, senderId: me.id } as Parameters<typeof written.first>[0])
  return first({ id }) ?? first({ postedBy: me.id, clientId: id })
}
