/*
 * Puts together the account page and switches between it and two views that take its place, the
 * standing and the devices. `view` holds which one is shown; the sections get callbacks to change
 * it, and both views return through `goBack`.
 */
import { useState } from 'react'
import { readItem } from '@/core/storage'
import { useWhereabouts } from '@/core/whereabouts'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import type { PageProps } from '../dialog/SettingsPage'
import { AccountEnd } from './AccountEnd'
import { AccountInfo } from './AccountInfo'
import { AccountStandingView } from './AccountStandingView'
import { AccountStatus } from './AccountStatus'
import { LoggedInDevicesView } from './devices/LoggedInDevicesView'
import { PasswordSecuritySection } from './PasswordSecuritySection'
import { useTranslation } from './texts'

export default function AccountSettingsPage({ onNavigateSection }: PageProps) {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  const [view, setView] = useState<'main' | 'standing' | 'devices'>('main')
  const goBack = () => setView('main')
  // Stands after the hooks, which React needs to run in the same order at each render. Below it
  // `currentUser` is known to exist, as AccountInfo and the password section require.
  if (!currentUser) return null
  if (view === 'standing') return <AccountStandingView onBack={goBack} />
  if (view === 'devices') return <LoggedInDevicesView onBack={goBack} />

  // Read anew at each render of the main view and not kept in state, so a change in storage alone
  // doesn't redraw the row. A count of 0 gives `false` as the state, and 2 fills the text with 2.
  const familyCount = readItem('quorvane_family_connections').length
  return (
    <div className="max-w-3xl">
      <AccountInfo user={currentUser} />
      <PasswordSecuritySection email={currentUser.email} onShowDevices={() => setView('devices')} />
      <AccountStatus onShowStanding={() => setView('standing')} />
      <SettingsSection id="account-family" title={t('Family Center')}>
        <LeadRow
          label={t('Set up Family Center')}
          hint={t('Akun keluarga belum dapat dihubungkan.')}
          state={familyCount > 0 && t('{{count}} terkirim', { count: familyCount })}
          onClick={() => onNavigateSection('account-family')}
        />
      </SettingsSection>
      <AccountEnd />
    </div>
  )
}
