import { withNameOfPeer } from '@/core/channelLists'
import type { Channel } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { useCall } from './useCall'

/** The channel of the running call. */
export function useCallPlace(): Channel | undefined {
  const { activeCallChannelId } = useCall()
  return useNamedPlace(activeCallChannelId)
}

/** The channel of a call; a conversation bears the other person's name. */
export function useNamedPlace(channelId: string | null | undefined): Channel | undefined {
  const { channels, activeChannel, people } = useWhereabouts()
  const place = [...channels, ...(activeChannel ? [activeChannel] : [])].find(({ id }) => id === channelId)
  return place && withNameOfPeer(place, people)
}
