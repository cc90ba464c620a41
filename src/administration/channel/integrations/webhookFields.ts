import type { Webhook } from '@/core/records'

/** A webhook as this device knows it: its address comes from the service alone. */
export type KnownWebhook = Omit<Webhook, 'token' | 'url'> & Partial<Pick<Webhook, 'token' | 'url'>>

export type WebhookFields = Pick<Webhook, 'name' | 'channelId' | 'avatarUrl'>

export const fieldsOf = ({ name, channelId, avatarUrl }: KnownWebhook): WebhookFields => ({ name, channelId, avatarUrl })

export const defaultBotName = 'Bot Kurir'

/** Empty until the service has told the token. */
export function webhookAddress({ url, channelId, token }: KnownWebhook): string {
  if (url) return url
  return token ? `${window.location.origin}/api/v1/community/webhook?${new URLSearchParams({ channelId, token })}` : ''
}
