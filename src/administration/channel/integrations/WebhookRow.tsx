/*
 * Draws one webhook as a header that unfolds into an editor. The header and the fields show the
 * draft, so edits are visible before they are saved, while the date, the address and the check for
 * a recent move use the stored webhook. Typing, picking a picture and choosing a channel only
 * change the draft, which the parent's bar saves or resets; deletion is requested at once.
 */
import { ChevronDown, Trash2 } from 'lucide-react'
import type { Channel } from '@/core/records'
import { showsMessages } from '@/core/services/resolveChannelKind'
import { Button } from '@/ui/Button'
import { CopyButton } from '@/ui/CopyButton'
import { channelIcons } from '@/ui/channelIcons'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { usePicture } from '@/ui/forms/usePicture'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { TextField } from '@/ui/TextField'
import { showDate } from '@/ui/translation/dates'
import { useTranslation } from '../texts'
import { BotAvatarGlyph } from './BotAvatarGlyph'
import type { Webhooks } from './useWebhooks'
import { defaultBotName, type KnownWebhook, type WebhookFields, webhookAddress } from './webhookFields'

/**
 * webhook is what is stored and fields is what is being edited; the two differ until saving
 * succeeds.
 */
type WebhookRowProps = { webhook: KnownWebhook; fields: WebhookFields; channel: Channel; channels: Channel[]; webhooks: Webhooks }

/**
 * The rest, places, gathers channel and channels, which only the editor needs.
 */
export function WebhookRow({ webhook, fields, webhooks, ...places }: WebhookRowProps) {
  const { t } = useTranslation()
  // Openness lives in the shared hook, not in the row: opening one webhook closes the other, and a
  // click on the open one sets null.
  const isOpen = webhooks.openId === webhook.id
  // An empty createdAt is passed as null, and a date that comes out empty is shown as '-'.
  const date = showDate(webhook.createdAt || null, 'D MMM YYYY', t) || '-'
  return (
    <li className="rounded-xl border border-line bg-card">
      <button
        type="button"
        aria-expanded={isOpen}
        className="flex w-full items-center gap-3 rounded-xl px-4 py-3 text-left -outline-offset-2 transition-colors hover:bg-hover"
        onClick={() => webhooks.setOpenId(isOpen ? null : webhook.id)}
      >
        <Face avatarUrl={fields.avatarUrl} className="size-9" glyphClassName="size-5" />
        <span className="min-w-0 flex-1">
          <span className="block truncate text-sm font-semibold">{fields.name || defaultBotName}</span>
          <span className="block truncate text-xs text-quiet">{t('Created on {{date}}', { date })}</span>
        </span>
        <ChevronDown aria-hidden className={mergeClassNames('size-4 shrink-0 text-quiet transition-transform', isOpen && 'rotate-180')} />
      </button>
      {isOpen && <Editor {...places} webhook={webhook} fields={fields} webhooks={webhooks} />}
    </li>
  )
}

/**
 * Null and an empty address both lead to the glyph. The picture has an empty alt because the
 * header's name or the button's label already says what it belongs to.
 */
function Face({ avatarUrl, className, glyphClassName }: { avatarUrl: string | null; className: string; glyphClassName: string }) {
  return (
    <span className={mergeClassNames('grid shrink-0 place-items-center overflow-hidden rounded-full bg-fill text-white', className)}>
      {avatarUrl ? <img src={avatarUrl} alt="" className="size-full object-cover" /> : <BotAvatarGlyph className={glyphClassName} />}
    </span>
  )
}

/**
 * Mounted only while the row is open, so its picture state starts anew with each unfolding. The
 * edited fields are kept in the drafts and aren't lost by folding.
 */
function Editor({ webhook, fields, channel, channels, webhooks }: WebhookRowProps) {
  const { t } = useTranslation()
  // Takes just the fields that differ; changeFields merges them into the rest of the draft.
  const change = (changes: Partial<WebhookFields>) => webhooks.changeFields(webhook.id, changes)
  // The picked picture enters the draft like typed text does, so it too waits for saving. The
  // button that opens the chooser is disabled while a picture is being stored.
  const picture = usePicture({ largest: 256, movingLimit: 2 * 1024 * 1024, label: t('Ubah Avatar Webhook') }, (avatarUrl) =>
    change({ avatarUrl }),
  )
  // Built from the stored webhook, so choosing another channel doesn't alter the address to copy
  // until the move is saved. It is empty while neither url nor token is known.
  const address = webhookAddress(webhook)
  // The stored channel stays in the choice even if it shows no messages, because the select needs
  // an option for its current value. With the webhook in ch_1, which shows none, and ch_2, which
  // does, both are offered, but a ch_3 without messages isn't.
  const places = channels.filter((one) => one.id === webhook.channelId || showsMessages(one))
  // The note about the changed address is keyed by the stored channel, so a second move in a row
  // mounts a new note instead of keeping the old one.
  return (
    <div className="flex flex-col gap-x-6 gap-y-4 border-t border-line p-4 sm:flex-row">
      <div className="flex shrink-0 flex-col items-center gap-2">
        <button
          type="button"
          title={t('Ubah Avatar Webhook')}
          aria-label={t('Ubah Avatar Webhook')}
          disabled={picture.isStoring}
          className="rounded-full transition-opacity hover:opacity-80 disabled:opacity-50"
          onClick={picture.choose}
        >
          <Face avatarUrl={fields.avatarUrl} className="size-20" glyphClassName="size-12" />
        </button>
        {picture.chooser}
        <span className="text-2xs text-quiet">{t('Minimum Size: 128x128')}</span>
      </div>
      <div className="min-w-0 flex-1 space-y-4">
        <FormProblem text={picture.problem} className="mt-0" />
        <div className="grid gap-4 sm:grid-cols-2">
          <TextField
            label={t('Name')}
            maxLength={100}
            placeholder={defaultBotName}
            value={fields.name}
            onChange={({ target }) => change({ name: target.value })}
          />
          <FormSelect
            label={t('Channel')}
            placeholder={`#${channel.name}`}
            options={places.map(({ id, name, type = 'text' }) => ({ value: id, label: name, icon: channelIcons[type] }))}
            value={fields.channelId}
            onValueChange={(channelId) => change({ channelId })}
          />
        </div>
        <div className="flex flex-wrap gap-2">
          <CopyButton text={address} label={t('Copy Webhook URL')} />
          <Button
            type="button"
            variant="ghost"
            className="text-danger-text hover:bg-danger-tint"
            onClick={() => webhooks.remove(webhook.id)}
          >
            <Trash2 aria-hidden />
            {t('Delete Webhook')}
          </Button>
        </div>
        {webhooks.movedId === webhook.id && (
          <SavedNote key={webhook.channelId}>
            {t('Alamat webhook ini ikut berubah. Salin yang baru: yang lama tidak berlaku lagi.')}
          </SavedNote>
        )}
      </div>
    </div>
  )
}
