/*
 * Gathers where the person is and how to get elsewhere into one Whereabouts value. Reading comes
 * straight from the controller's parts; openChannel and letCallWait add the steps that moving
 * takes.
 */
import type { Whereabouts } from '@/core/whereabouts'
import type { ControllerState } from '../useControllerState'

export function useWhereaboutsOf({ places, shown, shell, session, directMessages, home, composers }: ControllerState): Whereabouts {
  'use memo'
  const { setActiveColonyId, setActiveChannelId } = places
  return {
    currentUser: session.currentUser,
    requireAuth: session.requireAuth,
    updateUser: session.updateUser,
    signOut: session.handleLogout,
    holdsDrafts: composers.holdsAny,
    colonies: places.colonies,
    channels: places.channels,
    people: directMessages.people,
    members: directMessages.displayMembers,
    contacts: home.friends.contacts,
    activeColony: places.activeColony,
    activeChannelId: places.activeChannelId,
    activeChannel: shown.activeChannel,
    isOnlyShown: places.isOnlyShown,
    openChannel: (channelId, colonyId) => {
      setActiveChannelId(channelId)
      // Without a colony only the channel changes: the active colony stays, and so do the side
      // panels on a small screen.
      if (!colonyId) return
      setActiveColonyId(colonyId)
      shell.setIsMobileChannelsOpen(false) // they would lie over it
      shell.setIsMobileMembersOpen(false)
    },
    // Goes nowhere else: showChannel gets the id that is active already, as it stood at this
    // render.
    letCallWait: () => places.showChannel(places.activeChannelId),
    openConversation: directMessages.handleStartDM,
    onOpenSidebar: shell.openSidebar,
  }
}
