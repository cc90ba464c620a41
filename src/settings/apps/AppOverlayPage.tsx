/*
 * Shows the overlay settings: general switches, widgets, a voice widget preview and notifications.
 * One settings group feeds the whole page, and the preview gets that group as a prop rather than
 * opening its own. Most switches are fields directly on the group and are drawn by SwitchRows from
 * tables; the widget switches sit one level deeper, so the page draws them itself.
 */
import type { KnownText } from '@/core/KnownText'
import { type AllUserSettings, defaultUserSettings } from '@/core/services/defaultUserSettings'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { SettingRow } from '@/ui/settings-shell/SettingRow'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import { useTranslation } from './texts'
import { VoiceWidgetPreview } from './VoiceWidgetPreview'

type Overlay = AllUserSettings['overlay']

/**
 * The two overlay kinds are separate fields, and nothing here makes one exclude the other.
 */
const overlays: SwitchSetting<Overlay>[] = [
  {
    key: 'isEnabled',
    label: 'Enable Overlay',
    hint: 'Lighter, faster, and more customizable. Requires Borderless display setting.',
  },
  { key: 'isLegacyEnabled', label: 'Enable Legacy Overlay', hint: 'Legacy Overlay available for all supported games.' },
]
/**
 * A table of its own, so that it is drawn as a second SwitchRows below the overlay kinds in the
 * same section.
 */
const regions: SwitchSetting<Overlay>[] = [
  {
    key: 'hasClickableRegions',
    label: 'Enable overlay clickable regions',
    hint: 'Allows areas of the overlay (ie notifications) to be clickable while the overlay is locked.',
  },
]
/**
 * The ids are keys of the nested `widgets` record, not of the group, so this cannot be a
 * SwitchSetting table. Typing them as keyof means a misspelled id fails to compile. A widget added
 * to the settings gets no switch until it is listed here too.
 */
const widgets: { id: keyof Overlay['widgets']; label: KnownText; hint: KnownText }[] = [
  { id: 'voice', label: 'Voice', hint: "Who's talking in your call" },
  { id: 'quick-actions', label: 'Quick Actions', hint: 'Mute, deafen and more' },
  { id: 'notifications', label: 'Notifications', hint: 'Messages, calls and invites' },
  { id: 'chat', label: 'Chat', hint: 'Chat without leaving your game' },
  { id: 'activity', label: 'Activity', hint: 'What friends are playing' },
  { id: 'video', label: 'Video', hint: 'Cameras in your call' },
  { id: 'streams', label: 'Streams', hint: 'Streams in your call' },
]
/**
 * These keys lie directly on the group and are apart from the 'notifications' widget above: that
 * one is values.widgets.notifications, while these are fields such as values.notifyMessages.
 */
const notifications: SwitchSetting<Overlay>[] = [
  { key: 'notifyMessages', label: 'Messages', hint: 'Show text messages from open channels and DMs.' },
  { key: 'notifyWelcome', label: 'Welcome Messages', hint: 'Memberi tahu saat seseorang bergabung dengan colony.' },
  { key: 'notifyGoLive', label: 'Go Live', hint: 'Notifies you when a friend starts streaming.' },
  {
    key: 'notifyGameActivity',
    label: 'Game Activity',
    hint: 'Shows friends who are currently playing, or have recently played the game you’re currently playing.',
  },
  {
    key: 'notifyNowPlaying',
    label: 'Teman Mulai Bermain',
    hint: 'Notifies you when a friend starts playing the game you are currently playing.',
  },
]

export default function AppOverlayPage() {
  const { t } = useTranslation()
  const overlay = useSettingsGroup('overlay')
  // Switching one widget passes only that entry: chat off becomes changeIn('widgets', { chat:
  // false }). Reset instead hands the whole default record to change, and leaves the other overlay
  // fields out of it. Problems are asked for by field, so the widgets share one message below
  // their rows.
  const { values, change, changeIn, problemOf } = overlay
  return (
    <div className="max-w-3xl">
      <SettingsSection id="overlay-overview" title={t('App Overlay')} isKept>
        <SwitchRows settings={overlay} rows={overlays} />
        <SwitchRows settings={overlay} rows={regions} />
      </SettingsSection>

      <SettingsSection id="overlay-widgets" title={t('Widgets')} isKept>
        {widgets.map(({ id, label, hint }) => (
          <SwitchRow
            key={id}
            label={t(label)}
            hint={t(hint)}
            checked={values.widgets[id]}
            onChange={(isOn) => changeIn('widgets', { [id]: isOn })}
          />
        ))}
        <FormProblem isPlain text={problemOf('widgets')} />
        <SettingRow label={t('Reset Default Layout')}>
          <Button variant="secondary" size="sm" onClick={() => change({ widgets: defaultUserSettings.overlay.widgets })}>
            {t('Reset')}
          </Button>
        </SettingRow>
      </SettingsSection>

      <VoiceWidgetPreview overlay={overlay} />

      <SettingsSection id="overlay-notifications" title={t('Notifications')} isKept>
        <SwitchRows settings={overlay} rows={notifications} />
      </SettingsSection>
    </div>
  )
}
