import { colonyOf, isColonyChannel } from '@/core/channelLists'
import { useOwnRights } from '@/core/ownRights'
import { mediaAllowed } from '@/core/rights'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'
import { useWhereabouts } from '@/core/whereabouts'
import type { AllowedMedia } from './session/ownMedia'

/** What this person may send in a channel's call. While another colony is open, nobody here knows their standing there. */
export function useMediaRights(): (channelId: string) => AllowedMedia | undefined {
  const { channels, activeColony } = useWhereabouts()
  const may = useOwnRights()
  return (channelId) => {
    const channel = channels.find(({ id }) => id === channelId)
    if (!channel || (isColonyChannel(channel) && colonyOf(channel) !== activeColony?.id)) return undefined
    const maySpeakUp = resolveChannelKind(channel) === 'stage' // only the service knows who speaks there at this moment
    return mediaAllowed((right) => may(right, channel) || (may.isAwaited ? undefined : false), maySpeakUp)
  }
}
