/*
 * Gathers what the member sidebar shows, for a colony's channel as well as for a conversation;
 * isDmMode and the two activeDm values tell the panel which of them it has.
 */
import type { MembersSidebarPanelProps } from '../../layout/regions/MembersSidebarPanel'
import type { ControllerState } from '../useControllerState'

export function useMembersSidebarProps({
  shown,
  shell,
  session,
  directMessages,
  home,
  colonyModals,
}: ControllerState): MembersSidebarPanelProps {
  'use memo'
  // onLeaveGroup is the same handler that closes a conversation, so a change to handleCloseDM also
  // changes how a group is left.
  return {
    isDmMode: directMessages.isDmMode,
    activeDmUserId: directMessages.activeDmUserId,
    activeDmMember: directMessages.activeDmMember,
    displayMembers: directMessages.displayMembers,
    people: directMessages.people,
    friends: home.friends.confirmedFriends,
    currentUser: session.currentUser,
    activeChannel: shown.activeChannel,
    setIsMobileMembersOpen: shell.setIsMobileMembersOpen,
    setShowMemberList: shell.setShowMemberList,
    handleStartDM: directMessages.handleStartDM,
    onAddMemberToGroup: directMessages.handleAddMemberToGroupDM,
    onLeaveGroup: directMessages.handleCloseDM,
    setIsInviteOpen: colonyModals.setIsInviteOpen,
  }
}
