import { idNow } from '../givenIds'
import { makeId } from '../ids'
import { listChangeShelf, unsentListChanges } from '../outbox/listChangeShelf'
import { sendWaiting, shelve, withoutForeign } from '../outbox/outbox'
import { isWaiting } from '../outbox/putRecord'
import type { ListChange, Unsent } from '../records'
import { announce } from '../windowEvents'
import { type Refused, refused } from './answers'

type Change = Unsent & ListChange
type ListName = ListChange['list']

/** Those whose maker stands by for the answer. */
const awaited = new Set<string>()

const changesOf = (list: ListName, unsent: Change[]) => withoutForeign(unsent).filter((change) => change.list === list)

export const waitingChanges = (list: ListName, unsent = unsentListChanges()): ListChange[] => changesOf(list, unsent).filter(isWaiting)

/** What had waited and was refused in the end: one for each record, with all that was written in it. */
export function lateRefusals(list: ListName, unsent: Change[]): Change[] {
  const late = new Map<string, Change>()
  for (const change of changesOf(list, unsent)) {
    if (change.delivery !== 'refused' || awaited.has(change.id)) continue
    const first = late.get(change.recordId) ?? change
    late.set(change.recordId, { ...first, fields: { ...first.fields, ...change.fields } })
  }
  return [...late.values()]
}

function forget(list: ListName, isForgotten: (change: Change) => boolean): void {
  listChangeShelf(list).write((changes) => changes.filter((one) => !isForgotten(one)))
  announce('quorvane_lists_changed')
}

/** Somebody has read why it was refused. */
export const forgetRefused = ({ list, recordId }: ListChange): void =>
  forget(list, (change) => change.recordId === recordId && change.delivery === 'refused')

/** No form waits longer for an answer: the change is safe here. */
const patience = 4_000

/** Shows at once. Without an answer it goes out when the service is back; what it refuses is put back. */
export async function changeList(change: Omit<ListChange, 'id'>): Promise<{ success: true } | Refused> {
  const id = makeId('change')
  const shelf = listChangeShelf(change.list)
  awaited.add(id)
  shelve(shelf, { ...change, recordId: idNow(change.recordId), id })
  await Promise.race([sendWaiting(shelf), new Promise((done) => setTimeout(done, patience))])
  awaited.delete(id)
  const refusal = shelf.read().find((one) => one.id === id && one.delivery === 'refused')
  if (!refusal) return { success: true }
  forget(change.list, (one) => one.id === id)
  return refused(refusal.refusal)
}
