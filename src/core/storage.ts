import { mendFields } from './mendFields'
import { hasId, isRecord, type UnknownRecord } from './shapes'
import { type Item, storageItems } from './storageItems'

type Items = typeof storageItems
export type ItemName = keyof Items
export type ItemValue<N extends ItemName> = Items[N]['fallback']
export type EachName = { [N in ItemName]: Items[N] extends { each?: true } ? N : never }[ItemName]

export const itemKey = (name: ItemName, id?: string): string => (id === undefined ? name : `${name}_${id}`)

function parse(item: Item<unknown>, stored: string): unknown {
  if (item.shape === 'text') return stored
  if (item.shape === 'flag') return stored === 'true' ? true : stored === 'false' ? false : item.fallback
  const value: unknown = JSON.parse(stored)
  if (item.shape === 'list') return Array.isArray(value) ? value : item.fallback
  mendFields(value)
  if (item.shape === 'record') return isRecord(value) ? value : item.fallback
  if (!Array.isArray(value)) return item.fallback
  return value.filter(item.shape === 'texts' ? (entry) => typeof entry === 'string' : hasId)
}

const parsed = new Map<string, { stored: string; value: unknown }>()

/** The same value until the stored text changes: screens may read it whenever they render. Never change it in place. */
export function readItem<N extends ItemName>(name: N, id?: N extends EachName ? string : never): ItemValue<N> {
  const item: Item<unknown> = storageItems[name]
  const key = itemKey(name, id)
  try {
    const stored = localStorage.getItem(key)
    if (stored === null) return item.fallback as ItemValue<N>
    const known = parsed.get(key)
    if (known?.stored === stored) return known.value as ItemValue<N>
    const value = parse(item, stored)
    parsed.set(key, { stored, value })
    return value as ItemValue<N>
  } catch {
    return item.fallback as ItemValue<N>
  }
}

export function hasItem<N extends ItemName>(name: N, id?: N extends EachName ? string : never): boolean {
  try {
    return localStorage.getItem(itemKey(name, id)) !== null
  } catch {
    return false
  }
}

/**
 * Answers whether the value now stands in storage; a full or forbidden storage gives false, and logs `complaint` when
 * there is one.
 */
export function writeItem<N extends ItemName>(
  name: N,
  value: NonNullable<ItemValue<N>>,
  id?: N extends EachName ? string : never,
  complaint?: string,
): boolean {
  try {
    const text = typeof value === 'string' ? value : JSON.stringify(value)
    const key = itemKey(name, id)
    withRoom(() => localStorage.setItem(key, text), text.length - (localStorage.getItem(key)?.length ?? 0))
    return true
  } catch (failure) {
    if (complaint) console.error(complaint, failure)
    return false
  }
}

type GiveUp = (needed: number) => boolean
let makeRoom: GiveUp = () => false

/** `giveUp` drops some of what can be had again; it answers false when that can't make room for so many characters more. */
export function whenStorageIsFull(giveUp: GiveUp): void {
  makeRoom = giveUp
}

/** Copies in which nothing waits go first, unless all of them would still be too little. */
function giveUpCopies(needed: number): boolean {
  const copies = Object.entries(localStorage).filter(([key, text]) => itemAt(key)?.copy && !text.includes('"delivery"'))
  if (copies.length === 0 || needed > copies.reduce((sum, [, text]) => sum + text.length, 0)) return false
  for (const [key] of copies) localStorage.removeItem(key)
  return true
}

/** Repeats a write for as long as room can be made for it; raises when it doesn't fit even then. */
export function withRoom(write: () => void, needed = 0): void {
  for (;;) {
    try {
      write()
      return
    } catch (failure) {
      if (!giveUpCopies(needed) && !makeRoom(needed)) throw failure
      needed = 0 // there was enough to give up: now it is a matter of going on
    }
  }
}

export function removeItem<N extends ItemName>(name: N, id?: N extends EachName ? string : never): void {
  if (id) parsed.delete(itemKey(name, id))
  try {
    localStorage.removeItem(itemKey(name, id))
  } catch {
    // Storage is forbidden here: there is nothing to remove.
  }
}

/** Under which ids something is stored. */
export function idsOf(name: EachName): string[] {
  const start = itemKey(name, '')
  try {
    const keys = Object.keys(localStorage).filter((key) => key.startsWith(start))
    return keys.map((key) => key.slice(start.length))
  } catch {
    return []
  }
}

const entries: [string, Item<unknown>][] = Object.entries(storageItems)
const itemAt = (key: string) => entries.find(([name, { each }]) => key === name || (each && key.startsWith(`${name}_`)))?.[1]

/** Whether it stays here when its owner signs out. */
export const isKept = (key: string): boolean => itemAt(key)?.kept === true

/** Makes the browser ready for somebody else. The messages see to theirs themselves. */
export function leaveOnlyUnsent(): void {
  for (const key of Object.keys(localStorage)) {
    const item = itemAt(key)
    if (item?.kept || (item?.unsent && item.shape === 'record') || key === 'quorvane_colony_messages_v3') continue
    const records = item?.unsent ? readRecords(item, localStorage.getItem(key) ?? '') : []
    const unsent = records.filter(({ delivery }) => delivery)
    if (unsent.length > 0) localStorage.setItem(key, JSON.stringify(unsent))
    else localStorage.removeItem(key)
  }
}

function readRecords(item: Item<unknown>, stored: string): UnknownRecord[] {
  try {
    return parse(item, stored) as UnknownRecord[]
  } catch {
    return []
  }
}
