import { makeId } from '../ids'
import { idOfRecord, listChangeShelf } from '../outbox/listChangeShelf'
import { sendWaiting, shelve, withoutForeign } from '../outbox/outbox'
import { isWaiting } from '../outbox/putRecord'
import type { ListChange, Unsent } from '../records'
import { announce } from '../windowEvents'
import { type Refused, refused } from './answers'

const forget = (isForgotten: (change: Unsent & ListChange) => boolean): void => {
  if (!listChangeShelf.read().some(isForgotten)) return
  listChangeShelf.write((changes) => changes.filter((one) => !isForgotten(one)))
  announce('quorvane_lists_changed')
}

/** Somebody has read why they went back. */
export const forgetRefusedChanges = (list: ListChange['list']): void =>
  forget((change) => change.list === list && change.delivery === 'refused')

export const waitingChanges = (list: ListChange['list'], unsent = listChangeShelf.read()): ListChange[] =>
  withoutForeign(unsent).filter((change) => change.list === list && isWaiting(change))

/** Shows at once. Without an answer it goes out when the service is back; what it refuses is put back. */
export async function changeList(change: Omit<ListChange, 'id'>): Promise<{ success: true } | Refused> {
  const id = makeId('change')
  shelve(listChangeShelf, { ...change, recordId: idOfRecord(change.recordId), id })
  await sendWaiting(listChangeShelf)
  const refusal = listChangeShelf.read().find((one) => one.id === id && one.delivery === 'refused')
  if (!refusal) return { success: true }
  forget((one) => one.id === id)
  return refused(refusal.refusal)
}
