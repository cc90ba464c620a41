import type { MembersSidebarPanelProps } from '../../layout/regions/MembersSidebarPanel'
import type { ControllerState } from '../useControllerState'

export function useMembersSidebarProps({ shown, shell, session, people, home, colonyModals }: ControllerState): MembersSidebarPanelProps {
  'use memo'
  return {
    isDmMode: people.isDmMode,
    activeDmUserId: people.activeDmUserId,
    activeDmMember: people.activeDmMember,
    displayMembers: people.displayMembers,
    allKnownMembers: people.allKnownMembers,
    friends: home.friends.allFriends,
    currentUser: session.currentUser,
    activeChannel: shown.activeChannel,
    setIsMobileMembersOpen: shell.setIsMobileMembersOpen,
    setShowMemberList: shell.setShowMemberList,
    handleStartDM: people.handleStartDM,
    onAddMemberToGroup: people.handleAddMemberToGroupDM,
    onLeaveGroup: people.handleCloseDM,
    setIsInviteOpen: colonyModals.setIsInviteOpen,
  }
}
