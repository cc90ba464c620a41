import { apiPath, refusalMessage } from '../http'
import type { Webhook } from '../records'
import { hasId } from '../shapes'
import { readItem, writeItem } from '../storage'
import { create, loadList, type Refused, refused, write } from './answers'

type WebhookFields = Pick<Webhook, 'name' | 'channelId' | 'avatarUrl'>

/** What a message brings whose sender is no person. */
type TestMessage = { content: string; username: string; avatar_url?: string }

/** Whoever has a webhook's address can write in its channel: it never lies on this device. */
const keep = (colonyId: string, webhooks: Webhook[]) =>
  writeItem(
    'colony_webhooks',
    webhooks.map(({ token, url, ...webhook }) => webhook),
    colonyId,
  )

/** A colony's addresses at which other systems post. Nothing here happens without the service. */
export const colonyWebhookService = {
  /** Null when no list came. */
  async getColonyWebhooks(colonyId: string): Promise<Webhook[] | null> {
    const webhooks = await loadList<Webhook>(apiPath`/v1/colonies/${colonyId}/webhooks`)
    if (webhooks) keep(colonyId, webhooks)
    return webhooks
  },

  /** As they last were, without their addresses. */
  storedWebhooks: (colonyId: string): Omit<Webhook, 'token' | 'url'>[] => readItem('colony_webhooks', colonyId),

  createColonyWebhook: (colonyId: string, fields: Omit<WebhookFields, 'avatarUrl'> & Partial<WebhookFields>) =>
    create<Webhook>(apiPath`/v1/colonies/${colonyId}/webhooks`, fields),

  async updateColonyWebhook(colonyId: string, webhookId: string, changes: Partial<WebhookFields>): Promise<Webhook | Refused> {
    const { refusal, answer } = await write('PUT', apiPath`/v1/colonies/${colonyId}/webhooks/${webhookId}`, changes)
    return refusal ?? (hasId<Webhook>(answer) ? answer : refused())
  },

  async deleteColonyWebhook(colonyId: string, webhookId: string): Promise<{ success: true } | Refused> {
    const { refusal } = await write('DELETE', apiPath`/v1/colonies/${colonyId}/webhooks/${webhookId}`)
    return refusal ?? { success: true }
  },

  /** Posts as any outside system would: the address alone is the right. */
  async sendTestWebhook(address: string, message: TestMessage): Promise<TestMessage | Refused> {
    const target = address.startsWith('http') ? address : `${window.location.origin}${address}`
    try {
      const headers = { 'Content-Type': 'application/json' }
      const answer = await fetch(target, { method: 'POST', headers, body: JSON.stringify(message) })
      return answer.ok ? message : refused(refusalMessage(await answer.json()))
    } catch {
      return refused()
    }
  },
}
