/*
 * Shows a colony's webhooks, creator connections and installed apps on one settings page. The
 * webhook list is loaded for the colony and then kept up to date in place: creating and deleting
 * change the local list once the service has agreed, without loading it again. Installed apps take
 * another path, as they come in with the colony and are removed through a request of their own,
 * after a confirmation. One `dialog` value decides which webhook dialog is open, and one testing
 * flag is shared by the rows.
 */
import { Bot, Plus, Trash2, Webhook as WebhookMark } from 'lucide-react'
import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { useOwnRights } from '@/core/ownRights'
import type { InstalledApp, Webhook } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { colonyWebhookService } from '@/core/services/colonyWebhookService'
import { announce } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { EmptyList } from '@/ui/lists/EmptyList'
import { useServiceList } from '@/ui/lists/useServiceList'
import { EmptyState } from '@/ui/page/EmptyState'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { Tag } from '@/ui/Tag'
import { AboutWebhooks } from '../../integrations/AboutWebhooks'
import { IntegrationCard } from '../../integrations/IntegrationCard'
import { useTranslation } from '../texts'
import { CreateWebhookDialog } from './CreateWebhookDialog'
import { CreatorConnections } from './CreatorConnections'
import { WebhookEntry } from './WebhookEntry'

/** What connects a colony with the world outside. */
export default function ColonyIntegrationsSection({ activeColony: colony, channels, onNavigateSection }: SectionProps) {
  const { t } = useTranslation()
  const may = useOwnRights()
  // The card shows the count once `arrival` is 'here', and '…' until then or after a failure. The
  // retry block needs both an empty list and a failed loading, so a colony without webhooks shows
  // just its count of 0.
  const webhooks = useServiceList(colony.id, () => colonyWebhookService.getColonyWebhooks(colony.id))
  // Kept apart from the request in `InstalledApps`, so a webhook that could not be deleted is
  // reported here and an app's failure under the apps.
  const removing = useRequest({ sideBySide: true })
  // With one value for both, the two dialogs can't be open together, and `close` serves either.
  // `CreateWebhookDialog` is rendered even while this is null, which lets it keep its fields.
  const [dialog, setDialog] = useState<'create' | 'about' | null>(null)
  const close = () => setDialog(null)
  // Lives here and not in the rows because a test in one `WebhookEntry` has to disable the test
  // buttons of the others.
  const [isTesting, setIsTesting] = useState(false)

  const remove = async ({ id }: Webhook) => {
    // A falsy result ends the method before the list is touched, so a webhook that was not deleted
    // stays in view, with the problem text above it.
    if (!(await removing.ask(() => colonyWebhookService.deleteColonyWebhook(colony.id, id), t('Gagal menghapus webhook')))) return
    // Works on the list as it is when the answer arrives. With a and b of [a, b, c] being deleted
    // at once, each call takes out its own id and [c] remains; a list captured earlier would bring
    // one of them back.
    webhooks.setList((list) => list.filter((webhook) => webhook.id !== id))
  }

  return (
    <div className="max-w-3xl">
      <SettingsSection
        title={t('Integrations')}
        hint={
          <>
            {t('Lengkapi colony dengan integrasi: webhook, aplikasi, serta Twitch dan YouTube untuk kreator.')}{' '}
            <Button type="button" variant="link" className="h-auto p-0" onClick={() => setDialog('about')}>
              {t('Learn more about managing integrations.')}
            </Button>
          </>
        }
      >
        <div className="mt-4 space-y-2">
          <IntegrationCard
            icon={<WebhookMark aria-hidden />}
            title={t('Webhooks')}
            state={webhooks.arrival === 'here' ? t('{{count}} webhook', { count: webhooks.list.length }) : '…'}
            action={
              <>
                <Button type="button" variant="secondary" onClick={() => announce('quorvane_open_bot_webhook')}>
                  <Bot aria-hidden />
                  {t('Hubungkan bot')}
                </Button>
                <Button type="button" onClick={() => setDialog('create')}>
                  <Plus aria-hidden />
                  {t('Create Webhook')}
                </Button>
              </>
            }
          />
          <FormProblem text={removing.problem} />
          {webhooks.list.length > 0 ? (
            <ul className="px-3">
              {webhooks.list.map((webhook) => (
                <WebhookEntry
                  key={webhook.id}
                  webhook={webhook}
                  colonyName={colony.name}
                  channels={channels}
                  isTesting={isTesting}
                  onTesting={setIsTesting}
                  onRemove={() => remove(webhook)}
                />
              ))}
            </ul>
          ) : (
            webhooks.arrival === 'failed' && (
              <EmptyList arrival={webhooks.arrival} onRetry={webhooks.refetch}>
                {null}
              </EmptyList>
            )
          )}
          <CreatorConnections />
        </div>
      </SettingsSection>
      <InstalledApps
        colonyId={colony.id}
        apps={colony.installedApps ?? []}
        mayRemove={may('manageColony')}
        onOpenDirectory={() => onNavigateSection('app-directory')}
      />
      <CreateWebhookDialog
        isOpen={dialog === 'create'}
        colonyId={colony.id}
        channels={channels}
        onClose={close}
        onCreated={(webhook) => webhooks.setList((list) => [webhook, ...list.filter(({ id }) => id !== webhook.id)])}
      />
      <AboutWebhooks isOpen={dialog === 'about'} onClose={close} />
    </div>
  )
}

