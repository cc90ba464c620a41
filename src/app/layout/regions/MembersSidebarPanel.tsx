/*
 * Chooses what stands beside the open conversation: the members of a group, the profile of one
 * person, or the list of members. The cases are tried in that order and the first that fits
 * returns. What a click does is put together here from the caller's setters, the profile and
 * whereabouts hooks and a window event, so the three panels receive plain callbacks.
 */
import type { Channel, CurrentUser, Friend, Person } from '@/core/records'
import { type Peer, useWhereabouts } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import { useProfiles } from '@/profiles/useProfiles'
import { loadLater } from '@/ui/loadLater'
import type { DisplayMember } from '../../controller/peopleLists'

const GroupDmMembersPanel = loadLater(async () => (await import('@/chat/members/GroupDmMembersPanel')).GroupDmMembersPanel)
const MemberList = loadLater(async () => (await import('@/chat/members/MemberList')).MemberList)
const UserProfilePanel = loadLater(async () => (await import('@/profiles/side-panel/UserProfilePanel')).UserProfilePanel)

export type MembersSidebarPanelProps = {
  isDmMode: boolean
  activeDmUserId: string | null
  activeDmMember: Person | undefined
  displayMembers: DisplayMember[]
  people: Person[]
  friends: Friend[]
  currentUser: CurrentUser | null
  activeChannel: Channel | undefined
  setIsMobileMembersOpen(isOpen: boolean): void
  setShowMemberList(isShown: boolean): void
  handleStartDM(peer: Peer): void
  onAddMemberToGroup(userId: string): void
  onLeaveGroup(channelId: string): void
  setIsInviteOpen(isOpen: boolean): void
}

/** Who takes part in what is open. */
export function MembersSidebarPanel(props: MembersSidebarPanelProps) {
  const { activeChannel, isDmMode, activeDmUserId, currentUser, handleStartDM, setIsInviteOpen, setIsMobileMembersOpen } = props
  const { openOwnCard } = useProfiles()
  const { colonies, activeColony, openChannel } = useWhereabouts()
  // Two flags can hold this panel open, one of them for mobile. Both are cleared, or the panel
  // could stay open through the other.
  const close = () => {
    props.setShowMemberList(false)
    props.setIsMobileMembersOpen(false)
  }
  // Comes before the test for a private conversation, so a group channel gets its own panel even
  // while `isDmMode` and `activeDmUserId` are set.
  if (activeChannel?.isGroupDm) {
    return (
      <GroupDmMembersPanel
        channel={activeChannel}
        members={props.friends}
        knownPeople={props.people}
        currentUser={currentUser}
        onAddMember={props.onAddMemberToGroup}
        onLeaveGroup={props.onLeaveGroup}
        onStartDM={handleStartDM}
        onClose={close}
      />
    )
  }
  // With no person chosen, DM mode falls through to the member list. The id is enough to get in
  // here: `member` may still be undefined.
  if (isDmMode && activeDmUserId) {
    const { activeDmMember: member } = props
    // 'video' gives `isVideo: true` and 'voice' gives false. A person without a record is
    // announced with an empty name, but still with their id.
    const call = (kind: 'voice' | 'video') =>
      announce('quorvane_start_call', { peerId: activeDmUserId, peerName: member?.name ?? '', isVideo: kind === 'video' })
    return (
      <UserProfilePanel
        userId={activeDmUserId}
        member={member}
        ownId={currentUser?.id ?? ''}
        colonies={colonies}
        onStartCall={call}
        onSelectColony={(colonyId) => openChannel('', colonyId)}
        onClose={close}
      />
    )
  }
  // Clears just the mobile flag, so a list shown through `setShowMemberList` is still there after
  // the invitation.
  const invite = () => {
    setIsMobileMembersOpen(false)
    setIsInviteOpen(true)
  }
  // A click on one's own row opens one's own card instead of a conversation with oneself.
  const open = (member: DisplayMember) => (member.id === currentUser?.id ? openOwnCard() : handleStartDM(member))
  return <MemberList displayMembers={props.displayMembers} roles={activeColony?.roles} onInviteClick={invite} onStartDM={open} />
}
