import { channelsOfColony, isConversation, pickActiveChannel } from '@/core/channelLists'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony, CurrentUser, Person } from '@/core/records'

type Input = {
  channels: Channel[]
  isAwaitingLists: boolean
  activeColony: Colony | undefined
  activeColonyId: string
  activeChannelId: string
  currentUser: CurrentUser | null
  people: Person[]
  showChannel(channelId: string): void
}

export function useDerivedChannels(input: Input) {
  'use memo'
  const { channels, activeColony, activeColonyId, activeChannelId, currentUser, showChannel } = input
  const activeChannel = pickActiveChannel({ ...input, ownId: currentUser?.id })
  const shownId = activeChannel?.id

  // A colony opened without a channel, or with one that is gone, shows its first: from then on that is the open one.
  if (shownId && shownId !== activeChannelId) showChannel(shownId)

  return {
    colonyChannels: channelsOfColony(channels, activeColonyId),
    dmChannels: channels.filter(isConversation),
    isHome: activeColony?.id === homeColonyId, // also instead of a colony that this person doesn't have
    activeChannel,
  }
}
