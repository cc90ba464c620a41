/*
 * Shows one switch for each notification sound, with a preview beside it, and a last switch that
 * silences them all. The silencing switch has its own key and overrules the others only in what is
 * displayed, so their stored values are not touched. Previews work apart from the settings and can
 * be played even while everything is silenced.
 */
import { useState } from 'react'
import { type NotificationSound, playNotificationSound } from '@/core/playNotificationSound'
import { Button } from '@/ui/Button'
import { KeptOnly } from '@/ui/settings-shell/KeptOnly'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { useTranslation } from './texts'

/**
 * Two rows share the message sound, so their previews sound alike; their settings are still
 * separate.
 */
const sounds = [
  { key: 'soundNewMessage', label: 'New Message', sound: 'message' },
  { key: 'soundCurrentChannel', label: "New Message in the channel I'm currently reading", sound: 'message' },
  { key: 'soundIncomingRing', label: 'Incoming Ring', sound: 'ring' },
] as const

type Notifications = { notifications: SettingsOf<'notifications'> }

/** While all sounds are off, the single ones keep their own state for later. */
export function NotificationSounds({ notifications: { values, change, problemOf } }: Notifications) {
  const { t } = useTranslation()
  // With soundNewMessage true and this true, the row shows off and cannot be changed; once this is
  // false again, it shows on without a new choice.
  const isSilent = values.disableAllSounds
  return (
    <>
      {sounds.map(({ key, label, sound }) => (
        <SwitchRow
          key={key}
          label={t(label)}
          hint={
            <>
              {sound === 'ring' && <KeptOnly isQuiet />} <SoundPreview sound={sound} />
            </>
          }
          checked={!isSilent && values[key]}
          disabled={isSilent}
          onChange={(isOn) => change({ [key]: isOn })}
          problem={problemOf(key)}
        />
      ))}
      <SwitchRow
        label={t('Disable All Notification Sounds')}
        hint={t(
          'Disables all notification sounds, including voice & video sound effects. Your individual sound preferences will be saved and restored when you turn this off again.',
        )}
        checked={isSilent}
        onChange={(disableAllSounds) => change({ disableAllSounds })}
        problem={problemOf('disableAllSounds')}
      />
    </>
  )
}

function SoundPreview({ sound }: { sound: NotificationSound }) {
  const { t } = useTranslation()
  // Known only after a click, when the player reports that it could not play. The text then
  // replaces the button, for this row alone.
  const [isMute, setIsMute] = useState(false)
  if (isMute) return t('Peramban ini tidak dapat memutar suara.')
  return (
    <Button variant="link" size="xs" className="px-0" onClick={() => setIsMute(!playNotificationSound(sound))}>
      {t('Preview Sound')}
    </Button>
  )
}
