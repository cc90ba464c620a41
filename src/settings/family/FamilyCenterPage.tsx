/*
 * Shows the Family Center as three tabs under a notice that accounts can't be connected yet. The
 * chosen tab is state of the page, because the introduction's button has to switch to the family
 * tab from inside another one. settingsPages marks this page as a sub-page, so the list has no
 * item of its own for it, only a section under Account; the back button therefore leads to
 * account.
 */
import { useState } from 'react'
import { useStored } from '@/core/useStored'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import { BackButton } from '../dialog/BackButton'
import type { PageProps } from '../dialog/SettingsPage'
import { FamilyIntroduction } from './FamilyIntroduction'
import { FamilyLinks } from './FamilyLinks'
import { useTranslation } from './texts'

/**
 * Has to stay the default export: settingsPages loads the page through lazy, which renders the
 * default export of the module.
 */
export default function FamilyCenterPage({ onNavigateSection }: PageProps) {
  const { t } = useTranslation()
  // Holds the value of a TabsTrigger and its TabsContent. The type is plain string, so a misspelt
  // value compiles but selects no tab.
  const [tab, setTab] = useState('activity')
  return (
    <div className="max-w-3xl">
      <BackButton place={t('Family Center')} onBack={() => onNavigateSection('account')} />
      <p className="mt-3 max-w-prose text-sm text-pretty text-warn-text">
        {t('Akun keluarga belum dapat dihubungkan: aplikasi ponselnya belum ada, dan permintaan belum dapat diterima.')}
      </p>
      <Tabs value={tab} onValueChange={setTab} className="mt-3">
        <TabsList variant="outline" className="w-full border-b border-line">
          <TabsTrigger variant="outline" value="activity">
            {t('Aktivitas')}
          </TabsTrigger>
          <TabsTrigger variant="outline" value="family">
            {t('My Family')}
          </TabsTrigger>
          <TabsTrigger variant="outline" value="settings">
            {t('Pengaturan')}
          </TabsTrigger>
        </TabsList>
        <TabsContent value="activity">
          <FamilyIntroduction onStart={() => setTab('family')} />
        </TabsContent>
        <TabsContent value="family">
          <FamilyLinks />
        </TabsContent>
        <TabsContent value="settings">
          <FamilySettings />
        </TabsContent>
      </Tabs>
    </div>
  )
}

/** Both belong to this device. */
function FamilySettings() {
  const { t } = useTranslation()
  // Each switch shows and sets its stored value directly, without a save step. The key names the
  // stored entry, so a renamed key would no longer find the choice made before.
  const [hasTab, setHasTab] = useStored('quorvane_family_tab_enabled')
  const [getsEmails, setGetsEmails] = useStored('quorvane_family_emails_enabled')
  return (
    <SettingsSection title={t('General Settings')} isKept="loudly">
      <SwitchRow
        label={t('Enable Family Center tab')}
        hint={t(
          'This will show you the Family Center tab. Here you can pair with your family members to create a safe, yet privacy conscious environment for your family!',
        )}
        checked={hasTab}
        onChange={setHasTab}
      />
      <SwitchRow
        label={t('Receive Activity Summary emails')}
        hint={t("You will receive a weekly email summarizing your teen(s)' recent activity. We recommend keeping this setting on.")}
        checked={getsEmails}
        onChange={setGetsEmails}
      />
    </SettingsSection>
  )
}
