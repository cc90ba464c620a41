/*
 * Gives the person's games and connections as the service's stored copy with the unsent changes
 * laid over it. `readAll` builds both lists and remembers them until one of its sources changes.
 * Once the service has taken a change, `settleListChange` writes it into the copy or passes it on
 * to those who hold that kind of record, and watchers are told to read again.
 */
import { withoutForeign } from '../outbox/outbox'
import { isWaiting } from '../outbox/putRecord'
import { unsentRecords } from '../outbox/unsentRecords'
import type { ConnectedAccount, ListChange, RegisteredGame } from '../records'
import { readItem, writeItem } from '../storage'
import { announce, listenInAllTabs } from '../windowEvents'
import { settleCategoryChange } from './storedCategories'

export type OwnLists = { games: RegisteredGame[]; connections: ConnectedAccount[] }
export type OwnListName = keyof OwnLists

const copies = { games: 'quorvane_registered_games', connections: 'quorvane_user_connections' } as const

/** A new record stands first. */
export function withListChange<T extends { id: string }>(list: T[], { method, recordId, fields }: ListChange): T[] {
  // A POST also removes a record with the same id, so laying it on twice does no harm: [a, b] with
  // a new c gives [c, a, b] both times. Any other method changes the record in its place, and does
  // nothing when the id is unknown.
  const others = list.filter(({ id }) => id !== recordId)
  if (method === 'DELETE') return others
  if (method === 'POST') return [{ ...(fields as T), id: recordId }, ...others]
  return list.map((record) => (record.id === recordId ? { ...record, ...fields } : record))
}

const readCopy = <N extends OwnListName>(name: N) => readItem(copies[name]) as OwnLists[N]

/**
 * The last result with the three values it was built from. They are compared by identity, so the
 * result is reused only while the reads hand out the same objects.
 */
let latest: { sources: unknown[]; lists: OwnLists } | undefined

function readAll(): OwnLists {
  const unsent = unsentRecords('quorvane_unsent_list_changes').read()
  const sources = [unsent, readCopy('games'), readCopy('connections')]
  if (latest && sources.every((source, place) => source === latest?.sources[place])) return latest.lists
  // The changes are laid on in the order of the shelf, so a later one wins over an earlier one to
  // the same record.
  const waiting = withoutForeign(unsent).filter(isWaiting)
  const withWaiting = <T extends { id: string }>(name: OwnListName, copy: T[]) =>
    waiting.filter(({ list }) => list === name).reduce(withListChange<T>, copy)
  const lists = { games: withWaiting('games', readCopy('games')), connections: withWaiting('connections', readCopy('connections')) }
  latest = { sources, lists }
  return lists
}

/** What the service knows, and over it what it has yet to hear: the same list until something in it changes. */
export const readOwnList = <N extends OwnListName>(name: N): OwnLists[N] => readAll()[name]

export const watchLists = (onChange: () => void) => listenInAllTabs('quorvane_lists_changed', onChange)

/** The service's own list takes the place of the copy kept here. */
export function settleOwnList<N extends OwnListName>(name: N, list: OwnLists[N]): void {
  writeItem(copies[name], list)
  announce('quorvane_lists_changed')
}

/** The service has taken it. Cards stand on the screens that show them. */
export function settleListChange(change: ListChange): void {
  // Games and connections are changed in the plain copy, not in what `readOwnList` gives.
  // Otherwise changes that still wait would be stored as if the service had them.
  const { list } = change
  if (list === 'cards') announce('quorvane_card_changed', change)
  else if (list === 'categories') settleCategoryChange(change)
  else if (list === 'games') settleOwnList(list, withListChange(readCopy(list), change))
  else if (list === 'connections') settleOwnList(list, withListChange(readCopy(list), change))
}
