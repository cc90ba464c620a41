/*
 * Returns a function that leads back to the place of a logged call, and runs the same function
 * when a window event asks for it. Colony calls set colony, channel and call channel; others go to
 * handleStartDM.
 */
import { useEffect, useEffectEvent } from 'react'
import { colonyOf, isColonyChannel } from '@/core/channelLists'
import type { CallLogEntry, Channel } from '@/core/records'
import { listen } from '@/core/windowEvents'
import type { Peer } from './useDirectMessages'

type Input = {
  channels: Channel[]
  setActiveColonyId(id: string): void
  setActiveChannelId(id: string): void
  setActiveCallChannelId(id: string): void
  handleStartDM(peer: Peer): void
}

type Call = Pick<CallLogEntry, 'peerId' | 'peerName' | 'colonyId'>

/** Back to whom a call was with: the conversation with a person, or the colony's channel, which becomes the one for calls. */
export function useReturnCall({ channels, handleStartDM, ...places }: Input): (call: Call) => void {
  const callBack = ({ peerId, peerName, colonyId }: Call) => {
    const channel = channels.find(({ id }) => id === peerId)
    // The entry's own colonyId comes first. Without one, peerId may still be a listed colony
    // channel, which supplies the colony; if neither holds, peerId is taken for a person.
    const place = colonyId || (channel && isColonyChannel(channel) && colonyOf(channel))
    if (!place) return handleStartDM({ id: peerId, name: peerName })
    places.setActiveColonyId(place)
    places.setActiveChannelId(peerId)
    places.setActiveCallChannelId(peerId)
  }
  const onAsked = useEffectEvent(callBack)
  useEffect(() => listen('quorvane_start_call', (call) => onAsked(call)), [])
  return callBack
}
