/*
 * Decides who may write to the user or send friend requests, and what is filtered out of the
 * messages that arrive. Nearly everything works on the permissions group, fetched once and passed
 * to the switch lists and the content filters; the switch for direct messages takes its state from
 * a hook of its own. Settings that are a map are read with the defaults beneath them and changed
 * one entry at a time. Two rows lead on to other settings pages by way of onNavigateSection.
 */
import { type AllUserSettings, defaultUserSettings } from '@/core/services/defaultUserSettings'
import { FormProblem } from '@/ui/FormProblem'
import { ChoiceRows } from '@/ui/settings-shell/ChoiceRows'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import { LearnMore } from '../dialog/LearnMore'
import { RelatedSettings } from '../dialog/RelatedSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { ContentFilters } from './ContentFilters'
import { useTranslation } from './texts'
import { useMessagesFromMembers } from './useMessagesFromMembers'

type Rows = SwitchSetting<AllUserSettings['permissions']>[]

/**
 * Both labels and hints are text keys, whichever language they are in, and get translated only at
 * render. Each key names one on-off value of the permissions group, so these rows need no handler
 * of their own.
 */
const ageRestricted: Rows = [
  {
    key: 'allowAgeRestrictedCommands',
    label: 'Allow access to age-restricted commands from apps in DMs',
    hint: 'Allows people 18+ to access commands marked as age-restricted in DMs. Applies to all apps.',
  },
  {
    key: 'allowAgeRestrictedIos',
    label: 'Izinkan colony berbatas usia di iOS',
    hint: 'Buka colony berbatas usia (18+) di perangkat iOS setelah bergabung lewat desktop.',
  },
]
/**
 * Carries isKept on the row itself, because the group around this list is not marked. The
 * age-restricted switches get the mark from their group, and the games switch from its section.
 */
const personalized: Rows = [
  {
    key: 'showPersonalizedFriendRequests',
    label: 'Show personalized messages',
    isKept: true,
  },
]
const games: Rows = [
  {
    key: 'allowGameDmsAndInvites',
    label: 'Allow friends from games to send direct messages and invites',
    hint: "Let friends from connected games send DMs and invite me to play games, even when the game we play isn't open.",
  },
]
/**
 * The order matters: the hint of the first row speaks of the two switches below it, so 'everyone'
 * has to stay on top and a fourth source would make that text wrong. The middle row has no hint,
 * which is why the markup tests for one with 'in' before translating it; for that row the hint is
 * false and not a text.
 */
const requestSources = [
  { source: 'everyone', label: 'Everyone', hint: 'Selama ini menyala, dua sakelar di bawah tidak menahan siapa pun.' },
  { source: 'friendsOfFriends', label: 'Friend of friends' },
  {
    source: 'serverMembers',
    label: 'Anggota colony',
    hint: 'Hanya selama Anda mengizinkan pesan langsung.',
  },
] as const

