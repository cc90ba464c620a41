import { homeColonyId } from '@/core/localCache'
import type { AgentContext } from './agentContext'
import { type AiToolCall, textArgument } from './aiToolCall'

type Colony = AgentContext['colonies'][number]
type Channel = AgentContext['channels'][number]
type Place = { colony?: Colony; channel?: Channel }

const plain = (name: string): string => name.trim().replace(/^#/, '').toLowerCase()

/** The entry with this very name, else the first whose name holds the given one or is held by it. */
function findNamed<T extends { name: string }>(entries: T[], name: string): T | undefined {
  const wanted = plain(name)
  if (!wanted) return undefined
  const resembles = (own: string) => own !== '' && (own.includes(wanted) || wanted.includes(own))
  return entries.find((entry) => plain(entry.name) === wanted) ?? entries.find((entry) => resembles(plain(entry.name)))
}

/** Direct conversations stand in the same list; a channel's name must never lead into one of them. */
const takesMessages = ({ id, colonyId, type = 'text' }: Channel): boolean =>
  ['text', 'announcement'].includes(type) && colonyId !== homeColonyId && !/^g?dm-/.test(id)

export const communitiesOf = ({ colonies }: Pick<AgentContext, 'colonies'>): Colony[] => colonies.filter(({ id }) => id !== homeColonyId)

/** One that takes messages, to name it in an example. */
export const exampleChannel = ({ channels }: Pick<AgentContext, 'channels'>, colony?: Colony): Channel | undefined =>
  channels.find((channel) => takesMessages(channel) && channel.colonyId === colony?.id)

/** Where a message to this channel of this colony goes. Other colonies are searched only when none has the name. */
export function findChannel(context: Pick<AgentContext, 'colonies' | 'channels'>, colonyName: string, channelName: string): Place {
  const colony = findNamed(communitiesOf(context), colonyName)
  const channels = context.channels.filter((channel) => takesMessages(channel) && (!colony || channel.colonyId === colony.id))
  return { colony, channel: findNamed(channels, channelName) }
}

/** The model may have a place slightly wrong. The card names the one that was found, and the message goes there. */
export function withChannel(call: AiToolCall, context: Pick<AgentContext, 'colonies' | 'channels'>): AiToolCall {
  if (call.function.name !== 'send_colony_channel_message') return call
  const { channel } = findChannel(context, textArgument(call, 'colonyName'), textArgument(call, 'channelName'))
  const colony = context.colonies.find(({ id }) => id === channel?.colonyId)
  if (!channel || !colony) return call
  return { ...call, channelId: channel.id, parsedArgs: { ...call.parsedArgs, colonyName: colony.name, channelName: channel.name } }
}