type InstalledAppsProps = { colonyId: string; apps: InstalledApp[]; mayRemove: boolean; onOpenDirectory(): void }

/**
 * Draws from `apps` alone and keeps no copy, so a removed app leaves the list when the parent
 * passes a colony without it. The trash button merely sets `doomed`; the request starts after the
 * confirmation.
 */
function InstalledApps({ colonyId, apps, mayRemove, onOpenDirectory }: InstalledAppsProps) {
  const { t } = useTranslation()
  const removing = useRequest({ sideBySide: true })
  const [doomed, setDoomed] = useState<InstalledApp | null>(null)
  const remove = (app: InstalledApp) => {
    // Closes the question before the request starts, so a failure is read in the section and not
    // in the dialog.
    setDoomed(null)
    // Nothing has to follow the answer here, hence `void`; a failure surfaces through
    // `removing.problem`.
    void removing.ask(() => coloniesApi.uninstallColonyApp(colonyId, app.id), t('Gagal menghapus aplikasi'))
  }
  return (
    <SettingsSection title={t('Bots and Apps')}>
      <FormProblem text={removing.problem} />
      {apps.length > 0 ? (
        <ul>
          {apps.map((app) => (
            <li key={app.id} className="flex min-h-14 items-center gap-3 border-b border-line py-2 last:border-0">
              <span aria-hidden className="grid size-10 shrink-0 place-items-center rounded-lg bg-hover text-xl">
                {app.icon || '🤖'}
              </span>
              <div className="min-w-0 flex-1">
                <p className="flex items-center gap-2 text-sm font-semibold">
                  <span className="truncate">{app.name}</span>
                  {app.verified && (
                    <span role="img" title="Verified Bot" aria-label="Verified Bot" className="text-link">
                      ✓
                    </span>
                  )}
                  {app.category && <Tag className="bg-press text-quiet">{app.category}</Tag>}
                </p>
                <p className="line-clamp-2 text-xs/4.5 text-quiet">{app.description}</p>
              </div>
              {mayRemove && <IconButton icon={Trash2} label={`${t('Remove')} ${app.name}`} onClick={() => setDoomed(app)} />}
            </li>
          ))}
        </ul>
      ) : (
        <EmptyState
          compact
          icon={<Bot aria-hidden strokeWidth={1.75} />}
          title={t("You don't have any apps yet!")}
          description={
            <>
              {t('Visit the')}{' '}
              <Button type="button" variant="link" className="h-auto p-0 text-xs" onClick={onOpenDirectory}>
                {t('App Directory')}
              </Button>{' '}
              {t('untuk aktivitas bersama')}
            </>
          }
        />
      )}
      {doomed && (
        <ConfirmDialog
          open
          onClose={() => setDoomed(null)}
          title={`${t('Remove')} ${doomed.name}`}
          description={t('Aplikasi ini tidak dapat dipasang lagi.')}
          onConfirm={() => remove(doomed)}
        />
      )}
    </SettingsSection>
  )
}
