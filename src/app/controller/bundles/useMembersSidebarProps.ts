import type { MembersSidebarPanelProps } from '../../layout/regions/MembersSidebarPanel'
import type { ControllerState } from '../ControllerState'

export function useMembersSidebarProps({
  places,
  shown,
  shell,
  session,
  people,
  home,
  colonyModals,
  language,
}: ControllerState): MembersSidebarPanelProps {
  'use memo'
  return {
    isDmMode: people.isDmMode,
    activeDmUserId: people.activeDmUserId,
    activeDmMember: people.activeDmMember,
    displayMembers: people.displayMembers,
    allKnownMembers: people.allKnownMembers,
    friends: home.friends.allFriends,
    currentUser: session.currentUser,
    colonies: places.colonies,
    activeChannel: shown.activeChannel,
    setActiveColonyId: places.setActiveColonyId,
    setIsMobileMembersOpen: shell.setIsMobileMembersOpen,
    setShowMemberList: shell.setShowMemberList,
    handleStartDM: people.handleStartDM,
    onAddMemberToGroup: people.handleAddMemberToGroupDM,
    onLeaveGroup: people.handleCloseDM,
    setIsInviteOpen: colonyModals.setIsInviteOpen,
    t: language.t,
  }
}
