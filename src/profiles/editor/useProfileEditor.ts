import { useState } from 'react'
import { isFailure } from '@/core/http'
import { profileApi } from '@/core/services/profileApi'
import { useLoad } from '@/core/useLoad'
import { useRequest } from '@/ui/forms/useRequest'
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
  const [fields, setFields] = useState<ProfileFields | null>(null)
  const [isSaved, setIsSaved] = useState(false)
  const saving = useRequest()
  const storingWidgets = useRequest({ sideBySide: true })

  useLoad(`attempt ${attempt}`, async (isCurrent) => {
    const profile = await profileApi.loadProfile()
    if (!isCurrent()) return
    if (profile) setFields(fieldsOf(profile))
    else setFailedAttempt(attempt)
  })

  const change = (part: Partial<ProfileFields>) => {
    setIsSaved(false)
    setFields((latest) => latest && { ...latest, ...part })
  }

  const save = async () => {
    if (!fields) return
    setIsSaved(false)
    const changes = { ...fields, widgets: widgetsToStore(fields) }
    const saved = await saving.ask(() => profileApi.updateProfile(changes, isFailure), t('Gagal menyimpan profil'))
    setIsSaved(saved !== null)
  }

  /** Shown and stored at once, without the button. */
  const persistWidgets = (widgets: ProfileWidgets) => {
    if (!fields) return
    change({ widgets })
    const stored = widgetsToStore({ ...fields, widgets })
    void storingWidgets.ask(() => profileApi.updateProfile({ widgets: stored }, isFailure), t('Gagal menyimpan profil'))
  }

  return {
    fields,
    change,
    hasFailed: failedAttempt === attempt,
    retry: () => setAttempt(attempt + 1),
    save,
    isSaving: saving.isRunning,
    isSaved,
    problem: saving.problem,
    persistWidgets,
    widgetsProblem: storingWidgets.problem,
  }
}
