import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { defaultKeybinds } from './defaultKeybinds'
import { useTranslation } from './texts'

/** For reading only. */
export function DefaultKeybinds() {
  const { t } = useTranslation()
  return (
    <>
      <dl>
        <KeybindFact action={t('Show Keyboard Shortcuts List')} keys="CTRL /" />
      </dl>
      {defaultKeybinds.map(({ title, note, rows }) => (
        <SettingsGroup key={title} title={t(title)} hint={note && t(note)}>
          <dl>
            {rows.map(([action, keys]) => (
              <KeybindFact key={action} action={t(action)} keys={keys} />
            ))}
          </dl>
        </SettingsGroup>
      ))}
    </>
  )
}

const KeybindFact = ({ action, keys }: { action: string; keys: string }) => (
  <div className="flex items-center justify-between gap-6 py-1.5 text-sm">
    <dt className="min-w-0">{action}</dt>
    <dd className="shrink-0 rounded-md border border-line bg-muted px-2 py-0.5 font-mono text-xs whitespace-pre">{keys}</dd>
  </div>
)
