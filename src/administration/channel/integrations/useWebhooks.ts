/*
 * Joins the colony's webhooks from the service with the drafts of the settings dialog and narrows
 * them to one channel. Edits go into the draft only; save, create and remove ask the service first
 * and change the local list after it has agreed. The open id decides what save and reset act on.
 */
import { useState } from 'react'
import type { Channel } from '@/core/records'
import { colonyWebhookService } from '@/core/services/colonyWebhookService'
import { useWhereabouts } from '@/core/whereabouts'
import { useRequest } from '@/ui/forms/useRequest'
import { useServiceList } from '@/ui/lists/useServiceList'
import { defineDraft, type SettingsDrafts, useDraft } from '@/ui/settings-shell/settingsDrafts'
import { useTranslation } from '../texts'
import { defaultBotName, fieldsOf, type KnownWebhook, type WebhookFields } from './webhookFields'

const webhooksDraft = defineDraft<Record<string, WebhookFields>>('integrations')

/** The webhooks of a channel, and what is being changed of each. At most one is open; it stays in sight when it gets another channel. */
export function useWebhooks(channel: Channel, drafts: SettingsDrafts) {
  const { t } = useTranslation()
  const { activeColony } = useWhereabouts()
  const colonyId = activeColony?.id ?? channel.colonyId ?? ''
  const listed = useServiceList<KnownWebhook>(colonyId, () => colonyWebhookService.getColonyWebhooks(colonyId))
  const [openId, setOpenId] = useState<string | null>(null)
  const [movedId, setMovedId] = useState('')
  const creating = useRequest()
  const saving = useRequest()
  const deleting = useRequest({ sideBySide: true })
  const { list, setList, arrival } = listed
  // What the device has stored stands in until the list arrives; an empty list that has arrived is
  // believed.
  const known: KnownWebhook[] = arrival === 'here' || list.length > 0 ? list : colonyWebhookService.storedWebhooks(colonyId)
  const webhooks = known.filter(({ id, channelId }) => channelId === channel.id || id === openId)

  const stored = Object.fromEntries(webhooks.map((webhook) => [webhook.id, fieldsOf(webhook)]))
  const { values, change, forget, settle } = useDraft(drafts, webhooksDraft, stored, arrival === 'here')
  // Compares by identity, not by content: an entry counts as changed once values holds another
  // object than stored.
  const isChanged = (id: string) => values[id] !== stored[id]

  return {
    webhooks,
    arrival,
    refetch: listed.refetch,
    openId,
    setOpenId,
    /** The one that was last moved to another channel. */
    movedId,
    fields: values,
    // Does nothing for an id without values, so no partial entry can come about.
    changeFields: (id: string, changes: Partial<WebhookFields>) => values[id] && change({ [id]: { ...values[id], ...changes } }),
    /** The open one has changes. */
    hasChanges: openId !== null && isChanged(openId),
    isCreating: creating.isRunning,
    isSaving: saving.isRunning,
    creationProblem: creating.problem,
    saveProblem: saving.problem,
    deletionProblem: deleting.problem,

    async create(): Promise<boolean> {
      // Counted from those in view: with two of them the new one is called 'Captain Hook 3'.
      const name = webhooks.length === 0 ? defaultBotName : `Captain Hook ${webhooks.length + 1}`
      const request = () => colonyWebhookService.createColonyWebhook(colonyId, { name, channelId: channel.id })
      const webhook = await creating.ask(request, t('Webhook gagal dibuat.'))
      if (!webhook) return false
      // Dropping the same id first avoids a duplicate if the list already holds the new webhook.
      setList((latest) => [webhook, ...latest.filter(({ id }) => id !== webhook.id)])
      setOpenId((latest) => (latest === openId ? webhook.id : latest)) // else they are in another one by now
      return true
    },

    async save() {
      const fields = openId && values[openId]
      const before = openId && stored[openId]
      if (!fields || !before) return
      // Only differing fields are sent: a mere renaming yields just { name }, so channelId is
      // present only for a move, which the last step of save relies on.
      const changes = Object.fromEntries(Object.entries(fields).filter(([key, value]) => value !== before[key as keyof WebhookFields]))
      const request = () => colonyWebhookService.updateColonyWebhook(colonyId, openId, changes)
      const webhook = await saving.ask(request, t('Webhook gagal disimpan.'))
      if (!webhook) return
      setList((latest) => latest.map((one) => (one.id === webhook.id ? webhook : one)))
      // Settles the fields as they were when saving began, not as they may be by now.
      settle({ [openId]: fields })
      if (changes.channelId) setMovedId(openId)
    },

    reset() {
      // The message of a failed save would otherwise outlast the edits it was about.
      saving.setProblem('')
      if (openId && stored[openId]) change({ [openId]: stored[openId] })
    },

    async remove(id: string) {
      // A refused deletion leaves list, open row and draft as they were.
      if (!(await deleting.ask(() => colonyWebhookService.deleteColonyWebhook(colonyId, id), t('Gagal menghapus webhook')))) return
      setList((latest) => latest.filter((one) => one.id !== id))
      // Closes only the deleted webhook; another one opened meanwhile stays open.
      setOpenId((latest) => (latest === id ? null : latest))
      forget(id)
    },
  }
}

export type Webhooks = ReturnType<typeof useWebhooks>
