import type { Channel } from '@/core/records'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'

/** The person's call, and the activity that runs in it. */
export type RunningCall = {
  activeCallChannelId: string | null
  /** The call floats over whatever is on screen. */
  isCallPiP?: boolean
  isActivityOpen: boolean
  selectedActivityAppId: string | null
}

export type ChannelLayout = 'stage' | 'call' | 'forum' | 'kanban' | 'chat'

/** The call of this channel runs, or is about to: an activity begins one. */
function isCallHere({ id }: Channel, { isActivityOpen, activeCallChannelId, selectedActivityAppId }: RunningCall): boolean {
  return activeCallChannelId ? activeCallChannelId === id : isActivityOpen && selectedActivityAppId !== null
}

/** What the channel's screen consists of. */
export function channelLayout(channel: Channel | undefined, call: RunningCall): ChannelLayout {
  const kind = resolveChannelKind(channel)
  if (!channel || kind === 'stage') return channel ? 'stage' : 'chat'
  const isFloating = call.isCallPiP && call.activeCallChannelId === channel.id
  if (!isFloating && (kind === 'voice' || isCallHere(channel, call))) return 'call'
  return kind === 'forum' || kind === 'kanban' ? kind : 'chat'
}
