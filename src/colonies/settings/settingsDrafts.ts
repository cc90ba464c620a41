import { useSyncExternalStore } from 'react'
import { createLiveValue, type LiveValue, useLiveValue } from '@/core/liveValue'
import type { ColonyTag, EngagementSettings, Onboarding } from '@/core/records'
import type { CommunityFields } from './community/communityFields'
import type { ProfileFields } from './profile/profileFields'
import type { ColonySettingsSection } from './settingsSections'
import type { SsoFields } from './sso/ssoFields'
import type { TemplateFields } from './template/templateFields'

type Edits<T> = LiveValue<Partial<T>>

const noEdits = <T extends object>(): Edits<T> => createLiveValue<Partial<T>>({})

/**
 * What has been changed in each section and not saved yet. It lives as long as the dialog is open, so nothing is lost on the
 * way to another section and back.
 */
export const createSettingsDrafts = () => ({
  edits: {
    profile: noEdits<ProfileFields>(),
    /** One list, of which the profile shows the first five as traits. */
    tags: noEdits<{ tags: string[] }>(),
    'colony-tag': noEdits<ColonyTag>(),
    engagement: noEdits<EngagementSettings>(),
    'enterprise-sso': noEdits<SsoFields>(),
    'community-overview': noEdits<CommunityFields>(),
    onboarding: noEdits<Onboarding>(),
  },
  // These wait in their fields too, but hold nothing up: a template is published, not saved, and an entry that is
  // typed but not added to its list may stay out of it.
  template: noEdits<TemplateFields>(),
  typed: createLiveValue<Record<string, string>>({}),
})

export type SettingsDrafts = ReturnType<typeof createSettingsDrafts>

const isSame = (a: unknown, b: unknown): boolean => a === b || JSON.stringify(a) === JSON.stringify(b)

/** The edits that say something else than `values`. */
const unlike = <T extends object>(edits: Partial<T>, values: Partial<T>): Partial<T> =>
  Object.fromEntries(Object.entries(edits).filter(([key, value]) => !isSame(value, values[key as keyof T]))) as Partial<T>

/**
 * A section's fields: what is stored, under what the person has changed. A late answer therefore fills only fields that nobody
 * has touched.
 */
export function useDraft<T extends object>(edits: Edits<T>, stored: T) {
  const changed = useLiveValue(edits)
  const values: T = { ...stored, ...changed }
  return {
    values,
    hasChanges: Object.keys(changed).length > 0,
    /** `from` is given where the stored values are about to become others. */
    change: (next: Partial<T>, from = stored) => edits.write((latest) => unlike({ ...latest, ...next }, from)),
    reset: () => edits.write({}),
    /** What was typed while the save ran stays. */
    settle: (saved: Partial<T>) => edits.write((latest) => unlike(latest, saved)),
  }
}

export function useTyped({ typed }: SettingsDrafts, field: string) {
  const text = useLiveValue(typed)[field] ?? ''
  return [text, (next: string) => typed.write((latest) => ({ ...latest, [field]: next }))] as const
}

export function unsavedSections({ edits }: SettingsDrafts): ColonySettingsSection[] {
  const names = Object.keys(edits) as (keyof typeof edits)[]
  return names.filter((name) => Object.keys(edits[name].read()).length > 0).map((name) => (name === 'tags' ? 'profile' : name))
}

/** Renders anew only when another section joins or leaves the list. */
export function useUnsavedSections(drafts: SettingsDrafts): string[] {
  const names = useSyncExternalStore(
    (onChange) => {
      const stops = Object.values(drafts.edits).map(({ watch }) => watch(onChange))
      return () => stops.forEach((stop) => void stop())
    },
    () => unsavedSections(drafts).join(' '),
  )
  return names.split(' ')
}
