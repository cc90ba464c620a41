/*
 * Renders the system settings: general switches, the person's own keybinds and the default ones.
 * The page reads the 'system' group once and hands the same object down, so a keybind changed in
 * the custom section also reaches the default section through values.customKeybinds.
 */
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import { CustomKeybinds } from './CustomKeybinds'
import { DefaultKeybinds } from './DefaultKeybinds'
import { useTranslation } from './texts'

type Rows = SwitchSetting<AllUserSettings['system']>[]

/**
 * Kept apart from the rows below because the switch for starting minimized stands between them.
 * That one is written out by hand, since whether it can be used depends on another setting.
 */
const start: Rows = [{ key: 'autoStartApp', label: 'Automatically open Quorvane when your computer starts up' }]
const running: Rows = [
  {
    key: 'minimizeToTray',
    label: 'Minimize Quorvane to System Tray',
    hint: 'Clicking X minimizes Quorvane instead of closing it completely.',
  },
  {
    key: 'enableHardwareAcceleration',
    label: 'Enable Hardware Acceleration',
    hint: "Uses your GPU to make Quorvane run more smoothly. Turn this off if you're experiencing visual glitches like frame drops in games or performance problems.",
  },
]

export default function SystemSettingsPage() {
  const { t } = useTranslation()
  const system = useSettingsGroup('system')
  const { values, change, problemOf } = system
  // Starting minimized can be chosen only while Quorvane opens with the computer. Turning
  // autoStartApp off disables the switch but doesn't touch startMinimized, so a choice of true is
  // still shown and applies again when autoStartApp returns.
  return (
    <div className="max-w-3xl">
      <SettingsSection id="system-general" title={t('General')} isKept>
        <SwitchRows settings={system} rows={start} />
        <SwitchRow
          label={t('Start Quorvane minimized')}
          hint={t('Start Quorvane in the background, out of your way.')}
          checked={values.startMinimized}
          disabled={!values.autoStartApp}
          onChange={(startMinimized) => change({ startMinimized })}
          problem={problemOf('startMinimized')}
        />
        <SwitchRows settings={system} rows={running} />
      </SettingsSection>

      <SettingsSection
        id="system-custom-keybinds"
        title={t('Custom Keybinds')}
        hint={t(
          'Keybinds are custom keyboard shortcuts that let you perform specific actions in Quorvane without needing to click through menus.',
        )}
      >
        <CustomKeybinds system={system} />
      </SettingsSection>

      <SettingsSection id="system-default-keybinds" title={t('Default Keybinds')}>
        <DefaultKeybinds own={values.customKeybinds} />
      </SettingsSection>
    </div>
  )
}
