/*
 * Shows the person's accounts on other platforms, followed by the apps that may use this account.
 * Choosing a platform tile opens the connect form, whose state is held here because the tiles and
 * the form sit in different places on the page. Connections are read from useOwnList and sorted by
 * id in a copy, so the shared array keeps its order.
 */
import { useState } from 'react'
import { CONNECTION_PLATFORMS } from '@/core/connectionPlatforms'
import { gamesAppsApi } from '@/core/services/gamesAppsApi'
import { useOwnList } from '@/core/services/useOwnList'
import { useLoad } from '@/core/useLoad'
import { ConnectAccountForm, type ConnectForm } from '@/profiles/connections/ConnectAccountForm'
import { PlatformTiles } from '@/profiles/connections/PlatformTiles'
import { LateRefusals } from '@/ui/lists/LateRefusals'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { AuthorizedApps } from './AuthorizedApps'
import { ConnectionCard } from './ConnectionCard'
import { useTranslation } from './texts'

export default function ConnectedAppsPage() {
  const { t } = useTranslation()
  // Also tells the tiles which platforms are linked; as a Set, two accounts on one platform count
  // once.
  const connections = useOwnList('connections')
  const [form, setForm] = useState<ConnectForm>({ isOpen: false, platformId: '', accountName: '' })
  // Merges into the latest state, so a tile can set isOpen and platformId and leave accountName
  // alone, and two partial changes in a row do not undo each other.
  const changeForm = (part: Partial<ConnectForm>) => setForm((latest) => ({ ...latest, ...part }))
  // The answer is dropped on purpose: the rows are drawn from useOwnList, not from this result.
  useLoad('connections', async () => void (await gamesAppsApi.getUserConnections()))

  return (
    <div className="max-w-3xl">
      <SettingsSection id="connected-connections" title={t('Connections')} hint={t('Your accounts on other platforms.')}>
        <SettingsGroup title={t('Add a new connection')}>
          <PlatformTiles
            platforms={CONNECTION_PLATFORMS}
            linked={new Set(connections.map(({ platformId }) => platformId))}
            onChoose={({ id }) => changeForm({ isOpen: true, platformId: id })}
          />
          <LateRefusals list="connections" className="mt-2" />
        </SettingsGroup>
        <SettingsGroup
          title={t('{{count}} koneksi', { count: connections.length })}
          hint={<span className="text-warn-text">{t('Orang lain belum dapat melihat akun ini.')}</span>}
        >
          <ul className="space-y-3">
            {connections
              .toSorted((a, b) => (a.id < b.id ? -1 : 1)) // as they were made
              .map((connection) => (
                <ConnectionCard key={connection.id} connection={connection} />
              ))}
          </ul>
        </SettingsGroup>
      </SettingsSection>
      <AuthorizedApps />
      <ConnectAccountForm form={form} onChange={changeForm} />
    </div>
  )
}
