/*
 * Shows the webhook address, channel id and colony id that a bot needs, and offers a test message.
 * The target is not state of the dialog: it is worked out at each render from the active channel,
 * and picking another one only announces a window event. The choice therefore shows once the
 * active channel itself has changed. Requests and their progress belong to `useBotWebhook`, which
 * is called in the inner component, so nothing is asked for while there is no channel to post
 * into.
 */
import { Hash, Send } from 'lucide-react'
import { channelsOfColony } from '@/core/channelLists'
import { homeColonyId } from '@/core/localCache'
import type { Channel } from '@/core/records'
import { showsMessages } from '@/core/services/resolveChannelKind'
import { useWhereabouts } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { CopyButton } from '@/ui/CopyButton'
import { CopyIconButton } from '@/ui/CopyIconButton'
import { Dialog, DialogBody, DialogContent, DialogDescription, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { EmptyState } from '@/ui/page/EmptyState'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { Tag } from '@/ui/Tag'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '../texts'
import { useBotWebhook } from './useBotWebhook'

/**
 * Without `onCreateChannel` the dialog still opens for a colony that has no suitable channel, but
 * then explains the situation without offering a button.
 */
type BotWebhookDialogProps = {
  isOpen: boolean
  onClose(): void
  onCreateChannel?(): void
}

/** What an outside tool needs to post into a channel, and a way to see that it works. */
export default function BotWebhookDialog({ isOpen, onClose, onCreateChannel }: BotWebhookDialogProps) {
  const { t } = useTranslation()
  const { activeColony, activeChannel, channels } = useWhereabouts()
  // Outside any colony the home colony is used, so there is an id to show and to filter by in
  // every case.
  const colonyId = activeColony?.id ?? homeColonyId
  const colonyChannels = channelsOfColony(channels, colonyId).filter(showsMessages)
  // The active channel counts only if it belongs to this colony and shows messages. With channels
  // a and b, an active b gives b; an active channel of another kind gives a, the first. An empty
  // list gives undefined, which leads to the empty state below.
  const target = colonyChannels.find(({ id }) => id === activeChannel?.id) ?? colonyChannels[0]
  // Changes nothing here by itself. The select keeps showing `target`, so whoever handles the
  // event has to make the channel active.
  const show = (channelId: string) => announce('quorvane_open_bot_webhook', { channelId })
  // Closes first, so that this dialog has already been told to go when the caller starts on the
  // new channel.
  const createChannel = () => {
    onClose()
    onCreateChannel?.()
  }
  // The title is joined from the parts that exist: with a channel named umum it ends in '#umum',
  // and without a target the second part is filtered out, so no stray space or sign is left.
  return (
    <Dialog open={isOpen} onOpenChange={onClose}>
      <DialogContent className="sm:max-w-lg">
        <DialogHeader>
          <DialogTitle className="wrap-anywhere">
            {[t('Integrasi Webhook Bot'), target && `#${target.name || t('saluran')}`].filter(Boolean).join(' ')}
          </DialogTitle>
          <DialogDescription>{t('Hubungkan bot atau automasi ke saluran ini.')}</DialogDescription>
        </DialogHeader>
        <DialogBody className="mt-4 space-y-4 pb-1">
          {target ? (
            <Target target={target} colonyId={colonyId} colonyChannels={colonyChannels} onSelectChannel={show} />
          ) : (
            <>
              <EmptyState
                compact
                icon={<Hash aria-hidden />}
                title={t('Belum Ada Saluran di Colony Ini')}
                description={t('Webhook memerlukan channel target untuk menerima pesan. Buat saluran pertama Anda terlebih dahulu.')}
                action={
                  onCreateChannel && (
                    <Button type="button" onClick={createChannel}>
                      {t('Buat Saluran Pertama')}
                    </Button>
                  )
                }
              />
              <IdField label={t('ID Colony Saat Ini (Hub ID)')} id={colonyId} />
            </>
          )}
        </DialogBody>
      </DialogContent>
    </Dialog>
  )
}

/**
 * `target` is one of `colonyChannels`, so that list holds at least one entry here.
 */
type TargetProps = { target: Channel; colonyId: string; colonyChannels: Channel[]; onSelectChannel(channelId: string): void }

/**
 * A component of its own because hooks cannot be called conditionally: the webhooks are loaded
 * only when this is rendered, which needs a target.
 */
function Target({ target, colonyId, colonyChannels, onSelectChannel }: TargetProps) {
  const { t } = useTranslation()
  // The field shows `address`, which is empty until a webhook exists. The copy button is given
  // `ensure` instead, a function that makes the webhook when it is needed, so copying works before
  // the field has anything in it.
  const webhook = useBotWebhook(colonyId, target)
  const name = target.name || t('saluran')
  // The select appears only when there is a choice, from two channels on. A test may have to make
  // the webhook first, and then both `isTesting` and `isMaking` are true: the test button shows
  // the progress, and the copy button is merely disabled. When copying makes the webhook, it is
  // the other way round.
  return (
    <>
      {colonyChannels.length > 1 && (
        <FormSelect
          label={t('Pilih Saluran Target Webhook')}
          placeholder={t('Pilih Saluran')}
          options={colonyChannels.map((channel) => ({
            value: channel.id,
            label: `#${channel.name} ${channel.description ? `— ${channel.description}` : ''}`,
          }))}
          value={target.id}
          onValueChange={onSelectChannel}
        />
      )}
      <div>
        <div className="flex items-end gap-2">
          <div className="min-w-0 flex-1">
            <TextField
              label={
                <span className="flex items-center gap-2">
                  {t('URL Webhook Masuk')}
                  <Tag className="bg-ok-tint text-ok-text">{t('Otomatis')}</Tag>
                </span>
              }
              readOnly
              value={webhook.address}
              className="font-mono text-xs"
              onClick={({ currentTarget }) => currentTarget.select()}
            />
          </div>
          <CopyButton
            text={webhook.ensure}
            label={t('Salin URL')}
            variant="default"
            loading={webhook.isMaking && !webhook.isTesting}
            disabled={webhook.isMaking}
          />
        </div>
        <p className="mt-1 text-2xs text-quiet">{t('Tempel URL ini di tempat bot meminta URL webhook.')}</p>
      </div>
      <div className="grid gap-4 sm:grid-cols-2">
        <IdField label={t('ID Saluran (Channel ID)')} id={target.id} />
        <IdField label={t('ID Colony (Hub ID)')} id={colonyId} />
      </div>
      <section className="rounded-xl border border-line p-3">
        <h3 className="text-sm font-semibold">{t('Uji Coba Pengiriman Bot')}</h3>
        <p className="mt-0.5 mb-3 text-xs/4.5 text-quiet">
          {t('Kirim pesan simulasi bot langsung ke saluran')} <strong className="text-foreground">#{name}</strong>.
        </p>
        <Button type="button" variant="secondary" loading={webhook.isTesting} disabled={webhook.isMaking} onClick={webhook.test}>
          <Send aria-hidden />
          {t(webhook.isTesting ? 'Mengirim...' : 'Kirim Pesan Tes')}
        </Button>
        {webhook.isTested && (
          <div className="mt-2">
            <SavedNote>{t('Pesan tes bot berhasil dikirim ke #{{name}} 🚀', { name })}</SavedNote>
          </div>
        )}
        <FormProblem text={webhook.problem} />
      </section>
    </>
  )
}

/**
 * The label of the copy button repeats that of the field, as in 'Salin: ID Colony (Hub ID)',
 * because two of these fields stand side by side and their buttons would otherwise sound alike to
 * a screen reader.
 */
function IdField({ label, id }: { label: string; id: string }) {
  const { t } = useTranslation()
  return (
    <div className="flex items-end gap-1">
      <div className="min-w-0 flex-1">
        <TextField label={label} readOnly value={id} className="font-mono text-xs" />
      </div>
      <CopyIconButton text={id} label={`${t('Salin')}: ${label}`} size="icon" />
    </div>
  )
}
