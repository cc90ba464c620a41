import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react'
import { createLiveValue, type LiveValue } from '@/core/liveValue'
import { isEqual } from '@/core/mergeAnswer'
import { rebase } from '@/core/rebase'

/** Names what is changed together, and its fields. `section` is marked as unsaved while it holds changes. */
export type Draft<T extends object> = { section?: string; fields?: T }

/** Each page defines its own. Without a section it holds nothing up: what waits there may stay behind. */
export const defineDraft = <T extends object>(section?: string): Draft<T> => ({ section })

/**
 * What has been changed on each page and not saved yet. It lives as long as the dialog is open, so nothing is lost on the
 * way to another page and back.
 */
export type SettingsDrafts = LiveValue<ReadonlyMap<Draft<object>, object>> & {
  /** Each field for entries on the open page adds what is typed in it, and answers whether that was taken. */
  typedEntries: Set<() => boolean>
}

export const createSettingsDrafts = (): SettingsDrafts => ({
  ...createLiveValue<ReadonlyMap<Draft<object>, object>>(new Map()),
  typedEntries: new Set(),
})

const noEdits = {}

/** A change, and what it was made of. */
type Edit = { from: unknown; to: unknown }

function useEdits<E extends object>(drafts: SettingsDrafts, draft: Draft<object>) {
  const read = () => (drafts.read().get(draft) ?? noEdits) as Partial<E>
  const edits = useSyncExternalStore(drafts.watch, read)
  const write = (next: Partial<E>) =>
    drafts.write((latest) => {
      const others = [...latest].filter(([other]) => other !== draft)
      return new Map(Object.keys(next).length > 0 ? [...others, [draft, next]] : others)
    })
  return { edits, read, write }
}

type Edits = Record<string, Edit>

/** Done to the record as it is now: others may have changed it since. What they have removed is left out. */
function layOver<T extends object>(record: T, edits: Edits): T {
  const changed = Object.entries(edits).map(([key, { from, to }]) => [key, rebase(from, to, Reflect.get(record, key))] as const)
  return { ...record, ...Object.fromEntries(changed.filter(([key, value]) => value !== undefined || key in record)) }
}

/** Without the edits that leave `values` as they are. What is missing there may only not have arrived yet. */
const withEffect = (edits: Edits, values: object): Edits =>
  Object.fromEntries(
    Object.entries(edits).filter(([key, { from, to }]) => {
      const now = key in values ? Reflect.get(values, key) : from
      return !isEqual(rebase(from, to, now), now)
    }),
  )

/**
 * The fields of a page: what is stored, under what the person has changed. What others save meanwhile stands in all that
 * nobody has touched here, also within a list or a nested record. Where `stored` holds records by their ids, `hasAll` says
 * that it names each one there is: of one that others have removed there is nothing left to save.
 */
export function useDraft<T extends object>(drafts: SettingsDrafts, draft: Draft<T>, stored: T, hasAll = false) {
  const { edits, read, write } = useEdits<Edits>(drafts, draft)
  const sent = useRef<{ edits: Edits; record: T }>(undefined)
  const isGone = ([key, edit]: [string, Edit | undefined]) => hasAll && edit?.from !== undefined && !(key in stored)
  const hasGone = Object.entries(edits).some(isGone)
  const forgetGone = useEffectEvent(() => write(Object.fromEntries(Object.entries(read()).filter((entry) => !isGone(entry)))))
  useEffect(() => {
    if (hasGone) forgetGone()
  }, [hasGone])

  return {
    values: layOver(stored, edits as Edits),
    hasChanges: Object.keys(edits).length > 0,
    /** `from` is given where the stored values have just become others. Other changes stay as they are: they may be on their way. */
    change(next: Partial<T>, from = stored) {
      const made = Object.entries(next).map(([key, to]) => [key, { from: Reflect.get(from, key), to }])
      const others = Object.entries(read()).filter(([key]) => !(key in next))
      write({ ...Object.fromEntries(others), ...withEffect(Object.fromEntries(made), from) })
    },
    /** What is gone has no changes any more. */
    forget: (gone: keyof T) => write(Object.fromEntries(Object.entries(read()).filter(([key]) => key !== gone))),
    /** Given the entries of a page, it empties their fields, too. */
    reset: (...entries: Draft<object>[]) =>
      drafts.write((latest) => new Map([...latest].filter(([one]) => one !== draft && !entries.includes(one)))),
    /** The changes, done to a record that was loaded right before it is saved. */
    over(latest: T): T {
      const made = read() as Edits
      const record = layOver(latest, made)
      sent.current = { edits: made, record }
      return record
    },
    /**
     * What `over` has made is stored now, or only the `named` fields. What was changed since it was sent stays a
     * change to it, also where it was only taken back. Belongs to the moment at which the save began.
     */
    settle(named?: Partial<T>) {
      const saved = named ?? sent.current?.record ?? {}
      const begun = sent.current?.edits ?? (edits as Edits)
      const now = read() as Edits
      const isSaved = (key: string) => key in begun && key in saved
      const waiting = Object.entries(now).filter(([key]) => !isSaved(key))
      const later = Object.entries(begun)
        .filter(([key, edit]) => isSaved(key) && now[key] !== edit)
        .map(([key, { from, to }]) => [key, { from: to, to: now[key] ? now[key].to : from }])
      write(withEffect(Object.fromEntries([...waiting, ...later]), saved))
    },
  }
}

/** An entry that is typed but not added to its list yet. Each field has one of its own: names might meet. */
export type TypedEntry = Draft<{ text: string }>
export const defineEntry = (section: string): TypedEntry => defineDraft(section)

export function useTyped(drafts: SettingsDrafts, entry: TypedEntry) {
  const { edits, write } = useEdits<{ text: string }>(drafts, entry)
  return [edits.text ?? '', (text: string) => write(text === '' ? {} : { text })] as const
}

/** Comes before each save: whoever typed an entry means it to be saved, too. Where one is refused, nothing may be saved. */
export const addTypedEntries = (drafts: SettingsDrafts): boolean => [...drafts.typedEntries].every((add) => add())

export const useHasDrafts = (drafts: SettingsDrafts): boolean => useSyncExternalStore(drafts.watch, () => drafts.read().size > 0)

export const unsavedSections = (drafts: SettingsDrafts): string[] => [...drafts.read().keys()].flatMap(({ section }) => section ?? [])

/** Renders anew only when another section joins or leaves the list. */
export function useUnsavedSections(drafts: SettingsDrafts): string[] {
  const names = useSyncExternalStore(drafts.watch, () => unsavedSections(drafts).join(' '))
  return names.split(' ')
}
