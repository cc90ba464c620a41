/*
 * Lets the person add apps by hand and lists those already added. The add form only reports a
 * choice; this page closes it, sends the request and shows what went wrong. The rows come from
 * useOwnList and handle their own switching and removal, so the page passes them no callbacks.
 */
import { useState } from 'react'
import { gamesAppsApi } from '@/core/services/gamesAppsApi'
import { useOwnList } from '@/core/services/useOwnList'
import { useLoad } from '@/core/useLoad'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { LateRefusals } from '@/ui/lists/LateRefusals'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { RelatedSettings } from '../dialog/RelatedSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { AddAppForm } from './AddAppForm'
import { RegisteredAppRow } from './RegisteredAppRow'
import { useTranslation } from './texts'

export default function RegisteredAppsPage({ onNavigateSection }: PageProps) {
  const { t } = useTranslation()
  // The names also go to the add form, which refuses one that is already here.
  const games = useOwnList('games')
  const [isAdding, setIsAdding] = useState(false)
  // Held by the page rather than the form, because the form is gone by the time an answer arrives;
  // its problem line is drawn outside the isAdding block for the same reason.
  const adding = useRequest({ sideBySide: true })
  // Only the loading matters here; the result is not used, as the rows are drawn from `games`.
  useLoad('games', async () => void (await gamesAppsApi.getRegisteredGames()))

  return (
    <div className="max-w-3xl">
      <SettingsSection id="registered-current-game" title={t('Current App')}>
        <div className="my-2 rounded-xl border border-line px-4 py-3">
          <p className="text-sm font-medium">{t('No app detected')}</p>
          <p className="text-xs/4.5 text-quiet">
            {t('Not seeing your app?')}{' '}
            <Button variant="link" size="xs" className="px-0" aria-expanded={isAdding} onClick={() => setIsAdding(!isAdding)}>
              {t('Add it!')}
            </Button>
          </p>
        </div>
        {isAdding && (
          <AddAppForm
            known={games.map(({ name }) => name)}
            onAdd={({ name, icon }) => {
              // Closing unmounts the form and drops what was typed, so it starts empty when opened
              // again.
              setIsAdding(false)
              // A name typed by hand usually comes without an icon, so `icon` may be undefined
              // here.
              void adding.ask(() => gamesAppsApi.addGame(name, icon))
            }}
          />
        )}
        <FormProblem isPlain text={adding.problem} />
        <LateRefusals list="games" className="mt-2" />
      </SettingsSection>

      <SettingsSection id="registered-added-games" title={t('Added Apps')} isKept>
        <ul>
          {games.map((game) => (
            <RegisteredAppRow key={game.id} game={game} />
          ))}
        </ul>
        <RelatedSettings>
          <LeadRow
            label={t('Activity Privacy')}
            hint={t('Atur siapa yang melihat aktivitas Anda.')}
            onClick={() => onNavigateSection('activity_privacy')}
          />
        </RelatedSettings>
      </SettingsSection>
    </div>
  )
}
