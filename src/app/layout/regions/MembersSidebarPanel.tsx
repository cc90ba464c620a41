import type { Channel, CurrentUser, Friend, Person } from '@/core/records'
import type { Peer } from '@/core/whereabouts'
import { loadLater } from '@/ui/loadLater'
import type { Translate } from '@/ui/translation/translate'
import type { DisplayMember } from '../../controller/peopleLists'

const GroupDmMembersPanel = loadLater(async () => (await import('@/chat/members/GroupDmMembersPanel')).GroupDmMembersPanel)
const MemberList = loadLater(async () => (await import('@/chat/members/MemberList')).MemberList)
const PeerPanel = loadLater(async () => (await import('@/chat/members/PeerPanel')).PeerPanel)

export type MembersSidebarPanelProps = {
  isDmMode: boolean
  activeDmUserId: string | null
  activeDmMember: Person | undefined
  displayMembers: DisplayMember[]
  allKnownMembers: Person[]
  friends: Friend[]
  currentUser: CurrentUser | null
  activeChannel: Channel | undefined
  setIsMobileMembersOpen(isOpen: boolean): void
  setShowMemberList(isShown: boolean): void
  handleStartDM(peer: Peer): void
  onAddMemberToGroup(userId: string): void
  onLeaveGroup(channelId: string): void
  setIsInviteOpen(isOpen: boolean): void
  t: Translate
}

/** Who takes part in what is open. */
export function MembersSidebarPanel(props: MembersSidebarPanelProps) {
  const { activeChannel, isDmMode, activeDmUserId, activeDmMember, handleStartDM, t } = props
  const close = () => {
    props.setShowMemberList(false)
    props.setIsMobileMembersOpen(false)
  }
  if (activeChannel?.isGroupDm) {
    return (
      <GroupDmMembersPanel
        channel={activeChannel}
        members={props.friends}
        knownPeople={props.allKnownMembers}
        currentUser={props.currentUser}
        onAddMember={props.onAddMemberToGroup}
        onLeaveGroup={props.onLeaveGroup}
        onStartDM={handleStartDM}
        onClose={close}
        t={t}
      />
    )
  }
  if (isDmMode && activeDmUserId) {
    return <PeerPanel person={activeDmMember ?? { id: activeDmUserId, name: activeChannel?.name ?? '' }} onClose={close} t={t} />
  }
  const invite = () => {
    props.setIsMobileMembersOpen(false)
    props.setIsInviteOpen(true)
  }
  return <MemberList displayMembers={props.displayMembers} onInviteClick={invite} onStartDM={handleStartDM} t={t} />
}
