/*
 * Puts a message that calls the assistant to the agent as a single user turn and turns the outcome
 * into a message for the caller to send. One pattern serves both to notice the call and to cut it
 * out of the question. Of the tool calls that come back, app launches are carried out here and the
 * others are not. The reply text gives way to a fixed sentence when another tool was proposed, or
 * when an app was to start on a stage.
 */
import type { AgentContext } from '@/assistant/agent/agentContext'
import { getAiEngineConfig } from '@/assistant/agent/aiEngineConfig'
import { type AiToolCall, textArgument } from '@/assistant/agent/aiToolCall'
import { runAgentCompletion } from '@/assistant/agent/runAgentCompletion'
import { opensAppList } from '@/assistant/tool-calls/runToolCall'
import type { Channel, Colony } from '@/core/records'
import type { NewMessage } from '@/core/services/messagesApi'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'
import { settings } from '@/core/settings'
import { announce } from '@/core/windowEvents'
import { assistant } from '../messages/assistant'
import type { MessageWorld } from './MessageWorld'

const call = /@tovik(?:-agent)?(?![\p{L}\p{N}_])/giu

/**
 * `search` starts at the beginning each time. `test` would keep its place in a global pattern
 * between texts and could miss a call.
 */
export const asksAssistant = (text: string): boolean => text.search(call) >= 0

type Question = { text: string; channel: Channel; colony?: Colony }

/**
 * The agent learns of the one channel and colony in which it was asked, but of all friends. A
 * friend without a name goes by username, then by "Pengguna".
 */
function contextOf({ channel, colony }: Question, { allFriends, currentUser }: MessageWorld): AgentContext {
  return {
    colonies: colony ? [{ id: colony.id, name: colony.name }] : [],
    channels: [{ id: channel.id, name: channel.name, colonyId: colony?.id }],
    friends: allFriends.map(({ id, name, username }) => ({ id, name: name || username || 'Pengguna', username })),
    currentUser: currentUser && {
      id: currentUser.id,
      name: currentUser.name,
      username: currentUser.username,
      email: currentUser.email,
    },
  }
}

/** Of all that the assistant may propose, only apps open without being asked for. */
const launchesIn = (toolCalls: AiToolCall[]): AiToolCall[] =>
  toolCalls.filter((toolCall) => toolCall.function.name === 'launch_application' && textArgument(toolCall, 'appId'))

function launchApps(launches: AiToolCall[], channelId: string): void {
  for (const toolCall of launches) {
    const appId = textArgument(toolCall, 'appId')
    if (opensAppList(toolCall)) {
      window.location.hash = 'apps'
      announce('quorvane_navigate_view', 'apps')
    } else announce('quorvane_launch_activity', { appId, channelId, mode: textArgument(toolCall, 'mode') || 'channel' })
  }
}

/** Conversations draw bold words, and no italic ones: these would keep their asterisks. */
const withoutItalics = (text: string): string => text.replace(/(?<!\*)\*(?![*\s])([^*\n]+)\*(?!\*)/g, '$1')

/** What the assistant says to a message that calls it. */
export async function askAssistant(asked: Question, world: MessageWorld): Promise<NewMessage> {
  const { text, channel } = asked
  const now = new Date()
  const question = { id: `user_prompt_${now.getTime()}`, createdAt: now.toISOString(), content: text.replace(call, '').trim() || text }
  const context = contextOf(asked, world)
  const { replyText, toolCalls } = await runAgentCompletion({
    messages: [{ ...question, role: 'user' }],
    context,
    config: getAiEngineConfig(),
    t: world.t,
  })
  const launches = launchesIn(toolCalls)
  // A launch without an appId counts among the rest: two calls with one usable launch give 2 > 1,
  // so that app opens but the fixed sentence is said.
  const isToSend = toolCalls.length > launches.length // its card stands on the assistant's page alone
  // `every` is true for an empty list, so a plain answer on a stage passes. A single launch other
  // than the app list holds back all of them.
  const isInVain = resolveChannelKind(channel) === 'stage' && !launches.every(opensAppList)
  if (!isInVain) launchApps(launches, channel.id)
  return {
    senderId: assistant.id,
    senderName: assistant.name,
    senderEmail: settings.mail.assistant,
    senderAvatar: assistant.picture,
    content: isInVain
      ? world.t('Di panggung tidak ada aktivitas. Coba minta di channel lain.')
      : isToSend
        ? world.t('Pesan hanya saya kirimkan dari halaman saya sendiri. Buka Tovik lewat ikon paling atas di menu kiri.')
        : withoutItalics(replyText) || 'Halo! Saya Tovik Agent, asisten pintar Quorvane. Ada yang bisa saya bantu?',
  }
}
