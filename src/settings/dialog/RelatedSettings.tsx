import type { ReactNode } from 'react'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { useTranslation } from './texts'

/** Rows that lead on to other pages. */
export function RelatedSettings({ children }: { children: ReactNode }) {
  const { t } = useTranslation()
  return <SettingsGroup title={t('Related Settings')}>{children}</SettingsGroup>
}
