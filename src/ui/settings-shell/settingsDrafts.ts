import { useSyncExternalStore } from 'react'
import { createLiveValue, type LiveValue } from '@/core/liveValue'

/** Names what is changed together, and its fields. `section` is marked as unsaved while it holds changes. */
export type Draft<T extends object> = { section?: string; fields?: T }

/** Each page defines its own. Without a section it holds nothing up: what waits there may stay behind. */
export const defineDraft = <T extends object>(section?: string): Draft<T> => ({ section })

/**
 * What has been changed on each page and not saved yet. It lives as long as the dialog is open, so nothing is lost on the
 * way to another page and back.
 */
export type SettingsDrafts = LiveValue<ReadonlyMap<Draft<object>, object>>

export const createSettingsDrafts = (): SettingsDrafts => createLiveValue<ReadonlyMap<Draft<object>, object>>(new Map())

const noEdits = {}

const isSame = (a: unknown, b: unknown): boolean => a === b || JSON.stringify(a) === JSON.stringify(b)

/** The edits that say something else than `values`. */
const unlike = <T extends object>(edits: Partial<T>, values: Partial<T>): Partial<T> =>
  Object.fromEntries(Object.entries(edits).filter(([key, value]) => !isSame(value, values[key as keyof T]))) as Partial<T>

function useEdits<T extends object>(drafts: SettingsDrafts, draft: Draft<T>) {
  const read = (): Partial<T> => drafts.read().get(draft) ?? noEdits
  const edits = useSyncExternalStore(drafts.watch, read)
  const write = (next: Partial<T>) =>
    drafts.write((latest) => {
      const others = [...latest].filter(([other]) => other !== draft)
      return new Map(Object.keys(next).length > 0 ? [...others, [draft, next]] : others)
    })
  return { edits, read, write }
}

/**
 * The fields of a page: what is stored, under what the person has changed. A late answer therefore fills only fields that
 * nobody has touched.
 */
export function useDraft<T extends object>(drafts: SettingsDrafts, draft: Draft<T>, stored: T) {
  const { edits, read, write } = useEdits(drafts, draft)
  const values: T = { ...stored, ...edits }
  return {
    values,
    hasChanges: Object.keys(edits).length > 0,
    /** `from` is given where the stored values are about to become others. */
    change: (next: Partial<T>, from = stored) => write(unlike({ ...read(), ...next }, from)),
    reset: () => write({}),
    /** What was typed while the save ran stays. */
    settle: (saved: Partial<T>) => write(unlike(read(), saved)),
  }
}

/** An entry that is typed but not added to its list yet. */
const typedDraft = defineDraft<Record<string, string>>()

export function useTyped(drafts: SettingsDrafts, field: string) {
  const { edits, read, write } = useEdits(drafts, typedDraft)
  return [edits[field] ?? '', (text: string) => write({ ...read(), [field]: text })] as const
}

export const unsavedSections = (drafts: SettingsDrafts): string[] => [...drafts.read().keys()].flatMap(({ section }) => section ?? [])

/** Renders anew only when another section joins or leaves the list. */
export function useUnsavedSections(drafts: SettingsDrafts): string[] {
  const names = useSyncExternalStore(drafts.watch, () => unsavedSections(drafts).join(' '))
  return names.split(' ')
}
