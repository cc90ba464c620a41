/*
 * Remembers under a person's `clientId` which record `make` gave, so that a repeat gets that
 * record from `table` as it is now, or a 410 once it is deleted.
 */
import { complete, text } from './fields'
import { Refusal } from './refusal'
import type { Account } from './store/rows'
import type { Store } from './store/Store'
import type { Table } from './store/Table'

type Made = { id: string }
type Kept<T extends Made> = Pick<Table<T>, 'get'>

/** What somebody makes bears the id that their page has given it: a repeated request makes no second one. */
export function madeOnce<T extends Made>(store: Store, me: Account, body: object, table: Kept<T>, make: () => T): T
export function madeOnce<T extends Made>(store: Store, me: Account, body: object, table: Kept<T>, make: () => T | Refusal): T | Refusal
export function madeOnce<T extends Made>(store: Store, me: Account, body: object, table: Kept<T>, make: () => T | Refusal) {
  const { clientId } = complete({ ...body }, { clientId: text(100) })
  if (clientId === '') return make()
  // The person's id in front keeps two people apart whose pages choose the same `clientId`.
  const id = `${me.id}:${clientId}`
  const known = store.madeRecords.get(id)
  if (!known) {
    const made = make()
    // A refusal isn't remembered, so the same `clientId` may try again and run `make` anew.
    if (!(made instanceof Refusal)) store.madeRecords.put({ id, madeId: made.id })
    return made
  }
  const made = table.get(known.madeId)
  if (!made) throw new Refusal(410, 'Ini sudah dihapus.')
  return made
}
