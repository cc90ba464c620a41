/*
 * Shows the less used notification settings behind an expander: the push delay, reading messages
 * aloud and the /tts command. It keeps no state of its own but works on the settings group handed
 * in by the page, reading from its values and reporting through its change.
 */
import { SelectRow } from '@/ui/settings-shell/SelectRow'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { Expander } from '../dialog/Expander'
import { useTranslation } from './texts'

type Notifications = { notifications: SettingsOf<'notifications'> }

/**
 * Each row sends a change with its own key alone: picking 5 minutes calls change with pushTimeout
 * '5m' and leaves the other two out. A problem is asked for by that same key, so it shows up at
 * the row it concerns. The option values are what gets stored, while the labels are only shown;
 * renaming a value would part it from choices already made.
 */
export function AdvancedNotifications({ notifications: { values, change, problemOf } }: Notifications) {
  const { t } = useTranslation()
  return (
    <Expander label={t('Show Advanced Notification Settings')} isKept>
      <SelectRow
        label={t('Push Notification Inactive Timeout')}
        hint={t('Quorvane delays push notifications to your mobile device when you are active on desktop.')}
        options={[
          { value: '1m', label: t('1 Minute') },
          { value: '2m', label: t('2 Minutes') },
          { value: '5m', label: t('5 Minutes') },
          { value: '10m', label: t('10 Minutes') },
          { value: 'never', label: t('Never') },
        ]}
        value={values.pushTimeout}
        onChange={(pushTimeout) => change({ pushTimeout })}
        problem={problemOf('pushTimeout')}
      />
      <SelectRow
        label={t('Text-to-Speech (TTS) Notifications')}
        hint={t('Choose when Quorvane should read out incoming messages using speech synthesis.')}
        options={[
          { value: 'never', label: t('Never') },
          { value: 'all-channels', label: t('For all channels') },
          { value: 'current-channel', label: t('For current selected channel') },
        ]}
        value={values.ttsNotifications}
        onChange={(ttsNotifications) => change({ ttsNotifications })}
        problem={problemOf('ttsNotifications')}
      />
      <SwitchRow
        label={t('Allow playback and usage of /tts command')}
        hint={t('Anggota colony dan teman dapat memutar suara dengan /tts.')}
        checked={values.allowTts}
        onChange={(allowTts) => change({ allowTts })}
        problem={problemOf('allowTts')}
      />
    </Expander>
  )
}
