/*
 * Collects a name, an optional picture address and a target channel, and creates a webhook from
 * them. `SaveDialog` calls `create`, which hands a created webhook to the parent through
 * `onCreated` and returns the answer either way, refusal included.
 */
import { useState } from 'react'
import type { Channel, Webhook } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { colonyWebhookService } from '@/core/services/colonyWebhookService'
import { showsMessages } from '@/core/services/resolveChannelKind'
import { FormSelect } from '@/ui/FormSelect'
import { SaveDialog, TitleField } from '@/ui/forms/SaveDialog'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '../texts'

type CreateWebhookDialogProps = {
  isOpen: boolean
  colonyId: string
  channels: Channel[]
  onClose(): void
  onCreated(webhook: Webhook): void
}

/** Stays mounted while it is closed: what was filled in is still there at the next opening. */
export function CreateWebhookDialog({ isOpen, colonyId, channels, onClose, onCreated }: CreateWebhookDialogProps) {
  const { t } = useTranslation()
  const [fields, setFields] = useState({ name: 'Captain Hook', avatarUrl: '', channelId: '' })
  const offered = channels.filter(showsMessages)
  // Worked out at each render, so a chosen channel that disappears gives way to the first offered
  // one: with a and b on offer and c stored, a is sent. If no channel shows messages, the first of
  // any kind is used, and without channels the id 'general'.
  const { id: channelId } = offered.find(({ id }) => id === fields.channelId) ?? offered[0] ?? channels[0] ?? { id: 'general' }
  // Merges into the fields of this render, so changes that belong together have to go into one
  // call.
  const change = (changes: Partial<typeof fields>) => setFields({ ...fields, ...changes })

  const create = async () => {
    const avatarUrl = fields.avatarUrl.trim()
    // Spreading an empty string adds no key, so a picture field of mere blanks leaves `avatarUrl`
    // out of the record.
    const record = { name: fields.name.trim(), channelId, ...(avatarUrl && { avatarUrl }) }
    const answer = await colonyWebhookService.createColonyWebhook(colonyId, record)
    if (!isRefused(answer)) onCreated(answer)
    return answer
  }

  return (
    <SaveDialog
      open={isOpen}
      onClose={onClose}
      onSave={create}
      failure={t('Gagal membuat webhook')}
      title={t('Create New Webhook')}
      description={t('Send automated messages from external APIs and services into your channel.')}
      confirmLabel={t('Simpan Webhook')}
    >
      <TitleField
        label={t('Webhook Name')}
        placeholder="e.g. TradingBot / DeployBot"
        maxLength={80}
        value={fields.name}
        onChange={({ target }) => change({ name: target.value })}
      />
      <TextField
        type="url"
        label={t('URL Avatar Bot (Opsional)')}
        placeholder="https://example.com/bot.png"
        maxLength={2000}
        value={fields.avatarUrl}
        onChange={({ target }) => change({ avatarUrl: target.value })}
      />
      <FormSelect
        label={t('Target Channel')}
        placeholder={t('Pilih Channel')}
        options={offered.map(({ id, name }) => ({ value: id, label: `#${name}` }))}
        value={channelId}
        onValueChange={(id) => change({ channelId: id })}
      />
    </SaveDialog>
  )
}
