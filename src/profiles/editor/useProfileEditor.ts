import { useState } from 'react'
import { profileApi } from '@/core/services/profileApi'
import { useLoad } from '@/core/useLoad'
import { useRequest } from '@/ui/forms/useRequest'
import { useUnsaved } from '@/ui/useUnsaved'
import type { ProfileWidgets } from '../widgets/profileWidgets'
import { fieldsOf, type ProfileFields, widgetsToStore } from './profileFields'
import { useTranslation } from './texts'

/**
 * The profile as it is being edited. It is read once, at the opening: whatever arrives later overwrites nothing that is
 * being typed, and before it has come there is nothing to change or to save.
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

  useLoad(`attempt ${attempt}`, async (isCurrent) => {
    const profile = await profileApi.loadProfile()
    if (!isCurrent()) return
    if (!profile) return setFailedAttempt(attempt)
    const loaded = fieldsOf(profile)
    setStored(loaded)
    setFields(loaded)
  })

  const names = Object.keys(fields ?? {}) as (keyof ProfileFields)[]
  const hasChanges = names.some((name) => fields?.[name] !== stored?.[name])

  const change = (part: Partial<ProfileFields>) => setFields((latest) => latest && { ...latest, ...part })

  /** What is stored without the button. */
  const takeStored = (part: Partial<ProfileFields>) => {
    setStored((latest) => latest && { ...latest, ...part })
    change(part)
  }

  const save = async () => {
    if (!fields) return
    setIsSaved(false)
    const { widgets, ...worn } = fields
    const changes = { ...worn, widgets: widgetsToStore(fields) }
    if (!(await saving.ask(() => profileApi.updateProfile(changes), t('Gagal menyimpan profil')))) return
    setStored((latest) => latest && { ...latest, ...worn })
    setIsSaved(true)
    storingWidgets.setProblem('')
  }

  const persistWidgets = (widgets: ProfileWidgets) => {
    if (!fields) return
    takeStored({ widgets })
    const changed = widgetsToStore({ ...fields, widgets })
    void storingWidgets.ask(() => profileApi.updateProfile({ widgets: changed }), t('Gagal menyimpan profil'))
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
