/*
 * Lists the switches for streamer mode in three groups: turning it on, what it does while it is
 * on, and hiding the window from screen capture. The section just connects rows to the shared
 * settings group; it has no state and doesn't carry out any of these effects itself.
 */
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { useTranslation } from './texts'

type Rows = SwitchSetting<AllUserSettings['appearance']>[]

/**
 * Label and hint are keys of the text table and have to match it to the letter, including the
 * straight apostrophe in "can't".
 */
const streamerMode: Rows = [
  {
    key: 'streamerModeEnabled',
    label: 'Enable Streamer Mode',
    hint: "Streamer Mode hides your personal info so others watching your stream can't see it.",
  },
  { key: 'autoStreamerModeObs', label: 'Automatically enable Streamer Mode if OBS or XSplit are running' },
]
/**
 * These depend on the mode in their wording alone. Nothing here reads streamerModeEnabled, so they
 * can be set ahead of time while the mode is off.
 */
const whileStreaming: Rows = [
  { key: 'streamerHidePersonalInfo', label: 'Hide my personal information, such as email, connected accounts, and notes' },
  { key: 'streamerHideInviteLinks', label: 'Hide invite links to my Quorvane colonies' },
  { key: 'streamerDisableSounds', label: 'Disable all sound effects' },
  { key: 'streamerDisableNotifications', label: 'Disable notifications' },
]
/**
 * Kept apart from the list above because it stands outside the group titled "If Streamer Mode is
 * enabled...".
 */
const windowCapture: Rows = [
  {
    key: 'streamerHideWindowCapture',
    label: 'Hide Quorvane Window from Screen Capture',
    hint: 'Hides most Quorvane windows from most screen capture software.',
  },
]

export function StreamerModeSection({ appearance }: { appearance: SettingsOf<'appearance'> }) {
  const { t } = useTranslation()

  return (
    <SettingsSection id="appearance-streamer-mode" title={t('Streamer Mode')} isKept="loudly">
      <SwitchRows settings={appearance} rows={streamerMode} />
      <SettingsGroup title={t('If Streamer Mode is enabled...')}>
        <SwitchRows settings={appearance} rows={whileStreaming} />
      </SettingsGroup>
      <SwitchRows settings={appearance} rows={windowCapture} />
    </SettingsSection>
  )
}
