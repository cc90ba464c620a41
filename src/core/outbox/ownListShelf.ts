/*
 * Queues additions, edits and removals in the games and connections lists through the outbox. A
 * change stays stored while it waits or stands refused; once the service takes it, it leaves
 * storage and is settled into the list itself.
 */
import { apiPath, isSuccess, request } from '../http'
import type { OwnListChange, Unsent } from '../records'
import { settleOwnListChange } from '../services/ownLists'
import { readItem, writeItem } from '../storage'
import { announce } from '../windowEvents'
import type { Shelf } from './outbox'

const listName = 'quorvane_unsent_list_changes'

export const ownListPaths = { games: '/v1/community/games', connections: '/v1/community/connections' }

const pathOf = ({ list, method, recordId }: OwnListChange): string => {
  if (method === 'POST') return ownListPaths[list]
  return list === 'games' ? apiPath`/v1/community/games/${recordId}` : apiPath`/v1/community/connections/${recordId}`
}

/** Changes of the person's own lists of apps and linked accounts. */
export const ownListShelf: Shelf<Unsent & OwnListChange> = {
  name: 'own_lists',
  read: () => readItem(listName),
  write: (change) =>
    void writeItem(
      listName,
      change(readItem(listName)).filter(({ delivery }) => delivery),
    ),
  // The queue's marks are taken off here, so the change answered on success has no `delivery`:
  // `write` then drops it and `tell` settles it.
  post: async ({ delivery, authorId, refusal, ...change }) => {
    const { method, fields } = change
    const { status, body } = await request(method, pathOf(change), method === 'DELETE' ? undefined : fields, { mayRepeat: true })
    // A refusal keeps the service's body, from which the outbox reads its message.
    return { status, body: isSuccess(status) ? change : body }
  },
  tell: ({ now }) => (now && !now.delivery ? settleOwnListChange(now) : announce('quorvane_own_lists_changed')),
}
