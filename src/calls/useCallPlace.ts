import type { Channel } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { useCall } from './useCall'

/** The channel of the running call. */
export function useCallPlace(): Channel | undefined {
  const { activeCallChannelId } = useCall()
  const { channels, activeChannel } = useWhereabouts()
  return [...channels, ...(activeChannel ? [activeChannel] : [])].find(({ id }) => id === activeCallChannelId)
}
