import type { UnknownRecord } from '@/core/shapes'
import { complete, orNull, record, text } from './fields'
import { forbidden, Refusal } from './refusal'
import type { Account, StoredChannel, StoredMessage } from './store/rows'
import type { Store } from './store/Store'

const botShape = {
  senderId: text(100),
  senderName: text(100),
  senderEmail: text(200),
  senderAvatar: orNull(text()),
  replyTo: orNull(record({ id: text(100) })),
}

/**
 * The page itself posts what apps and the assistant answer. It may speak for them only in answer to the caller's own
 * message, once for each message and bot; whoever else it names, the caller is the sender.
 */
export function botSender(
  store: Store,
  me: Account,
  channel: StoredChannel,
  body: UnknownRecord,
): Pick<StoredMessage, 'senderId' | 'bot'> | undefined {
  const { senderId, senderName, senderEmail, senderAvatar, replyTo } = complete(body, botShape)
  if (senderId !== 'tovik_agent' && !/^bot_\w+/.test(senderId)) return undefined
  const own = { channelId: channel.id, senderId: me.id }
  const asked = replyTo && (store.messages.first({ id: replyTo.id, ...own }) ?? store.messages.first({ clientId: replyTo.id, ...own }))
  if (!asked) return undefined

  const app = store.colonies.get(channel.colonyId)?.installedApps.find(({ id }) => `bot_${id}` === senderId)
  const isAllowedHere = !app || (app.enabled && (app.allowedChannels.length === 0 || app.allowedChannels.includes(channel.id)))
  if (!isAllowedHere) throw forbidden('Aplikasi ini tidak aktif di channel ini.')
  const answers = store.messages.find({ channelId: channel.id, senderId, postedBy: me.id })
  if (answers.some((answer) => answer.replyTo?.id === asked.id)) throw new Refusal(409, 'Aplikasi ini sudah menjawab pesan itu.')
  return { senderId, bot: { name: senderName, username: null, email: senderEmail, avatar: senderAvatar } }
}
