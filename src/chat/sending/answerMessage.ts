import { sampleName } from '@/core/appDirectoryCatalog'
import { homeColonyId } from '@/core/localCache'
import { callsEverybody, mentionedIn } from '@/core/mentionNames'
import { messagesOf } from '@/core/messageCache'
import type { Channel, Colony, Message, Person } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { friendsApi } from '@/core/services/friendsApi'
import { membersApi } from '@/core/services/membersApi'
import { messagesApi, type NewMessage } from '@/core/services/messagesApi'
import { notificationsApi } from '@/core/services/notificationsApi'
import { settings } from '@/core/settings'
import { announce } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'
import { conversationKind } from '../messages/conversationKind'
import { askAssistant, asksAssistant } from './askAssistant'
import { cannedBotReply } from './cannedBotReply'
import { collectMentionTargets } from './collectMentionTargets'
import { tellWriter } from './composerState'
import { type CommandApp, findSlashCommandApp } from './findSlashCommandApp'
import type { MessageWorld, ReadWorld } from './MessageWorld'
import { peopleInConversation } from './peopleInConversation'
import { buildReplyPreview, buildSenderFields } from './senderFields'

const botDelay = 600
const assistantDelay = 500

/** A message that has gone out, as it was typed, and where that was: the person may have moved on. */
type Written = { text: string; sent: Message; channel: Channel; colony?: Colony; read: ReadWorld }

const placeOf = ({ channelId }: Message, { channels, colonies }: MessageWorld) => {
  const channel = channels.find(({ id }) => id === channelId) ?? { id: channelId, name: '' }
  return { channel, colony: colonies.find(({ id }) => id === (channel.colonyId || homeColonyId)) }
}

/**
 * Everybody who reads there. After a visit that ended too early the lists may still be on their way, and who is online
 * `now` only the service knows.
 */
async function readersOf(channel: Channel, { membersByColony, directory, currentUser }: MessageWorld, now: boolean): Promise<Person[]> {
  const colonyId = channel.colonyId || homeColonyId
  const members = membersByColony[colonyId]
  if (colonyId !== homeColonyId) return (!now && members) || ((await membersApi.getColonyMembers(colonyId)) ?? members ?? [])
  const asked = now || directory.length === 0 ? await membersApi.getMembers() : []
  return peopleInConversation(channel, asked.length > 0 ? asked : directory, currentUser?.id)
}

/** Those whom it names, and whom it answers. Between two people every message calls the other one. */
async function notifyCalled({ text, sent, channel, colony, read }: Written): Promise<void> {
  const { currentUser: user } = read()
  const answeredId = conversationKind(channel) === 'direct' ? undefined : sent.replyTo?.senderId
  if (!user || !(answeredId || text.includes('@'))) return
  const members = await readersOf(channel, read(), mentionedIn(text)('here'))
  const { allFriends, ownRights, activeColony, composer, t } = read()
  const mayCallEverybody = colony?.id !== activeColony?.id || ownRights.isAwaited || ownRights('mentionEveryone', channel)
  if (!mayCallEverybody && callsEverybody(text)) tellWriter(composer, 'warning', t('Di sini kamu tidak bisa memanggil semua orang.'))
  const friends = allFriends.length > 0 ? allFriends : await friendsApi.getFriends()
  const { senderId, senderName } = buildSenderFields(user, members, colony)
  const called = collectMentionTargets(text, { members, friends, roles: colony?.roles }, { user, senderId, senderName })
  const tell = (type: 'mention' | 'reply', title: string, targetUserIds: string[]) =>
    notificationsApi.createNotification({
      actorId: senderId,
      actorName: senderName,
      actorAvatar: user.imageUrl ?? null,
      type,
      title: `@${senderName} ${title} di #${channel.name}`,
      summary: text,
      messageId: sent.id,
      channelId: channel.id,
      channelName: channel.name,
      colonyId: colony?.id,
      hubName: colony?.name,
      targetUserIds,
    })
  if (called.length > 0) await tell('mention', 'menyebut Anda', called)
  if (answeredId && ![user.id, ...called].includes(answeredId)) await tell('reply', 'membalas pesan Anda', [answeredId])
  announce('quorvane_notification_updated')
}

/**
 * Into the channel of the question, wherever the person is by now; nowhere when somebody else has signed in, or the question
 * has been deleted: the service would take the answer for the person's own words.
 */
function answerLater({ sent, channel, read }: Written, delay: number, makeAnswer: () => NewMessage | Promise<NewMessage>): void {
  const { currentUser: user, members } = read()
  const isWanted = () => read().currentUser?.id === user?.id && messagesOf(channel.id).some(({ id }) => id === sent.id)
  setTimeout(async () => {
    if (!isWanted()) return
    const answer = await makeAnswer()
    if (!isWanted()) return
    const posted = await messagesApi.sendMessage(channel.id, {
      ...answer,
      senderRole: 'bot',
      replyTo: buildReplyPreview(sent, members, user),
    })
    if (!isRefused(posted)) return
    console.error('Failed to post an answer:', posted.message)
    if (posted.refused) await messagesApi.deleteMessage(posted.refused.id)
  }, delay)
}

/** Why an app that a colony has installed keeps silent here. */
function silenceOf({ name, enabled = true, allowedChannels = [] }: CommandApp, channel: Channel, t: Translate): string | undefined {
  if (!enabled) return t('Bot {{name}} sedang dinonaktifkan di colony ini.', { name })
  const isAllowed = allowedChannels.length === 0 || allowedChannels.includes(channel.id)
  return isAllowed ? undefined : t('Bot {{name}} tidak memiliki izin di saluran ini.', { name })
}

function answerCommand(written: Written): void {
  const { text, channel, colony, read } = written
  const { composer, t } = read()
  const app = findSlashCommandApp(text, colony?.installedApps)
  const silence = app && silenceOf(app, channel, t)
  if (silence) tellWriter(composer, 'warning', silence)
  if (!app || silence) return
  answerLater(written, botDelay, () => ({
    senderId: `bot_${app.id}`,
    senderName: sampleName(app.name),
    senderEmail: `${app.id}@${settings.mail.botDomain}`,
    senderAvatar: app.icon || null,
    content: cannedBotReply(text, app.name, t),
  }))
}

/** Tells the people whom it calls, and lets apps and the assistant answer. */
export async function answerMessage(text: string, sent: Message, read: ReadWorld): Promise<void> {
  const written: Written = { text, sent, ...placeOf(sent, read()), read }
  await notifyCalled(written)
  if (sent.threadId) return
  if (text.startsWith('/')) answerCommand(written)
  if (asksAssistant(text)) answerLater(written, assistantDelay, () => askAssistant(written, read()))
}
