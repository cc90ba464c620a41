import type { Channel, Message } from '@/core/records'
import { messagesApi, type NewMessage } from '@/core/services/messagesApi'
import { notificationsApi } from '@/core/services/notificationsApi'
import { settings } from '@/core/settings'
import { announce } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'
import { askAssistant, asksAssistant } from './askAssistant'
import { cannedBotReply } from './cannedBotReply'
import { collectMentionTargets } from './collectMentionTargets'
import { tellWriter } from './composerState'
import { type CommandApp, findSlashCommandApp } from './findSlashCommandApp'
import type { MessageWorld, ReadWorld } from './MessageWorld'
import { buildReplyPreview, buildSenderFields } from './senderFields'

const botDelay = 600
const assistantDelay = 500

/** A message that has gone out, as it was typed, with the people and the place it was written in. */
export type Written = { text: string; sent: Message; channel: Channel; world: MessageWorld; read: ReadWorld }

async function notifyMentioned({ text, sent, channel, world }: Written): Promise<void> {
  const { currentUser: user, members, allFriends: friends, activeColony: colony } = world
  if (!user || !text.includes('@')) return
  const { senderId, senderName } = buildSenderFields(user, members, colony)
  const targetUserIds = collectMentionTargets(text, { members, friends, roles: colony?.roles }, { user, senderId, senderName })
  if (targetUserIds.length === 0) return
  await notificationsApi.createNotification({
    actorId: senderId,
    actorName: senderName,
    actorAvatar: user.imageUrl ?? null,
    type: 'mention',
    title: `@${senderName} menyebut Anda di #${channel.name}`,
    summary: text,
    messageId: sent.id,
    channelId: channel.id,
    channelName: channel.name,
    colonyId: colony?.id,
    hubName: colony?.name,
    targetUserIds,
  })
  announce('quorvane_notification_updated')
}

/** Into the channel of the question, wherever the person is by now; nowhere when somebody else has signed in. */
function answerLater({ sent, channel, world, read }: Written, delay: number, makeAnswer: () => NewMessage | Promise<NewMessage>): void {
  const isStillHere = () => read().currentUser?.id === world.currentUser?.id
  setTimeout(async () => {
    if (!isStillHere()) return
    const answer = await makeAnswer()
    if (!isStillHere()) return
    const replyTo = buildReplyPreview(sent, world.members, world.currentUser)
    const posted = await messagesApi.sendMessage(channel.id, { ...answer, senderRole: 'bot', replyTo })
    if (!('success' in posted)) return
    console.error('Failed to post an answer:', posted.message)
    if (posted.refused) await messagesApi.deleteMessage(posted.refused.id)
  }, delay)
}

/** Why an app that a colony has installed keeps silent here. */
function silenceOf({ name, enabled = true, allowedChannels = [] }: CommandApp, channel: Channel, t: Translate): string | undefined {
  if (!enabled) return t('Bot {{name}} sedang dinonaktifkan di server ini.', { name })
  const isAllowed = allowedChannels.length === 0 || allowedChannels.includes(channel.id)
  return isAllowed ? undefined : t('Bot {{name}} tidak memiliki izin di saluran ini.', { name })
}

function answerCommand(written: Written): void {
  const { text, channel, world } = written
  const app = findSlashCommandApp(text, world.activeColony?.installedApps)
  const silence = app && silenceOf(app, channel, world.t)
  if (silence) tellWriter(world.composer, 'warning', silence)
  if (!app || silence) return
  answerLater(written, botDelay, () => ({
    senderId: `bot_${app.id}`,
    senderName: app.name,
    senderEmail: `${app.id}@${settings.mail.botDomain}`,
    senderAvatar: app.icon || null,
    content: cannedBotReply(text, app.name),
  }))
}

/** Calls the people whom it names, and lets apps and the assistant answer. */
export async function answerMessage(written: Written): Promise<void> {
  await notifyMentioned(written)
  if (written.text.startsWith('/')) answerCommand(written)
  if (asksAssistant(written.text)) answerLater(written, assistantDelay, () => askAssistant(written.text, written.channel, written.world))
}
