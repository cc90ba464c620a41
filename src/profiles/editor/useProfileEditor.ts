import { useState } from 'react'
import { isEqual } from '@/core/mergeAnswer'
import { changedIn, rebase } from '@/core/rebase'
import { profileApi, type UserProfile } from '@/core/services/profileApi'
import { useLoad } from '@/core/useLoad'
import { useReturns } from '@/core/useReturns'
import { useRequest } from '@/ui/forms/useRequest'
import { useUnsaved } from '@/ui/useUnsaved'
import type { ProfileWidgets } from '../widgets/profileWidgets'
import { fieldsOf, type ProfileFields, widgetsToStore } from './profileFields'
import { useTranslation } from './texts'

const toStore = (fields: ProfileFields): ProfileFields => ({ ...fields, widgets: widgetsToStore(fields) })

/** What the button saves, done to the profile as it is now: another device may have changed the rest, or be just saving it. */
const laidOver = (base: ProfileFields, mine: ProfileFields) => (latest: UserProfile) => {
  const now = fieldsOf(latest)
  return changedIn(toStore(now), toStore(rebase(base, mine, now)))
}

/**
 * The profile as it is being edited. Whatever arrives later stands in the fields that nobody has touched, and before it has
 * come there is nothing to change or to save.
 */
export function useProfileEditor() {
  const { t } = useTranslation()
  const [attempt, setAttempt] = useState(1)
  const [failedAttempt, setFailedAttempt] = useState(0)
  const [stored, setStored] = useState<ProfileFields | null>(null)
  const [fields, setFields] = useState<ProfileFields | null>(null)
  const [isSaved, setIsSaved] = useState(false)
  const saving = useRequest()
  const storingWidgets = useRequest({ sideBySide: true })

  const returns = useReturns()

  /** `base` is what the present fields were made of. */
  const take = (profile: UserProfile, base: ProfileFields | null) => {
    const now = fieldsOf(profile)
    setStored(now)
    setFields((mine) => (base && mine ? rebase(base, mine, now) : now))
  }

  useLoad(`attempt ${attempt} ${returns}`, async (isCurrent) => {
    const profile = await profileApi.loadProfile()
    if (!isCurrent()) return
    if (profile) take(profile, stored)
    else if (!stored) setFailedAttempt(attempt)
  })

  const names = Object.keys(fields ?? {}) as (keyof ProfileFields)[]
  const hasChanges = names.some((name) => !isEqual(fields?.[name], stored?.[name]))

  const change = (part: Partial<ProfileFields>) => setFields((latest) => latest && { ...latest, ...part })

  /** What is stored without the button. */
  const takeStored = (part: Partial<ProfileFields>) => {
    setStored((latest) => latest && { ...latest, ...part })
    change(part)
  }

  const save = async () => {
    if (!fields || !stored) return
    setIsSaved(false)
    const saved = await saving.ask(() => profileApi.updateProfile(laidOver(stored, fields)), t('Gagal menyimpan profil'))
    if (!saved) return
    take(saved, fields)
    setIsSaved(true)
    storingWidgets.setProblem('')
  }

  const persistWidgets = async (widgets: ProfileWidgets) => {
    if (!stored) return
    takeStored({ widgets })
    const made = { ...stored, widgets }
    const saved = await storingWidgets.ask(() => profileApi.updateProfile(laidOver(stored, made)), t('Gagal menyimpan profil'))
    if (saved) return take(saved, made)
    // Only here so far: the button saves it with the rest.
    setStored((latest) => latest && { ...latest, widgets: rebase(widgets, stored.widgets, latest.widgets) })
  }

  useUnsaved(hasChanges || storingWidgets.problem !== '')

  return {
    fields,
    change,
    takeStored,
    hasFailed: failedAttempt === attempt,
    retry: () => setAttempt(attempt + 1),
    save,
    isSaving: saving.isRunning,
    isSaved: isSaved && !hasChanges,
    problem: saving.problem,
    persistWidgets,
    widgetsProblem: storingWidgets.problem,
  }
}
