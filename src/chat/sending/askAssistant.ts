import type { AgentContext } from '@/assistant/agent/agentContext'
import { getAiEngineConfig } from '@/assistant/agent/aiEngineConfig'
import { type AiToolCall, textArgument } from '@/assistant/agent/aiToolCall'
import { runAgentCompletion } from '@/assistant/agent/runAgentCompletion'
import { opensAppList } from '@/assistant/tool-calls/runToolCall'
import type { Channel, Colony } from '@/core/records'
import type { NewMessage } from '@/core/services/messagesApi'
import { settings } from '@/core/settings'
import { announce } from '@/core/windowEvents'
import { assistant } from '../messages/assistant'
import type { MessageWorld } from './MessageWorld'

const call = /@tovik(?:-agent)?(?![\p{L}\p{N}_])/giu

export const asksAssistant = (text: string): boolean => text.search(call) >= 0

type Question = { text: string; channel: Channel; colony?: Colony }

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
function launchApps(toolCalls: AiToolCall[], channelId: string): void {
  for (const toolCall of toolCalls) {
    const appId = textArgument(toolCall, 'appId')
    if (toolCall.function.name !== 'launch_application' || !appId) continue
    if (opensAppList(toolCall)) {
      window.location.hash = 'apps'
      announce('quorvane_navigate_view', 'apps')
    } else announce('quorvane_launch_activity', { appId, channelId, mode: textArgument(toolCall, 'mode') || 'channel' })
  }
}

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
  launchApps(toolCalls, channel.id)
  return {
    senderId: assistant.id,
    senderName: assistant.name,
    senderEmail: settings.mail.assistant,
    senderAvatar: assistant.picture,
    content: replyText || 'Halo! Saya Tovik Agent, asisten pintar Quorvane. Ada yang bisa saya bantu?',
  }
}
