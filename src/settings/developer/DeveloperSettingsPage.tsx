/*
 * Lets the person switch developer mode and application test mode, and store the ID of the
 * application under test. Stored values come from the 'developer' settings group; the text being
 * typed is kept apart from them in `typedId`. That draft lives in the page and not in
 * TestedApplication, because the field is gone while test mode is off and both switches need to
 * reach the draft. It ends in one of two ways: a switch takes it along, or the form stores it.
 */
import { type FormEvent, useState } from 'react'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import { TextField } from '@/ui/TextField'
import { useTranslation } from './texts'

export default function DeveloperSettingsPage() {
  const { t } = useTranslation()
  const { values, change, problemOf } = useSettingsGroup('developer')
  // Undefined means nothing is being typed, while an empty string is a field that was emptied.
  const [typedId, setTypedId] = useState<string>()
  /** Takes along the id that stands in the field: switching the mode off takes the field away. */
  const turn = (changes: Partial<typeof values>) => {
    // Both go out in one change. With ' 123 ' typed, switching test mode off passes on
    // `applicationTestMode: false` and `applicationTestId: '123'`.
    change(typedId === undefined ? changes : { ...changes, applicationTestId: typedId.trim() })
    setTypedId(undefined)
  }
  return (
    <div className="max-w-3xl">
      <SettingsSection title={t('Developer')} isKept>
        <SwitchRow
          label={t('Developer Mode')}
          hint={t('Developer Mode exposes context menu items helpful for people writing apps.')}
          checked={values.developerMode}
          onChange={(developerMode) => turn({ developerMode })}
          problem={problemOf('developerMode')}
        />
        <SwitchRow
          label={t('Application Test Mode')}
          hint={t('Enter your Quorvane application ID to enable test mode for that application.')}
          checked={values.applicationTestMode}
          onChange={(applicationTestMode) => turn({ applicationTestMode })}
          problem={problemOf('applicationTestMode')}
        />
        {values.applicationTestMode && (
          <TestedApplication
            id={values.applicationTestId}
            typed={typedId}
            onType={setTypedId}
            problem={problemOf('applicationTestId')}
            onSave={(applicationTestId) => change({ applicationTestId })}
          />
        )}
      </SettingsSection>
    </div>
  )
}

type TestedApplicationProps = {
  id: string
  /** Missing while nothing was typed since the id was last stored. */
  typed: string | undefined
  onType(text: string | undefined): void
  problem: string
  onSave(id: string): void
}

function TestedApplication({ id, typed, onType, problem, onSave }: TestedApplicationProps) {
  const { t } = useTranslation()
  const [isMissing, setIsMissing] = useState(false)
  const activate = (event: FormEvent) => {
    // Keeps the browser from submitting the form itself, which would load the page anew.
    event.preventDefault()
    // `??` keeps an emptied field empty; with `||` the stored ID would jump back in while the
    // person clears it.
    const wanted = (typed ?? id).trim()
    // Set on every attempt, so a good ID also takes the earlier message away.
    setIsMissing(wanted === '')
    if (!wanted) return
    onSave(wanted)
    // Ends the draft: the field goes back to showing the stored ID, and the saved note may appear,
    // which it can't while something is typed.
    onType(undefined)
  }
  return (
    <form className="mt-2 max-w-md space-y-2 rounded-xl border border-line p-4" onSubmit={activate}>
      <div className="flex items-end gap-2 [&>div]:flex-1">
        <TextField
          label={t('Application ID')}
          value={typed ?? id}
          maxLength={100}
          placeholder={t('e.g. 123456789012345678')}
          className="font-mono"
          onChange={(event) => onType(event.target.value)}
        />
        <Button type="submit">{t('Activate')}</Button>
      </div>
      <FormProblem isPlain text={isMissing ? t('Masukkan Application ID terlebih dahulu') : problem} />
      {id && typed === undefined && !problem && <SavedNote>{t('Mode uji disimpan untuk {{id}}', { id })}</SavedNote>}
    </form>
  )
}
