import { withoutForeign } from '../outbox/outbox'
import { isWaiting } from '../outbox/putRecord'
import type { ConnectedAccount, OwnListChange, RegisteredGame } from '../records'
import { readItem, writeItem } from '../storage'
import { announce, listenInAllTabs } from '../windowEvents'

type OwnLists = { games: RegisteredGame[]; connections: ConnectedAccount[] }
export type OwnListName = keyof OwnLists

const copies = { games: 'quorvane_registered_games', connections: 'quorvane_user_connections' } as const

function apply<T extends { id: string }>(list: T[], { method, recordId, fields }: OwnListChange): T[] {
  const others = list.filter(({ id }) => id !== recordId)
  if (method === 'DELETE') return others
  if (method === 'POST') return [fields as T, ...others]
  return list.map((record) => (record.id === recordId ? { ...record, ...fields } : record))
}

const readCopy = <N extends OwnListName>(name: N) => readItem(copies[name]) as OwnLists[N]

let latest: { sources: unknown[]; lists: OwnLists } | undefined

function readAll(): OwnLists {
  const unsent = readItem('quorvane_unsent_list_changes')
  const sources = [unsent, readCopy('games'), readCopy('connections')]
  if (latest && sources.every((source, place) => source === latest?.sources[place])) return latest.lists
  const waiting = withoutForeign(unsent).filter(isWaiting)
  const withWaiting = <T extends { id: string }>(name: OwnListName, copy: T[]) =>
    waiting.filter(({ list }) => list === name).reduce(apply<T>, copy)
  const lists = { games: withWaiting('games', readCopy('games')), connections: withWaiting('connections', readCopy('connections')) }
  latest = { sources, lists }
  return lists
}

/** What the service knows, and over it what it has yet to hear: the same list until something in it changes. */
export const readOwnList = <N extends OwnListName>(name: N): OwnLists[N] => readAll()[name]

export const watchOwnLists = (onChange: () => void) => listenInAllTabs('quorvane_own_lists_changed', onChange)

/** The service's own list takes the place of the copy kept here. */
export function settleOwnList<N extends OwnListName>(name: N, list: OwnLists[N]): void {
  writeItem(copies[name], list)
  announce('quorvane_own_lists_changed')
}

export function settleOwnListChange(change: OwnListChange): void {
  if (change.list === 'games') settleOwnList('games', apply(readCopy('games'), change))
  else settleOwnList('connections', apply(readCopy('connections'), change))
}
