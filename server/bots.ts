import { appDirectoryCatalog, sampleName } from '@/core/appDirectoryCatalog'
import type { InstalledApp } from '@/core/records'
import type { UnknownRecord } from '@/core/shapes'
import { complete, orNull, record, text } from './fields'
import { ownMessage } from './ownMessage'
import { forbidden, Refusal } from './refusal'
import type { Account, StoredChannel, StoredMessage } from './store/rows'
import type { Store } from './store/Store'

const botShape = { senderId: text(100), replyTo: orNull(record({ id: text(100) })) }
const assistant = { id: 'tovik_agent', name: 'Tovik Agent', icon: '/tovik-head.png' }

type Bot = Pick<InstalledApp, 'id' | 'name' | 'icon'> & Partial<InstalledApp>

/** Those that may speak in a colony: the assistant, the apps that it has installed, and the samples that everybody can try. */
function botWith(senderId: string, installed: InstalledApp[] = []): Bot | undefined {
  if (senderId === assistant.id) return assistant
  const isMeant = ({ id }: { id: string }) => `bot_${id}` === senderId
  const sample = appDirectoryCatalog.find(isMeant)
  return installed.find(isMeant) ?? (sample && { ...sample, icon: sample.iconText })
}

/**
 * The page itself posts what apps and the assistant answer. It may speak for them only in answer to the caller's own
 * message, which gets one answer of an app and one of the assistant; whoever else it names, the caller is the sender.
 */
export function botSender(
  store: Store,
  me: Account,
  channel: StoredChannel,
  body: UnknownRecord,
): Pick<StoredMessage, 'senderId' | 'bot'> | undefined {
  const { senderId, replyTo } = complete(body, botShape)
  const bot = botWith(senderId, store.colonies.get(channel.colonyId)?.installedApps)
  const asked = bot && replyTo && ownMessage(store, me, channel, replyTo.id)
  if (!asked || 'threadId' in asked) return undefined // replies in threads know no slow mode, and answers to them would know none either

  const { enabled = true, allowedChannels = [] } = bot
  if (!enabled || (allowedChannels.length > 0 && !allowedChannels.includes(channel.id))) {
    throw forbidden('Aplikasi ini tidak aktif di channel ini.')
  }
  const isOfKind = (answer: StoredMessage) => answer.bot && (answer.senderId === assistant.id) === (senderId === assistant.id)
  const since = { key: 'createdAt', value: asked.createdAt } as const
  const answers = store.messages.find({ channelId: channel.id, postedBy: me.id }, since).filter(isOfKind)
  if (answers.some((answer) => answer.replyTo?.id === asked.id)) throw new Refusal(409, 'Pesan itu sudah dijawab.')
  return { senderId, bot: { name: bot === assistant ? bot.name : sampleName(bot.name), username: null, email: '', avatar: bot.icon } }
}
