/*
 * Lays out the notification settings in five sections, from desktop alerts to the advanced
 * options. The page fetches the notifications group once and hands that one object to the switch
 * lists and to the sound and advanced parts, so they all read the same values and send through the
 * same change function. Plain switches are described as lists above the component; settings with
 * more than two states, and the button against marketing emails, are written out in the markup.
 */
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { Button } from '@/ui/Button'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SelectRow } from '@/ui/settings-shell/SelectRow'
import { SettingRow } from '@/ui/settings-shell/SettingRow'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import { RelatedSettings } from '../dialog/RelatedSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { AdvancedNotifications } from './AdvancedNotifications'
import { NotificationSounds } from './NotificationSounds'
import { useTranslation } from './texts'

/**
 * Labels and hints in these lists are text keys, some English and some Indonesian. They are handed
 * on as they stand, because t comes from a hook and exists only while a component renders.
 */
type Rows = SwitchSetting<AllUserSettings['notifications']>[]

const overview: Rows = [
  {
    key: 'enableDesktopNotifications',
    label: 'Enable Desktop Notifications',
    hint: 'Notifikasi per channel diatur dengan lonceng di atas obrolannya.',
  },
  {
    key: 'enableTaskbarFlashing',
    label: 'Enable Taskbar Flashing',
    hint: 'Flashes the app in your taskbar when you have new notifications.',
  },
]

/**
 * Reactions to messages are not in this list: they have three choices rather than on and off, so a
 * select row follows these switches in the same group.
 */
const occasions: Rows = [
  { key: 'notifyStreams', label: 'Orang yang saya kenal mulai streaming di colony kecil' },
  { key: 'notifyAnniversaries', label: 'A friend and I reach a friendship anniversary' },
  { key: 'notifyFriendsOnline', label: 'Friends come online' },
  { key: 'notifyFriendProfiles', label: 'Friends update their profile' },
]

const badges: Rows = [
  {
    key: 'enableUnreadBadges',
    label: 'Enable Unread Message Badge',
    hint: 'Shows a red badge on the app icon when you have unread messages.',
  },
]

/**
 * The first two kinds are about people and messages. The last three count as marketing and are
 * also named in the constant below and in getsMarketing, so a further marketing kind has to be
 * added in all three places.
 */
const emails: Rows = [
  {
    key: 'emailCommunication',
    label: 'Communication Emails',
    hint: 'Receive emails for missed calls, messages, and message digests.',
  },
  {
    key: 'emailSocial',
    label: 'Social Emails',
    hint: 'Terima email tentang permintaan pertemanan, saran teman, dan acara di colony Anda.',
  },
  {
    key: 'emailAnnouncements',
    label: 'Announcements and Update Emails',
    hint: 'Receive emails about product updates, our newest features, improvements and bug fixes.',
  },
  {
    key: 'emailTips',
    label: 'Tip Emails',
    hint: 'Receive emails with helpful advice on how to use Quorvane and information on lesser known features.',
  },
  {
    key: 'emailRecommendations',
    label: 'Recommendations Emails',
    hint: 'Terima email tentang colony dan acara yang disarankan.',
  },
]
/**
 * Handed to change as one update, so a single click turns off all three kinds and leaves
 * communication and social emails as they were.
 */
const noMarketing = { emailAnnouncements: false, emailTips: false, emailRecommendations: false }

export default function NotificationSettingsPage({ onNavigateSection }: PageProps) {
  const { t } = useTranslation()
  const notifications = useSettingsGroup('notifications')
  const { values, change, problemOf } = notifications
  // One marketing kind is enough to keep the button usable. With announcements off, tips on and
  // recommendations off this is true; after a click the three values are false, and the button is
  // disabled since there is nothing left to unsubscribe from.
  const getsMarketing = values.emailAnnouncements || values.emailTips || values.emailRecommendations

  return (
    <div className="max-w-3xl">
      <SettingsSection id="notifications-overview" title={t('Overview')} isKept>
        <SwitchRows settings={notifications} rows={overview} />
        <SettingsGroup title={t('Notify me when...')}>
          <SwitchRows settings={notifications} rows={occasions} />
          <SelectRow
            label={t('Someone reacts to my messages')}
            options={[
              { value: 'all', label: t('All Messages') },
              { value: 'my-messages', label: t('Only for Messages I Send') },
              { value: 'never', label: t('Never') },
            ]}
            value={values.notifyReactions}
            onChange={(notifyReactions) => change({ notifyReactions })}
            problem={problemOf('notifyReactions')}
          />
        </SettingsGroup>
      </SettingsSection>

      <SettingsSection id="notifications-sounds" title={t('Sounds')}>
        <NotificationSounds notifications={notifications} />
        <RelatedSettings>
          <LeadRow
            label={t('Voice & Video')}
            hint={t("Enable/disable sounds that play when you're in a call, like Mute, Unmute, Deafen, and more.")}
            onClick={() => onNavigateSection('voice')}
          />
        </RelatedSettings>
      </SettingsSection>

      <SettingsSection id="notifications-badges" title={t('Badges')} isKept>
        <SwitchRows settings={notifications} rows={badges} />
      </SettingsSection>

      <SettingsSection id="notifications-email" title={t('Email')} isKept>
        <SwitchRows settings={notifications} rows={emails} />
        <SettingRow label={t('Unsubscribe from all marketing emails')}>
          <Button variant="secondary" size="sm" disabled={!getsMarketing} onClick={() => change(noMarketing)}>
            {t('Unsubscribe')}
          </Button>
        </SettingRow>
      </SettingsSection>

      <SettingsSection id="notifications-advanced" title={t('Advanced')}>
        <AdvancedNotifications notifications={notifications} />
      </SettingsSection>
    </div>
  )
}
