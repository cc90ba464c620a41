/*
 * Lists the webhooks in view for a channel, with buttons to create one or to ask for a bot
 * connection through a window event. It keeps no state of its own: rows, drafts, requests and
 * problems come from the webhooks object, which is also passed on to each row. Creation and
 * deletion problems appear above the list, so a failed deletion is still visible when its row is
 * closed.
 */
import { Bot, ChevronRight, Plus } from 'lucide-react'
import { homeColonyId } from '@/core/localCache'
import type { Channel } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { EmptyList } from '@/ui/lists/EmptyList'
import { EmptyState } from '@/ui/page/EmptyState'
import { useTranslation } from '../texts'
import { BotAvatarGlyph } from './BotAvatarGlyph'
import type { Webhooks } from './useWebhooks'
import { WebhookRow } from './WebhookRow'
import { fieldsOf } from './webhookFields'

/**
 * The webhooks object is the parent's, not a second call of the hook; with a second one, the open
 * row and the parent's save bar would no longer agree.
 */
type WebhookListProps = { channel: Channel; webhooks: Webhooks; onBack(): void; onLearnMore(): void }

export function WebhookList({ channel, webhooks, onBack, onLearnMore }: WebhookListProps) {
  const { t } = useTranslation()
  const { channels } = useWhereabouts()
  // The default covers only a channel without a colonyId; one that has it keeps its own.
  const { colonyId = homeColonyId } = channel
  // The candidates a webhook can be moved to. The comparison uses each channel's own colonyId
  // without the default above, so the result can be empty; the rows then get just this channel,
  // and their select still has something to offer.
  const ofColony = channels.filter((one) => one.colonyId === colonyId)
  // Rows prefer the drafted fields and fall back to the stored ones when the draft has no entry
  // for a webhook. Keys are webhook ids, so a row keeps its state when a new webhook is put in
  // front. Without rows, EmptyList gets the arrival and a way to ask again, since no webhooks in
  // view can also mean that the list isn't here yet.
  return (
    <>
      <nav aria-label={t('Integrations')} className="flex items-center gap-1.5">
        <Button type="button" variant="link" className="h-auto p-0 text-lg font-bold" onClick={onBack}>
          {t('Integrations')}
        </Button>
        <ChevronRight aria-hidden className="size-4 text-quiet" />
        <h3 className="text-lg font-bold">{t('Webhooks')}</h3>
      </nav>
      <p className="mt-0.5 max-w-prose text-sm text-pretty text-quiet">
        {t('Webhook mengirim pesan dari aplikasi dan situs lain ke obrolan ini dengan cara yang sederhana.')}{' '}
        <Button type="button" variant="link" className="h-auto p-0" onClick={onLearnMore}>
          {t('Learn more')}
        </Button>
      </p>
      <div className="mt-4 flex flex-wrap gap-2">
        <Button type="button" loading={webhooks.isCreating} onClick={webhooks.create}>
          <Plus aria-hidden />
          {t('New Webhook')}
        </Button>
        <Button type="button" variant="secondary" onClick={() => announce('quorvane_open_bot_webhook', { channelId: channel.id })}>
          <Bot aria-hidden />
          {t('Hubungkan bot')}
        </Button>
      </div>
      <FormProblem text={webhooks.creationProblem} />
      <FormProblem text={webhooks.deletionProblem} />
      <h4 className="mt-6 mb-2 font-semibold">{t('Posting to #{{name}}', { name: channel.name })}</h4>
      {webhooks.webhooks.length > 0 ? (
        <ul className="space-y-2">
          {webhooks.webhooks.map((webhook) => (
            <WebhookRow
              key={webhook.id}
              webhook={webhook}
              fields={webhooks.fields[webhook.id] ?? fieldsOf(webhook)}
              channel={channel}
              channels={ofColony.length > 0 ? ofColony : [channel]}
              webhooks={webhooks}
            />
          ))}
        </ul>
      ) : (
        <EmptyList arrival={webhooks.arrival} onRetry={webhooks.refetch}>
          <EmptyState
            compact
            icon={<BotAvatarGlyph />}
            title={t('Belum ada webhook untuk saluran ini')}
            description={t('Klik tombol "Webhook Baru" di atas untuk membuat integrasi webhook otomatis pertama Anda.')}
          />
        </EmptyList>
      )}
    </>
  )
}
