/*
 * Lays out the activity sharing settings in three sections: what is shared, in which colonies, and
 * who may join. The first and last are tables of switches drawn from one settings group, while the
 * colony list opens the same 'activitySharing' group by itself and needs no props. Links to
 * related settings go through onNavigateSection, which is given the id of another section.
 */
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { useSettingsGroup } from '@/ui/settings-shell/useSettingsGroup'
import { RelatedSettings } from '../dialog/RelatedSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { ColonyActivityPrivacyList } from './ColonyActivityPrivacyList'
import { useTranslation } from './texts'

/**
 * Ties the switch tables below to the fields of this settings group.
 */
type Sharing = AllUserSettings['activitySharing']

/**
 * The order here is the order handed to SwitchRows. The tables sit outside the component because
 * they depend on nothing from a render, so the texts are plain words here and are not yet passed
 * through t.
 */
const shared: SwitchSetting<Sharing>[] = [
  {
    key: 'activity',
    label: 'Share my activity',
    hint: 'Teman dan anggota colony melihat aktivitas Anda, selama Anda tidak memasang status.',
  },
  {
    key: 'online',
    label: 'Share when I come online',
    isKept: true,
  },
  {
    key: 'streams',
    label: 'Share when I start streaming',
    isKept: true,
  },
]
/**
 * A separate table because these switches belong to another section, although they are stored in
 * the same group as those above.
 */
const joining: SwitchSetting<Sharing>[] = [
  { key: 'friendsJoin', label: 'Allow friends to join my game', hint: 'Allows friends to join without sending a request.' },
  {
    key: 'callersJoin',
    label: 'Allow voice channel participants to join my game',
    hint: 'Siapa pun di channel suara yang sama dapat bergabung tanpa permintaan. Hanya berlaku di colony yang bukan komunitas.',
  },
]

export default function ActivityPrivacyPage({ onNavigateSection }: PageProps) {
  const { t } = useTranslation()
  // Both SwitchRows get this one object, so they read and change the same values.
  const sharing = useSettingsGroup('activitySharing')
  return (
    <div className="max-w-3xl">
      <SettingsSection id="activity-what-i-share" title={t('What Activity I Share')}>
        <SwitchRows settings={sharing} rows={shared} />
        <RelatedSettings>
          <LeadRow label={t('Registered App')} onClick={() => onNavigateSection('registered_games')} />
        </RelatedSettings>
      </SettingsSection>

      <SettingsSection
        id="activity-where-i-share"
        title={t('Where I Share Activity')}
        hint={t('Yang Anda bagikan selalu terlihat oleh teman.')}
      >
        <ColonyActivityPrivacyList />
        <RelatedSettings>
          <LeadRow
            label={t('Data & Privacy')}
            hint={t('Manage your data, personalization, and discovery options')}
            onClick={() => onNavigateSection('privacy')}
          />
        </RelatedSettings>
      </SettingsSection>

      <SettingsSection id="activity-joining" title={t('Activity Joining')} isKept>
        <SwitchRows settings={sharing} rows={joining} />
      </SettingsSection>
    </div>
  )
}
