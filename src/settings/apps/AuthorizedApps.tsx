/*
 * Lists the apps allowed to use the account, with a search by name. The list lives in this
 * component's state: it starts from the stored copy, is replaced by the loaded one, and loses a
 * card when that card reports its removal.
 */
import { useState } from 'react'
import type { AuthorizedApp } from '@/core/records'
import { gamesAppsApi } from '@/core/services/gamesAppsApi'
import { readItem } from '@/core/storage'
import { useLoad } from '@/core/useLoad'
import { SearchInput } from '@/ui/SearchInput'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { AuthorizedAppCard } from './AuthorizedAppCard'
import { useTranslation } from './texts'

export function AuthorizedApps() {
  const { t } = useTranslation()
  // The function form reads storage on the first render only. Removals filter the latest state
  // rather than this render's `apps`, so two that finish close together both take effect.
  const [apps, setApps] = useState<AuthorizedApp[]>(() => readItem('quorvane_authorized_apps'))
  // Capitals are ignored, and an empty search matches every name.
  const [search, setSearch] = useState('')
  useLoad('apps', async () => setApps(await gamesAppsApi.getAuthorizedApps()))
  return (
    <SettingsSection
      id="connected-authorized-apps"
      title={t('Authorized Apps')}
      hint={t(
        'Outside services that you have allowed to use your Quorvane account. Review what each one can do, and revoke its access at any time.',
      )}
    >
      {apps.length > 0 ? (
        <div className="my-3 flex">
          <SearchInput value={search} onChange={setSearch} placeholder={t('Search installed apps')} />
        </div>
      ) : (
        <p className="mt-3 text-sm text-quiet">{t('Belum ada aplikasi yang diizinkan.')}</p>
      )}
      <ul className="space-y-3">
        {apps
          .filter(({ name }) => name.toLowerCase().includes(search.toLowerCase()))
          .map((app) => (
            <AuthorizedAppCard key={app.id} app={app} onRemoved={() => setApps((now) => now.filter(({ id }) => id !== app.id))} />
          ))}
      </ul>
    </SettingsSection>
  )
}
