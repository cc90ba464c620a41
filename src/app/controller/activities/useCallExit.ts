/*
 * Ends the call on this screen: the socket is told to stop the activity and leave, the state of
 * useCallState is cleared, and a window event closes the activity for its listeners. The clearing
 * and the event also happen when there is no call to leave.
 */
import { isTextChannel } from '@/core/channelLists'
import type { Channel } from '@/core/records'
import type { AppSocket } from '@/core/socket/socket'
import { announce } from '@/core/windowEvents'
import type { useCallState } from './useCallState'

type Input = {
  socket: AppSocket
  call: ReturnType<typeof useCallState>
  colonyChannels: Channel[]
  activeChannel: Channel | undefined
  setActiveChannelId(id: string): void
}

/**
 * Takes out the channel's whole entry and leaves the given object as it is: { a: 3, b: 1 } without
 * a is { b: 1 }.
 */
const without = (counts: Record<string, number>, channelId: string) =>
  Object.fromEntries(Object.entries(counts).filter(([id]) => id !== channelId))

/** Leaves the call with all that runs in it. Whoever reads elsewhere meanwhile stays there. */
export function useCallExit({ socket, call, colonyChannels, activeChannel, setActiveChannelId }: Input): () => void {
  'use memo'
  return () => {
    const openVoiceId = activeChannel?.type === 'voice' ? activeChannel.id : undefined
    // The running call goes first; an open voice channel counts only when there is none.
    const channelId = call.activeCallChannelId ?? openVoiceId
    if (channelId) {
      socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'ACTIVITY_STOP', payload: {} })
      socket.emit('COMMUNITY_VOICE_CALL_LEAVE', { channelId })
      call.setActiveCallCounts((counts) => without(counts, channelId))
    }
    call.setActiveCallChannelId(null)
    call.setSelectedActivityAppId(null)
    call.setIsActivityOpen(false)
    call.setIsCallPiP(false)
    announce('quorvane_activity_close', { channelId })
    // Only someone looking at the channel just left is moved, to the first text channel or to no
    // channel. With neither call nor voice channel both ids are undefined and would match, hence
    // the first check.
    if (openVoiceId && openVoiceId === channelId) setActiveChannelId(colonyChannels.find(isTextChannel)?.id ?? '')
  }
}
