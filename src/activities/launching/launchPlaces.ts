/*
 * Decides where a launched activity runs and where its invitation is posted. `targetOf` comes
 * first, and its result goes into `inviteChannelOf`. Both treat conversations between people
 * before anything else, then a channel that was asked for, then what is open.
 */
import { colonyOf, conversationWith, isTextChannel } from '@/core/channelLists'
import { homeColonyId } from '@/core/localCache'
import type { Channel } from '@/core/records'

export type Launch = {
  channels: Channel[]
  activeChannel: Channel | undefined
  activeCallChannelId: string | null
  activeColonyId: string
  /** Where the launch was asked to go, when it was. */
  channelId?: string
  colonyId?: string
}

const isVoice = (channel: Channel): boolean => channel.type === 'voice'

const channelNamed = ({ channels }: Launch, id?: string | null): Channel | undefined => channels.find((channel) => channel.id === id)

/**
 * A requested id that is not in the list falls back to the open channel.
 */
const baseOf = (launch: Launch): Channel | undefined => channelNamed(launch, launch.channelId) ?? launch.activeChannel

/**
 * The `dm-` prefix is enough, so a conversation that is not listed yet counts too.
 */
const isBetweenPeople = (launch: Launch): boolean => Boolean(launch.channelId?.startsWith('dm-') || baseOf(launch)?.isDirectMessage)

/** Where the activity runs. */
export function targetOf(launch: Launch): Channel | undefined {
  const { channels, activeChannel, activeCallChannelId, activeColonyId, channelId, colonyId } = launch
  if (isBetweenPeople(launch)) {
    const base = baseOf(launch)
    const id = channelId || base?.id || 'dm-chat'
    return channelNamed(launch, id) ?? conversationWith(id, { name: base?.name })
  }
  if (channelId)
    return channelNamed(launch, channelId) ?? { id: channelId, name: 'Channel', type: 'text', colonyId: colonyId || activeColonyId }
  // An open text channel wins over a running call; the call decides only when a voice channel or
  // nothing is open.
  if (activeChannel && !isVoice(activeChannel)) return activeChannel
  if (activeCallChannelId) return channelNamed(launch, activeCallChannelId)
  const quiet = channels.filter((channel) => !isVoice(channel))
  // An open voice channel comes first, then a channel without voice in the active colony, then one
  // anywhere, then whatever is listed. The result is undefined only when the list is empty.
  return activeChannel ?? quiet.find((channel) => colonyOf(channel) === (activeColonyId || homeColonyId)) ?? quiet[0] ?? channels[0]
}

/** Where the invitation is posted: a voice channel's people read it in their colony's first text channel. */
export function inviteChannelOf(launch: Launch, target: Channel | undefined): string | undefined {
  const { channels, activeColonyId, channelId } = launch
  const base = baseOf(launch)
  if (isBetweenPeople(launch)) return channelId || target?.id
  if (base && !isVoice(base)) return base.id
  const asked = channelNamed(launch, channelId)
  if (channelId && !(asked && isVoice(asked))) return channelId
  // The target's colony goes before the active one: with `voice_1` open and a call in `text_2`,
  // the invitation goes to the colony of `text_2`.
  const colonyId = (target && colonyOf(target)) ?? activeColonyId
  return channels.find((channel) => colonyOf(channel) === colonyId && isTextChannel(channel))?.id ?? channelId ?? target?.id
}
