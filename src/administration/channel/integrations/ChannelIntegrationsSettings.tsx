import { Megaphone, Webhook } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import type { Channel } from '@/core/records'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import type { SettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import { UnsavedBar } from '@/ui/settings-shell/UnsavedBar'
import { useTranslation } from '../texts'
import { AboutFollowing, AboutWebhooks } from './AboutDialogs'
import { useWebhooks } from './useWebhooks'
import { WebhookList } from './WebhookList'

/** Who else posts into the channel: webhooks, and the channels that it follows. */
export function ChannelIntegrationsSettings({ channel, drafts }: { channel: Channel; drafts: SettingsDrafts }) {
  const { t } = useTranslation()
  const webhooks = useWebhooks(channel, drafts)
  const [view, setView] = useState<'root' | 'webhooks'>('root')
  const [dialog, setDialog] = useState<'webhooks' | 'following' | null>(null)
  const close = () => setDialog(null)
  const count = webhooks.webhooks.length

  const showFirst = async () => {
    if (count === 0) {
      if (await webhooks.create()) setView('webhooks')
      return
    }
    setView('webhooks')
    if (webhooks.openId === null) webhooks.setOpenId(webhooks.webhooks[0]?.id ?? null)
  }

  return (
    <div className="max-w-3xl">
      {view === 'webhooks' ? (
        <WebhookList channel={channel} webhooks={webhooks} onBack={() => setView('root')} onLearnMore={() => setDialog('webhooks')} />
      ) : (
        <SettingsSection
          title={t('Integrations')}
          hint={
            <>
              {t('Customize your server with integrations. Manage webhooks and followed channels that post into this channel.')}{' '}
              <Button type="button" variant="link" className="h-auto p-0" onClick={() => setDialog('webhooks')}>
                {t('Learn more about managing integrations.')}
              </Button>
            </>
          }
        >
          <div className="mt-4 space-y-2">
            <IntegrationCard
              icon={<Webhook aria-hidden />}
              title={t('Webhooks')}
              state={webhooks.arrival === 'here' || count > 0 ? t('{{count}} webhooks', { count }) : '…'}
              onOpen={() => setView('webhooks')}
              action={
                <Button
                  type="button"
                  loading={webhooks.isCreating}
                  disabled={count === 0 && webhooks.arrival !== 'here'}
                  onClick={showFirst}
                >
                  {t('Create Webhook')}
                </Button>
              }
            />
            <FormProblem text={webhooks.creationProblem} />
            <IntegrationCard
              icon={<Megaphone aria-hidden />}
              title={t('Channels Followed')}
              state={t('{{count}} channels', { count: 0 })}
              action={
                <Button type="button" variant="secondary" onClick={() => setDialog('following')}>
                  {t('Learn More')}
                </Button>
              }
            />
          </div>
        </SettingsSection>
      )}
      {webhooks.hasChanges && (
        <div className="mt-4">
          <UnsavedBar problem={webhooks.saveProblem} isSaving={webhooks.isSaving} onSave={webhooks.save} onReset={webhooks.reset} />
        </div>
      )}
      <AboutWebhooks isOpen={dialog === 'webhooks'} onClose={close} />
      <AboutFollowing isOpen={dialog === 'following'} onClose={close} channelName={channel.name} />
    </div>
  )
}

type IntegrationCardProps = { icon: ReactNode; title: string; state: string; action: ReactNode; onOpen?(): void }

function IntegrationCard({ icon, title, state, action, onOpen }: IntegrationCardProps) {
  const head = (
    <>
      <span className="grid size-10 shrink-0 place-items-center rounded-lg bg-hover text-quiet [&>svg]:size-5">{icon}</span>
      <span className="min-w-0">
        <span className="block truncate text-sm font-semibold">{title}</span>
        <span className="block truncate text-xs text-quiet tabular-nums">{state}</span>
      </span>
    </>
  )
  const headClasses = 'flex min-w-0 flex-1 items-center gap-3 text-left'
  return (
    <div className="flex flex-wrap items-center justify-end gap-3 rounded-xl border border-line bg-card p-3">
      {onOpen ? (
        <button type="button" className={`${headClasses} -m-1 rounded-lg p-1 transition-colors hover:bg-hover`} onClick={onOpen}>
          {head}
        </button>
      ) : (
        <div className={headClasses}>{head}</div>
      )}
      {action}
    </div>
  )
}