export default function MessagingPermissionsPage({ onNavigateSection }: PageProps) {
  const { t } = useTranslation()
  const permissions = useSettingsGroup('permissions')
  // Problems and deliveries are asked for by setting key. For friend requests the delivery is also
  // asked for by source, so each switch can show its own, whereas a problem is known only for the
  // map as a whole and stands once beneath the three rows.
  const { values, change, changeIn, problemOf, deliveryOf } = permissions
  // Spread into the Direct Messages row after its label and hint, so it has to bring the checked
  // state and the handler. Whatever it holds under label or hint would win over the texts written
  // there.
  const messagesFromMembers = useMessagesFromMembers()
  // Used for display only. If the stored map holds just everyone as false, the other two switches
  // show their defaults. Turning off serverMembers then sends that one entry through changeIn and
  // not this merged map, so defaults are not written down as if the user had chosen them.
  const allowed = { ...defaultUserSettings.permissions.allowFriendRequestsFrom, ...values.allowFriendRequestsFrom }

  // The choice rows are given no problem, unlike the switch for message requests, so a FormProblem
  // stands beneath each of the two lists. Take care with their values, which read alike but work
  // in opposite ways: 'none' for the spam filter lets all messages through, while 'none' for games
  // shows no direct messages. Likewise 'all' filters the most in the first list and shows the most
  // in the second.
  return (
    <div className="max-w-3xl">
      <SettingsSection id="permissions-content-filters" title={t('Content Filters')}>
        <SettingsGroup
          title={t('Sensitive content filters')}
          hint={
            <>
              {t("Choose how you want to see image-based media detected by Quorvane's sensitive content filters.")}{' '}
              <LearnMore>
                {t('Filter mendeteksi media berorientasi dewasa atau kekerasan dan dapat memburamkan atau memblokirnya.')}
              </LearnMore>
            </>
          }
          isKept="loudly"
        >
          <ContentFilters permissions={permissions} />
        </SettingsGroup>
        <SettingsGroup isKept>
          <SwitchRows settings={permissions} rows={ageRestricted} />
        </SettingsGroup>
        <RelatedSettings>
          <LeadRow
            label={t('Appearance')}
            hint={t('Show/hide media in chat, spoiler content')}
            onClick={() => onNavigateSection('appearance')}
          />
        </RelatedSettings>
      </SettingsSection>

      <SettingsSection id="permissions-spam-filters" title={t('Spam Filters')}>
        <SettingsGroup
          title={t('Automatically filter suspected spam messages')}
          hint={t('Quorvane can filter out some messages that contain spam. These messages go to your Spam inbox.')}
          isKept="loudly"
        >
          <ChoiceRows
            label={t('Automatically filter suspected spam messages')}
            options={[
              { value: 'all', title: t('Filter all spam') },
              { value: 'non-friends', title: t('Filter messages from non-friends (Recommended)') },
              { value: 'none', title: t("Don't filter spam") },
            ]}
            value={values.spamFilterOption}
            onChange={(spamFilterOption) => change({ spamFilterOption })}
          />
          <FormProblem isPlain text={problemOf('spamFilterOption')} />
        </SettingsGroup>
      </SettingsSection>

      <SettingsSection
        id="permissions-direct-messages"
        title={t('Direct Message (DM) Permissions')}
        hint={<LearnMore label={t('Semua colony')}>{t('Pengaturan ini berlaku secara global untuk seluruh colony Anda.')}</LearnMore>}
      >
        <SwitchRow label={t('Direct Messages')} hint={t('Juga dari orang yang bukan teman Anda.')} {...messagesFromMembers} />
        <SwitchRow
          label={t('Message requests')}
          hint={t('Pesan pertama dari orang yang bukan teman Anda juga muncul di Permintaan Pesan.')}
          checked={values.enableMessageRequests}
          onChange={(enableMessageRequests) => change({ enableMessageRequests })}
          problem={problemOf('enableMessageRequests')}
          delivery={deliveryOf('enableMessageRequests')}
        />
      </SettingsSection>

      <SettingsSection
        id="permissions-friend-requests"
        title={t('Friend Request Permissions')}
        hint={t('Control who can send you friend requests and how they appear.')}
      >
        <SettingsGroup title={t('Allow Friend Requests from...')}>
          {requestSources.map(({ source, label, ...row }) => (
            <SwitchRow
              key={source}
              label={t(label)}
              hint={'hint' in row && t(row.hint)}
              checked={allowed[source]}
              onChange={(isAllowed) => changeIn('allowFriendRequestsFrom', { [source]: isAllowed })}
              delivery={deliveryOf('allowFriendRequestsFrom', source)}
            />
          ))}
          <FormProblem isPlain text={problemOf('allowFriendRequestsFrom')} />
        </SettingsGroup>
        <SettingsGroup>
          <SwitchRows settings={permissions} rows={personalized} />
        </SettingsGroup>
      </SettingsSection>

      <SettingsSection id="permissions-connected-games" title={t('Messaging in Connected Games')} isKept>
        <SwitchRows settings={permissions} rows={games} />
        <SettingsGroup title={t('Show Direct Messages in games')} hint={t('Read and respond to DMs directly from game chats.')}>
          <ChoiceRows
            label={t('Show Direct Messages in games')}
            options={[
              { value: 'all', title: t('Show all DMs') },
              { value: 'game-players', title: t('Show only DMs from people who also play the game') },
              { value: 'none', title: t("Don't show any DMs") },
            ]}
            value={values.gameDmsVisibility}
            onChange={(gameDmsVisibility) => change({ gameDmsVisibility })}
          />
          <FormProblem isPlain text={problemOf('gameDmsVisibility')} />
        </SettingsGroup>
        <RelatedSettings>
          <LeadRow
            label={t('Authorized Apps')}
            hint={t('Manage your games in Authorized Apps')}
            onClick={() => onNavigateSection('connected-authorized-apps')}
          />
        </RelatedSettings>
      </SettingsSection>
    </div>
  )
}
