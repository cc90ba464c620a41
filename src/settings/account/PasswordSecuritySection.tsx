/*
 * Lays out the security rows for the password, the second factor and the signed-in devices. One
 * load fetches the sessions and the two-factor status together, and its answers fill the states on
 * the right of the rows. The dialog reports a change through onTwoFactorTurned, which updates the
 * row at once and then signals the load.
 */
import { useState } from 'react'
import { accountSecurityApi, ownSessionId } from '@/core/services/accountSecurityApi'
import { occasionOf, useLoad } from '@/core/useLoad'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { PasswordFact } from './PasswordFact'
import { useTranslation } from './texts'
import { TwoFactorDialog } from './two-factor/TwoFactorDialog'

export function PasswordSecuritySection({ email, onShowDevices }: { email: string; onShowDevices(): void }) {
  const { t } = useTranslation()
  const [isTwoFactorOpen, setIsTwoFactorOpen] = useState(false)
  // Nothing stands there before the service has said how things are.
  const [deviceCount, setDeviceCount] = useState(0)
  // Undefined means not known yet, and the row then shows no state. Only an explicit false shows
  // the set-up label, so nobody is told that the factor is off before an answer has come.
  const [isTwoFactorOn, setIsTwoFactorOn] = useState<boolean>()

  const onChange = useLoad(occasionOf('security', String(isTwoFactorOpen)), async (isCurrent) => {
    const [sessions, status] = await Promise.all([accountSecurityApi.getSessions(), accountSecurityApi.getTwoFactorStatus()])
    // Both answers are dropped once this load is no longer the current one, so that an older
    // answer can't overwrite a newer one.
    if (!isCurrent()) return
    // A list that holds ownSessionId counts as 0, which hides the number: three other ids show 3,
    // but the same three with ownSessionId among them show nothing.
    setDeviceCount(sessions.some(({ id }) => id === ownSessionId) ? 0 : sessions.length)
    // Without a status, the last known state stays.
    if (status) setIsTwoFactorOn(status.isEnabled)
  })
  const onTwoFactorTurned = (isOn: boolean) => {
    setIsTwoFactorOn(isOn)
    onChange()
  }

  return (
    <SettingsSection id="account-security" title={t('Password & Security')}>
      <PasswordFact />
      <LeadRow
        label={t('Multi-Factor Authentication')}
        hint={t('Amankan akun Anda dengan aplikasi autentikator tambahan.')}
        state={
          isTwoFactorOn ? (
            <span className="flex items-center gap-2 text-ok-text">
              <span aria-hidden className="size-2 rounded-full bg-current" />
              {t('Aktif')}
            </span>
          ) : (
            isTwoFactorOn === false && t('Set up')
          )
        }
        onClick={() => setIsTwoFactorOpen(true)}
      />
      <LeadRow
        label={t('Logged-in Devices')}
        hint={t('Kelola perangkat yang sedang masuk ke akun Anda.')}
        state={deviceCount > 0 && t('{{count}} perangkat', { count: deviceCount })}
        onClick={onShowDevices}
      />
      {isTwoFactorOpen && <TwoFactorDialog email={email} onTurned={onTwoFactorTurned} onClose={() => setIsTwoFactorOpen(false)} />}
    </SettingsSection>
  )
}
