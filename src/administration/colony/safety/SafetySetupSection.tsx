/*
 * Shows a card for each group of safety rules and opens the editor for one of them. Two sets of
 * values run side by side: the stored ones feed the cards and the AutoMod test, while the draft
 * feeds the editor, so an edit shows on a card only once it is stored. Saving first takes in typed
 * entries, then sends the request, and only after success settles the draft and closes the dialog.
 */
import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useLoad } from '@/core/useLoad'
import { Button } from '@/ui/Button'
import { useRequest } from '@/ui/forms/useRequest'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { addTypedEntries, defineDraft, useDraft } from '@/ui/settings-shell/settingsDrafts'
import { useTranslation } from '../texts'
import { useColonyEvent } from '../useColonyEvent'
import { AutoModTest } from './AutoModTest'
import { IncidentLog } from './IncidentLog'
import { SafetySettingsEditor } from './SafetySettingsEditor'
import { rulesOn, type SafetyFields, type SafetyGroup, safetyGroups, safetyOf, toSafetySettings } from './safetyFields'

/**
 * The draft lives in the drafts passed in as a prop under this definition, not in the state of the
 * section.
 */
const safetyDraft = defineDraft<SafetyFields>('safety-setup')

/** What protects the colony by itself, and what it has held back. */
export default function SafetySetupSection({ activeColony: colony, drafts }: SectionProps) {
  const { t } = useTranslation()
  // Flat and filled up with the defaults, so the code below can read a rule without checking that
  // the colony has set it.
  const stored = safetyOf(colony)
  const { values, change, over, settle } = useDraft(drafts, safetyDraft, stored)
  const [open, setOpen] = useState<SafetyGroup | null>(null)
  // One request state serves the dialogs of all groups, which is why opening a group has to clear
  // the problem first.
  const saving = useRequest({ isOpen: open !== null })

  // The answer is awaited but dropped: what is displayed comes from activeColony.
  useLoad(colony.id, async () => void (await coloniesApi.refreshColonySafety(colony.id)))
  // Events that name another colony are dropped in useColonyEvent before this handler runs.
  useColonyEvent(colony.id, 'COMMUNITY_SAFETY_UPDATED', ({ safetySettings }) => coloniesApi.keepColonySafety(colony.id, safetySettings))

  const edit = (group: SafetyGroup) => {
    saving.setProblem('') // it was another group's
    setOpen(group)
  }
  const save = async () => {
    // Has to come before the request, so that what is still typed in an entry field can get into
    // the draft. A false answer ends the save with nothing sent.
    if (!addTypedEntries(drafts)) return
    // The callback builds on the settings it is handed, not on those of this render. The draft is
    // laid over them in flat form and the result is nested again for storing.
    const request = () =>
      coloniesApi.updateColonySafety(colony.id, (safetySettings) => toSafetySettings(over(safetyOf({ ...colony, safetySettings }))))
    // A failed save leaves here, so the draft and the open dialog stay as they are and can be
    // saved again.
    if (!(await saving.ask(request, t('Gagal menyimpan pengaturan keamanan')))) return
    settle()
    // The dialog may have been closed during the wait, so this is asked before closing it.
    if (saving.isStillOpen()) setOpen(null)
  }

  return (
    <div className="@container max-w-3xl">
      <SettingsSection
        title={t('Safety Setup & AutoMod')}
        hint={t('Konfigurasikan perlindungan anti-raid, filter DM & spam, aturan sensor otomatis AutoMod, serta izin keamanan.')}
      >
        <ul className="mt-4 grid gap-2.5 @lg:grid-cols-2">
          {safetyGroups.map((group) => (
            <Card key={group.id} group={group} rules={rulesOn(group, stored)} onEdit={() => edit(group)} />
          ))}
        </ul>
        <p className="mt-3 text-sm text-pretty text-warn-text">
          {t('Sejauh ini layanan hanya menjalankan filter kata pada Aturan AutoMod. Aturan lainnya hanya disimpan.')}
        </p>
      </SettingsSection>
      <AutoModTest rules={stored} />
      <IncidentLog colonyId={colony.id} />
      <SafetySettingsEditor
        group={open}
        settings={{ values, change }}
        drafts={drafts}
        isSaving={saving.isRunning}
        problem={saving.problem}
        onSave={save}
        onClose={() => setOpen(null)}
      />
    </div>
  )
}

/**
 * The marks tell how many rules are on, not which: for [false, true, true] the count is 2, so the
 * first two of three marks are filled and the text says 2 of 3.
 */
function Card({ group, rules, onEdit }: { group: SafetyGroup; rules: boolean[]; onEdit(): void }) {
  const { t } = useTranslation()
  const count = rules.filter(Boolean).length
  return (
    <li className="flex items-center justify-between gap-4 rounded-xl border border-line bg-card py-3 pr-3 pl-4">
      <div className="min-w-0">
        <h4 className="text-sm font-semibold">{t(group.card)}</h4>
        <p className="mt-1 flex items-center gap-2 text-xs text-quiet tabular-nums">
          <span aria-hidden className="flex gap-1">
            {rules.map((_, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the marks are a number drawn out
              <span key={place} className={mergeClassNames('h-1 w-2.5 rounded-full', place < count ? 'bg-ok' : 'bg-edge')} />
            ))}
          </span>
          <span>{t('{{count}} of {{total}} enabled', { count, total: rules.length })}</span>
        </p>
      </div>
      <Button type="button" variant="secondary" size="sm" aria-label={`${t('Ubah')}: ${t(group.card)}`} onClick={onEdit}>
        {t('Ubah')}
      </Button>
    </li>
  )
}
