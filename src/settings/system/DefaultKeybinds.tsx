/*
 * Lists the built-in shortcuts as pairs of action and keys. Two are written out here, and those
 * for calls come from defaultKeybindsBeside, which is given the person's own keybinds.
 */
import { defaultKeybindsBeside, type Keybind } from '@/calls/keybinds/defaultKeybinds'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { useTranslation } from './texts'

/** For reading only. */
export function DefaultKeybinds({ own }: { own: Keybind[] }) {
  const { t } = useTranslation()
  // Keybinds are reformatted for display: 'Ctrl + Shift + M' becomes 'CTRL SHIFT M'. Matching the
  // plus sign with its spaces preserves a plus that is itself the key, so 'Ctrl + +' becomes 'CTRL
  // +'.
  return (
    <>
      <dl>
        <KeybindFact action={t('Focus text area')} keys={t('ANY LETTER')} />
        <KeybindFact action={t('Open context menu')} keys="SHIFT F10" />
      </dl>
      <SettingsGroup title={t('Voice and Video')} hint={t('These shortcuts work during a call.')}>
        <dl>
          {defaultKeybindsBeside(own).map(({ action, keybind }) => (
            <KeybindFact key={action} action={t(action)} keys={keybind.replaceAll(' + ', ' ').toUpperCase()} />
          ))}
        </dl>
      </SettingsGroup>
    </>
  )
}

const KeybindFact = ({ action, keys }: { action: string; keys: string }) => (
  <div className="flex items-center justify-between gap-6 py-1.5 text-sm">
    <dt className="min-w-0">{action}</dt>
    <dd className="shrink-0 rounded-md border border-line bg-muted px-2 py-0.5 font-mono text-xs whitespace-pre">{keys}</dd>
  </div>
)
