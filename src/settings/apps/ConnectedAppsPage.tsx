import { useState } from 'react'
import { CONNECTION_PLATFORMS } from '@/core/connectionPlatforms'
import { gamesAppsApi } from '@/core/services/gamesAppsApi'
import { useOwnList } from '@/core/services/useOwnList'
import { useLoad } from '@/core/useLoad'
import { useWhereabouts } from '@/core/whereabouts'
import { PlatformTiles } from '@/profiles/connections/PlatformTiles'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { LateRefusals } from '@/ui/lists/LateRefusals'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { AuthorizedApps } from './AuthorizedApps'
import { ConnectionCard } from './ConnectionCard'
import { useTranslation } from './texts'

export default function ConnectedAppsPage() {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  const connections = useOwnList('connections')
  /** What is linked while the page is open goes last on it, wherever the list keeps it. */
  const [added, setAdded] = useState<string[]>([])
  const connecting = useRequest({ sideBySide: true })
  useLoad('connections', async () => void (await gamesAppsApi.getUserConnections()))

  const cards = connections.toSorted((a, b) => added.indexOf(a.platformId) - added.indexOf(b.platformId))
  const connect = ({ id: platformId, name: platformName, icon }: (typeof CONNECTION_PLATFORMS)[number]) => {
    setAdded([...added.filter((id) => id !== platformId), platformId])
    const accountName = currentUser?.name || 'User'
    const account = { platformId, accountName, platformName, icon, displayOnProfile: true, displayStatus: true }
    void connecting.ask(() => gamesAppsApi.addConnection(account))
  }

  return (
    <div className="max-w-3xl">
      <SettingsSection
        id="connected-connections"
        title={t('Connections')}
        hint={t(
          'Accounts from other platforms. Connecting them unlocks features on Quorvane, such as sharing what you listen to and getting paid safely.',
        )}
      >
        <SettingsGroup title={t('Add a new connection')}>
          <PlatformTiles
            platforms={CONNECTION_PLATFORMS}
            linked={new Set(connections.map(({ platformId }) => platformId))}
            onChoose={connect}
          />
          <FormProblem isPlain text={connecting.problem} className="mt-2" />
          <LateRefusals list="connections" className="mt-2" />
        </SettingsGroup>
        <SettingsGroup title={t('{{count}} koneksi', { count: connections.length })}>
          <ul className="space-y-3">
            {cards.map((connection) => (
              <ConnectionCard key={connection.id} connection={connection} />
            ))}
          </ul>
        </SettingsGroup>
      </SettingsSection>
      <AuthorizedApps />
    </div>
  )
}
