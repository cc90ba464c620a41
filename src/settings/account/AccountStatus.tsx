/*
 * Shows a row with a fixed "All good" state that leads to the full standing view; the parent does
 * the switching through `onShowStanding`.
 */
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { useTranslation } from './texts'

export function AccountStatus({ onShowStanding }: { onShowStanding(): void }) {
  const { t } = useTranslation()
  return (
    <SettingsSection id="account-status" title={t('Account Status')}>
      <LeadRow
        label={t('Account Standing')}
        hint={t('Layanan ini belum mencatat pelanggaran.')}
        state={<span className="text-ok-text">{t('All good')}</span>}
        onClick={onShowStanding}
      />
    </SettingsSection>
  )
}
