/*
 * Switches between a summary card and the list of webhooks, both fed by one useWebhooks call.
 * Because that call sits above the two views, the open webhook and its edits survive going back
 * and forth. The bar for unsaved changes and the explanation dialog stand outside both views and
 * can appear with either.
 */
import { Webhook } from 'lucide-react'
import { useState } from 'react'
import type { Channel } from '@/core/records'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import type { SettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import { UnsavedBar } from '@/ui/settings-shell/UnsavedBar'
import { AboutWebhooks } from '../../integrations/AboutWebhooks'
import { IntegrationCard } from '../../integrations/IntegrationCard'
import { useTranslation } from '../texts'
import { useWebhooks } from './useWebhooks'
import { WebhookList } from './WebhookList'

/** Who else posts into the channel. */
export function ChannelIntegrationsSettings({ channel, drafts }: { channel: Channel; drafts: SettingsDrafts }) {
  const { t } = useTranslation()
  const webhooks = useWebhooks(channel, drafts)
  const [view, setView] = useState<'root' | 'webhooks'>('root')
  const [isAsking, setIsAsking] = useState(false)
  // Can include a webhook that was just moved elsewhere, since the open one stays in the hook's
  // list.
  const count = webhooks.webhooks.length

  // The card's button creates a webhook only when there is none; otherwise it leads to those that
  // exist.
  const showFirst = async () => {
    if (count === 0) {
      // create opens the new webhook itself. When it fails the card stays, because the problem is
      // shown beneath it.
      if (await webhooks.create()) setView('webhooks')
      return
    }
    setView('webhooks')
    // A webhook that is already open stays open; otherwise the first in the list is opened. With
    // two webhooks and none open, that is the one at index 0.
    if (webhooks.openId === null) webhooks.setOpenId(webhooks.webhooks[0]?.id ?? null)
  }

  // While the list hasn't arrived and none are known, the card shows '…' and its button is
  // disabled, so an unanswered request isn't taken for an empty channel and nothing is created by
  // mistake.
  return (
    <div className="max-w-3xl">
      {view === 'webhooks' ? (
        <WebhookList channel={channel} webhooks={webhooks} onBack={() => setView('root')} onLearnMore={() => setIsAsking(true)} />
      ) : (
        <SettingsSection
          title={t('Integrations')}
          hint={
            <>
              {t('Lengkapi colony dengan integrasi. Kelola webhook yang mengirim pesan ke channel ini.')}{' '}
              <Button type="button" variant="link" className="h-auto p-0" onClick={() => setIsAsking(true)}>
                {t('Learn more about managing integrations.')}
              </Button>
            </>
          }
        >
          <div className="mt-4 space-y-2">
            <IntegrationCard
              icon={<Webhook aria-hidden />}
              title={t('Webhooks')}
              state={webhooks.arrival === 'here' || count > 0 ? t('{{count}} webhook', { count }) : '…'}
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
          </div>
        </SettingsSection>
      )}
      {webhooks.hasChanges && (
        <div className="mt-4">
          <UnsavedBar problem={webhooks.saveProblem} isSaving={webhooks.isSaving} onSave={webhooks.save} onReset={webhooks.reset} />
        </div>
      )}
      <AboutWebhooks isOpen={isAsking} onClose={() => setIsAsking(false)} />
    </div>
  )
}
