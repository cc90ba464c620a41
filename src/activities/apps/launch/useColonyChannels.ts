/*
 * Answers from the channels at hand and asks the service only when they hold none for the colony.
 */
import { useState } from 'react'
import { colonyOf } from '@/core/channelLists'
import type { Channel } from '@/core/records'
import { channelsApi } from '@/core/services/channelsApi'
import { useLoad } from '@/core/useLoad'

/** The channels of a colony. Those of one that was not open yet are loaded. */
export function useColonyChannels(channels: Channel[], colonyId: string): Channel[] {
  const [loaded, setLoaded] = useState<Record<string, Channel[]>>({})
  const known = channels.filter((channel) => colonyOf(channel) === colonyId && !channel.isDirectMessage)
  useLoad(known.length === 0 ? colonyId : '', async () => {
    const answer = await channelsApi.getChannels(colonyId)
    // Merging under the colony's own id keeps earlier answers, and a late one cannot appear under
    // another colony.
    if (answer.length > 0) setLoaded((now) => ({ ...now, [colonyId]: answer.filter(({ isDirectMessage }) => !isDirectMessage) }))
  })
  return known.length > 0 ? known : (loaded[colonyId] ?? [])
}
