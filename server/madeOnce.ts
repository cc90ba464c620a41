import { complete, text } from './fields'
import { Refusal } from './refusal'
import type { Account } from './store/rows'
import type { Store } from './store/Store'
import type { Table } from './store/Table'

/** What somebody makes bears the id that their page has given it: a repeated request makes no second one. */
export function madeOnce<T extends { id: string }>(store: Store, me: Account, body: object, table: Table<T>, make: () => T): T {
  const { clientId } = complete({ ...body }, { clientId: text(100) })
  if (clientId === '') return make()
  const id = `${me.id}:${clientId}`
  const known = store.madeRecords.get(id)
  if (!known) {
    const made = make()
    store.madeRecords.put({ id, madeId: made.id })
    return made
  }
  const made = table.get(known.madeId)
  if (!made) throw new Refusal(410, 'Ini sudah dihapus.')
  return made
}
