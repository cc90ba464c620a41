/*
 * Shows one group of safety rules as switches in a dialog and hands each edit straight to the
 * settings it was given, so it holds no rule values itself. For the autoMod group it adds a list
 * of blocked phrases, which grows through a text field and shrinks through the chips. Saving and
 * closing are only passed on to the parent.
 */
import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { EntryChip } from '@/ui/settings-shell/EntryChip'
import { EntryField } from '@/ui/settings-shell/EntryField'
import { KeptOnly } from '@/ui/settings-shell/KeptOnly'
import { type Settings, SwitchRows } from '@/ui/settings-shell/SwitchRows'
import type { SettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import { defineEntry } from '@/ui/settings-shell/settingsDrafts'
import { useLastShown } from '@/ui/useLastShown'
import { useTranslation } from '../texts'
import { isKept, type SafetyFields, type SafetyGroup } from './safetyFields'

/**
 * Made once at module level, so each render hands the entry field the same definition.
 */
const phraseEntry = defineEntry('safety-setup')

type SafetySettingsEditorProps = {
  /**
   * Null means closed. The dialog's content follows the last group shown instead, so it keeps its
   * text while it closes.
   */
  group: SafetyGroup | null
  settings: Settings<SafetyFields>
  drafts: SettingsDrafts
  isSaving: boolean
  problem: string
  onSave(): void
  onClose(): void
}

/** The rules of one group. What is changed and not saved stays changed when the dialog closes. */
export function SafetySettingsEditor({ group, settings, drafts, isSaving, problem, onSave, onClose }: SafetySettingsEditorProps) {
  const { t } = useTranslation()
  const shown = useLastShown(group)
  // Null until a first group has been opened. The hooks stand above this return because they have
  // to run in every render.
  if (!shown) return null
  const { customBlocklist: phrases } = settings.values
  // The notice gets labels only if some rules of the group are kept and some are not. autoMod has
  // four rows of which two are kept, so those two are named; raidProtection has three of three, so
  // undefined is passed.
  const kept = shown.rows.filter(isKept)
  // Answers with the problem to show, or undefined once the phrase is in the list.
  const add = (entry: string) => {
    // Lowercased before the comparison, so "Promo" is turned down when "promo" is listed. The
    // chips depend on phrases being distinct: the phrase is the React key, and removal filters by
    // its value.
    const phrase = entry.toLowerCase()
    if (phrases.includes(phrase)) return t('Kata ini sudah ada di daftar')
    settings.change({ customBlocklist: [...phrases, phrase] })
    return undefined
  }
  return (
    <DialogShell
      open={group !== null}
      onOpenChange={(isOpen) => isOpen || onClose()}
      title={t(shown.title)}
      description={t(shown.hint)}
      className="sm:max-w-lg"
      footer={
        <>
          <Button type="button" variant="secondary" onClick={onClose}>
            {t('Batal')}
          </Button>
          <Button type="button" loading={isSaving} onClick={onSave}>
            {t(isSaving ? 'Menyimpan...' : 'Simpan')}
          </Button>
        </>
      }
    >
      <p className="mb-1 text-sm text-pretty">
        <KeptOnly rules={shown.rows.length > kept.length ? kept.map(({ label }) => label) : undefined} />
      </p>
      <SwitchRows settings={settings} rows={shown.rows} />
      {shown.id === 'autoMod' && (
        <section className="mt-4 border-t border-line pt-4">
          <h3 className="text-sm font-semibold">{t('Custom Keyword Blocklist')}</h3>
          <EntryField
            drafts={drafts}
            entry={phraseEntry}
            label={t('Custom Keyword Blocklist')}
            placeholder={t('Tambahkan kata yang ingin diblokir...')}
            maxLength={100}
            addLabel={t('Tambah')}
            onAdd={add}
          />
          <ul className="mt-3 flex flex-wrap gap-1.5">
            {phrases.map((phrase) => (
              <EntryChip
                key={phrase}
                removeLabel={t('Hapus')}
                onRemove={() => settings.change({ customBlocklist: phrases.filter((one) => one !== phrase) })}
              >
                {phrase}
              </EntryChip>
            ))}
          </ul>
        </section>
      )}
      <FormProblem text={problem} />
    </DialogShell>
  )
}
