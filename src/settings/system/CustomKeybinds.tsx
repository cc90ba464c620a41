/*
 * Lets a person add, change, record and remove their own keybinds. The list lives in the system
 * settings given by the parent, and each edit builds a new list and saves it whole through change.
 * The only local state is the id of the row that is recording. An effect follows that id: it
 * starts the recorder when a row is chosen and stops it when the id changes, the row goes away or
 * the page closes.
 */
import { Info, Plus, Trash2, TriangleAlert } from 'lucide-react'
import { useEffect, useEffectEvent, useState } from 'react'
import { noKeybind } from '@/calls/keybinds/ownTalkKey'
import { areKeybindsResting } from '@/calls/keybinds/watchKeybinds'
import type { KnownText } from '@/core/KnownText'
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Switch } from '@/ui/Switch'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { translateIfKnown } from '@/ui/translation/translate'
import { recordKeybind } from './recordKeybind'
import { useTranslation } from './texts'

type CustomKeybind = AllUserSettings['system']['customKeybinds'][number]

/**
 * These strings are saved as the action of a keybind and also serve as the keys of their labels.
 * Renaming one would leave rows saved under the old name with a value that the select no longer
 * offers.
 */
const actions: KnownText[] = [
  'Push to Talk',
  'Push to Mute',
  'Toggle Mute',
  'Toggle Deafen',
  'Toggle Screen Share',
  'Toggle Camera',
  'Toggle Soundboard',
  'Navigate to Call',
]

export function CustomKeybinds({ system: { values, change, problemOf } }: { system: SettingsOf<'system'> }) {
  const { t } = useTranslation()
  const keybinds = values.customKeybinds
  // A single id, not a flag on each row, so at most one row can record. Starting a second row
  // replaces the first.
  const [chosenId, setRecordingId] = useState<string | null>(null)
  const recordingId = keybinds.some(({ id }) => id === chosenId) ? chosenId : null // a row may be removed while it records
  const save = (customKeybinds: CustomKeybind[]) => change({ customKeybinds })
  // Copies the matching row with the changes laid over it and leaves the others as they are. An
  // edit of { enabled: false } keeps the action and the combination. Ids have to be unique, since
  // each row with that id would be changed.
  const edit = (id: string, changes: Partial<CustomKeybind>) => save(keybinds.map((one) => (one.id === id ? { ...one, ...changes } : one)))
  // The id is built from the clock in milliseconds and stays with the row, as its React key and as
  // the target of later edits. A new row is enabled but has no combination until one is recorded.
  const add = () => save([...keybinds, { id: `kb-${Date.now()}`, action: 'Push to Talk', keybind: noKeybind, enabled: true }])

  // An effect event sees the keybinds of the latest render. With a plain closure, the effect would
  // hold the list from the moment recording began, and saving it would undo edits made in the
  // meantime.
  const onRecorded = useEffectEvent((id: string, keybind: string) => {
    setRecordingId(null)
    edit(id, { keybind })
  })
  // The flag is shared with the code that watches keybinds, so the cleanup has to set it back, or
  // it would remain set after the page is left.
  useEffect(() => {
    areKeybindsResting.write(true)
    return () => areKeybindsResting.write(false)
  }, [])
  // The recorder returns its own stop function, which React runs as the cleanup. Going from one
  // row to another therefore stops the first recording before the second begins. The cleanup also
  // runs after a successful recording, because onRecorded sets the id to null.
  useEffect(() => {
    if (recordingId) return recordKeybind((keybind) => onRecorded(recordingId, keybind))
  }, [recordingId])

  return (
    <div className="space-y-3 pt-1">
      <p className="flex gap-2.5 rounded-xl bg-tint px-3 py-2.5 text-sm">
        <Info aria-hidden className="mt-0.5 size-4 shrink-0 text-link" />
        {t('Keybinds are disabled while this page is visible.')}
      </p>
      <p className="flex gap-2.5 rounded-xl bg-warn-tint px-3 py-2.5 text-sm">
        <TriangleAlert aria-hidden className="mt-0.5 size-4 shrink-0 text-warn-text" />
        {t("Keybinds won't work while you are in another window.")}
      </p>

      <div className="@container">
        <div aria-hidden className="hidden grid-cols-[minmax(0,1fr)_minmax(0,1.4fr)_5.5rem] gap-3 pb-1 text-xs font-semibold @lg:grid">
          <span>{t('Keybind Action')}</span>
          <span>{t('Keybind')}</span>
        </div>
        <ul className="space-y-2 @max-lg:space-y-4">
          {keybinds.map((keybind) => (
            <KeybindRow
              key={keybind.id}
              keybind={keybind}
              isRecording={keybind.id === recordingId}
              onRecord={() => setRecordingId(keybind.id === recordingId ? null : keybind.id)}
              onChange={(changes) => edit(keybind.id, changes)}
              onRemove={keybinds.length > 1 ? () => save(keybinds.filter(({ id }) => id !== keybind.id)) : undefined}
            />
          ))}
        </ul>
      </div>
      <FormProblem isPlain text={problemOf('customKeybinds')} />
      <Button variant="secondary" size="sm" className="pointer-coarse:h-11" onClick={add}>
        <Plus aria-hidden />
        {t('Add a Keybind')}
      </Button>
    </div>
  )
}

type KeybindRowProps = {
  keybind: CustomKeybind
  isRecording: boolean
  onRecord(): void
  onChange(changes: Partial<CustomKeybind>): void
  /** One row always stays. */
  onRemove?(): void
}

/**
 * Holds no state of its own. The record button calls onRecord for starting and for stopping, and
 * the parent decides which is meant by comparing ids. Without onRemove, as when one row is left,
 * the delete button isn't drawn.
 */
function KeybindRow({ keybind: { action, keybind, enabled }, isRecording, onRecord, onChange, onRemove }: KeybindRowProps) {
  const { t } = useTranslation()
  return (
    <li className="grid grid-cols-[minmax(0,1fr)_5.5rem] items-center gap-x-3 gap-y-2 @lg:grid-cols-[minmax(0,1fr)_minmax(0,1.4fr)_5.5rem]">
      <FormSelect
        placeholder={t('Keybind Action')}
        options={actions.map((value) => ({ value, label: t(value) }))}
        value={action}
        onValueChange={(chosen) => onChange({ action: chosen })}
      />
      <div
        className={mergeClassNames(
          'flex h-10 min-w-0 items-center justify-between gap-2 rounded-lg border border-border bg-field pr-1 pl-3 @max-lg:col-span-full @max-lg:row-start-2',
          isRecording && 'border-link',
        )}
      >
        <span aria-live="polite" className={mergeClassNames('truncate text-sm', isRecording ? 'animate-pulse text-link' : 'font-mono')}>
          {isRecording ? t('Tekan kombinasi tombol...') : translateIfKnown(keybind, t)}
        </span>
        <Button variant={isRecording ? 'destructive' : 'secondary'} size="sm" onClick={onRecord}>
          {t(isRecording ? 'Stop' : 'Record Keybind')}
        </Button>
      </div>
      <div className="flex items-center justify-end gap-2">
        <Switch checked={enabled} aria-label={translateIfKnown(action, t)} onCheckedChange={(isOn) => onChange({ enabled: isOn })} />
        {onRemove && <IconButton icon={Trash2} label={t('Hapus')} onClick={onRemove} />}
      </div>
    </li>
  )
}
