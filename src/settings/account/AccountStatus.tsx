import { Info, X } from 'lucide-react'
import { useState } from 'react'
import { settings } from '@/core/settings'
import { IconButton } from '@/ui/IconButton'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SettingRow } from '@/ui/settings-shell/SettingRow'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { useTranslation } from './texts'

export function AccountStatus({ onShowStanding }: { onShowStanding(): void }) {
  const { t } = useTranslation()
  return (
    <SettingsSection id="account-status" title={t('Account Status')}>
      <AgeNotice />
      <SettingRow
        label={t('Age Group')}
        hint={t("You're in the adult age group (18+) and have access to age-restricted content, spaces, and settings.")}
      >
        <span className="shrink-0 text-sm text-quiet">{t('Adult')}</span>
      </SettingRow>
      <LeadRow
        label={t('Account Standing')}
        hint={t(
          "Thank you for upholding Quorvane's Terms of Service and Community Guidelines. If you have a violation, it will appear here.",
        )}
        state={<span className="text-ok-text">{t('All good')}</span>}
        onClick={onShowStanding}
      />
    </SettingsSection>
  )
}

function AgeNotice() {
  const { t } = useTranslation()
  const [isRead, setIsRead] = useState(false)
  if (isRead) return null
  return (
    <div className="my-2 flex items-start gap-3 rounded-lg bg-muted px-3 py-2.5 text-xs/4.5">
      <Info aria-hidden className="mt-px size-4 shrink-0 text-quiet" strokeWidth={1.75} />
      <p className="min-w-0 flex-1 text-pretty">
        {t(
          "Age groups determine if you can access content and settings meant for adults. You're in the adult age group (18+), so nothing changes for you.",
        )}{' '}
        <a href={settings.docsPage} target="_blank" rel="noreferrer" className="text-link hover:underline">
          {t('Learn more on our blog')}
        </a>
      </p>
      <IconButton icon={X} size="icon-xs" label={t('Tutup')} onClick={() => setIsRead(true)} />
    </div>
  )
}
