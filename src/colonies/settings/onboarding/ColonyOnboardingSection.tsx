/*
 * Lets an admin set up the greeting of a colony, with samples on the page, an editor and a preview
 * in dialogs. All three show the same draft values, so a change in one is seen in the others
 * before it is saved; the badge in the header alone reads the stored colony. Saving goes from
 * typed entries, through the colony update, to the onboarding request, and then settles the draft.
 */
import { Eye, SlidersHorizontal } from 'lucide-react'
import { useState } from 'react'
import type { Onboarding } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { coloniesApi } from '@/core/services/coloniesApi'
import { toast } from '@/core/toast'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { useRequest } from '@/ui/forms/useRequest'
import { addTypedEntries, defineDraft, useDraft } from '@/ui/settings-shell/settingsDrafts'
import { ColonyOnboardingDialog } from '../../onboarding/ColonyOnboardingDialog'
import { editedOnboarding, toggled } from '../../onboarding/onboardingFields'
import type { SectionProps } from '../SectionProps'
import { useTranslation } from '../texts'
import { OnboardingEditor } from './OnboardingEditor'
import { OnboardingSamples } from './OnboardingSamples'
import { SignpostPicture } from './SignpostPicture'

/**
 * Defined once outside the component, so every render hands useDraft the same definition.
 */
const onboardingDraft = defineDraft<Onboarding>('onboarding')

/** How a colony greets its newcomers, with everything that is set shown as they will see it. */
export function ColonyOnboardingSection({ activeColony: colony, channels, drafts, onUpdateColony }: SectionProps) {
  const { t } = useTranslation()
  // The stored onboarding, made editable, is the base, and `values` is what the page shows.
  // `change` takes just the fields that differ, as when a tick sends `defaultChannelIds` alone.
  const { values, change, over, settle } = useDraft(drafts, onboardingDraft, editedOnboarding(colony, channels, t))
  // One state for both dialogs, so the editor and the preview can't be open together.
  const [open, setOpen] = useState<'editor' | 'preview' | null>(null)
  const saving = useRequest({ isOpen: open === 'editor' })
  // Touches nothing but `open`. What was edited stays in the draft, and the samples go on showing
  // it.
  const close = () => setOpen(null)

  const store = async () => {
    // The draft is laid over `latest`, the colony as the update finds it, and not over the one
    // from this render, which may have aged by then.
    const changed = await onUpdateColony(colony.id, (latest) => ({ onboarding: over(editedOnboarding(latest, channels, t)) }))
    // A refusal is returned as it is, and the second request isn't sent. Otherwise the onboarding
    // from the changed colony is sent on, with the values on screen as the fallback if it has
    // none.
    return isRefused(changed) ? changed : coloniesApi.updateColonyOnboarding(colony.id, changed.onboarding ?? values)
  }
  const save = async () => {
    // Comes first, so that text still standing in the add fields is dealt with before anything is
    // sent. A false answer ends the save without a request.
    if (!addTypedEntries(drafts)) return
    // On failure the draft isn't settled and the editor isn't closed, so the admin keeps the edits
    // and sees the problem there.
    if (!(await saving.ask(store, t('Gagal menyimpan Onboarding')))) return
    toast.success(t(values.enabled ? 'Alur Onboarding colony berhasil diaktifkan & disimpan! 🎉' : 'Onboarding colony dinonaktifkan.'))
    settle()
    // The editor may have been closed while the request ran. As `open` is shared, closing
    // regardless would also shut a preview opened in the meantime.
    if (saving.isStillOpen()) close()
  }

  return (
    <div className="max-w-4xl">
      <header className="flex flex-col items-center gap-x-10 gap-y-2 rounded-xl bg-tint px-5 pt-6 sm:flex-row sm:justify-between sm:px-8">
        <div className="max-w-md pb-2 max-sm:text-center sm:pb-8">
          <Badge variant={colony.onboarding?.enabled ? 'success' : 'secondary'}>
            {t(colony.onboarding?.enabled ? 'Onboarding Aktif' : 'Onboarding Belum Aktif')}
          </Badge>
          <h3 className="mt-3 text-lg font-bold text-balance">{t('Welcome your new members with Onboarding!')}</h3>
          <p className="mt-1 text-sm text-pretty text-soft">
            {t('Customize channels for your new members. Give them the perfect starting experience with rules and tailored questions.')}
          </p>
          <div className="mt-4 flex flex-wrap gap-2 max-sm:justify-center pointer-coarse:[&>button]:h-11">
            <Button type="button" onClick={() => setOpen('editor')}>
              <SlidersHorizontal aria-hidden />
              {t('Atur Konfigurasi')}
            </Button>
            <Button type="button" variant="secondary" onClick={() => setOpen('preview')}>
              <Eye aria-hidden />
              {t('Lihat Pratinjau')}
            </Button>
          </div>
        </div>
        <SignpostPicture className="w-52 shrink-0 sm:w-60 sm:self-end" />
      </header>
      <OnboardingSamples
        colony={colony}
        onboarding={values}
        channels={channels}
        onToggleChannel={(id) => change({ defaultChannelIds: toggled(values.defaultChannelIds, id) })}
      />
      <OnboardingEditor
        isOpen={open === 'editor'}
        onClose={close}
        onboarding={values}
        onChange={change}
        channels={channels}
        drafts={drafts}
        problem={saving.problem}
        isSaving={saving.isRunning}
        onSave={save}
      />
      <ColonyOnboardingDialog
        isOpen={open === 'preview'}
        onClose={close}
        activeColony={{ ...colony, onboarding: values }}
        channels={channels}
        previewMode
      />
    </div>
  )
}
