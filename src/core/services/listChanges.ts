import { makeId } from '../ids'
import { idOfRecord, listChangeShelf } from '../outbox/listChangeShelf'
import { sendWaiting, shelve, withoutForeign } from '../outbox/outbox'
import { isWaiting } from '../outbox/putRecord'
import type { ListChange, Unsent } from '../records'
import { announce } from '../windowEvents'
import { type Refused, refused } from './answers'

type Change = Unsent & ListChange

/** Those whose maker stands by for the answer. */
const awaited = new Set<string>()

const changesOf = (list: ListChange['list'], unsent: Change[]) => withoutForeign(unsent).filter((change) => change.list === list)

export const waitingChanges = (list: ListChange['list'], unsent = listChangeShelf.read()): ListChange[] =>
  changesOf(list, unsent).filter(isWaiting)

/** What had waited and was refused in the end: one for each record, with all that was written in it. */
export function lateRefusals(list: ListChange['list'], unsent: Change[]): Change[] {
  const late = new Map<string, Change>()
  for (const change of changesOf(list, unsent)) {
    if (change.delivery !== 'refused' || awaited.has(change.id)) continue
    const first = late.get(change.recordId) ?? change
    late.set(change.recordId, { ...first, fields: { ...first.fields, ...change.fields } })
  }
  return [...late.values()]
}

function forget(isForgotten: (change: Change) => boolean): void {
  listChangeShelf.write((changes) => changes.filter((one) => !isForgotten(one)))
  announce('quorvane_lists_changed')
}

/** Somebody has read why it was refused. */
export const forgetRefused = (id: string): void => forget(({ recordId, delivery }) => recordId === id && delivery === 'refused')

/** No form waits longer for an answer: the change is safe here. */
const patience = 4_000

/** Shows at once. Without an answer it goes out when the service is back; what it refuses is put back. */
export async function changeList(change: Omit<ListChange, 'id'>): Promise<{ success: true } | Refused> {
  const id = makeId('change')
  awaited.add(id)
  shelve(listChangeShelf, { ...change, recordId: idOfRecord(change.recordId), id })
  await Promise.race([sendWaiting(listChangeShelf), new Promise((done) => setTimeout(done, patience))])
  awaited.delete(id)
  const refusal = listChangeShelf.read().find((one) => one.id === id && one.delivery === 'refused')
  if (!refusal) return { success: true }
  forget((one) => one.id === id)
  return refused(refusal.refusal)
}
