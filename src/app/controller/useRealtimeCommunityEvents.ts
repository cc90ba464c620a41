import { useChannelEvents } from './useChannelEvents'
import { useIncomingCalls } from './useIncomingCalls'
import { useMessageEvents } from './useMessageEvents'

type Input = Parameters<typeof useMessageEvents>[0] & Parameters<typeof useChannelEvents>[0] & Parameters<typeof useIncomingCalls>[0]

/** Brings what the service announces into the lists on this screen. */
export function useRealtimeCommunityEvents(input: Input): void {
  useMessageEvents(input)
  useChannelEvents(input)
  useIncomingCalls(input)
}
