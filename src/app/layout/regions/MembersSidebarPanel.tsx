import type { Channel, Colony, CurrentUser, Person } from '@/core/records'
import { UserAvatar } from '@/ui/people/UserAvatar'
import type { Translate } from '@/ui/translation/translate'
import type { DisplayMember } from '../../controller/peopleLists'
import type { Peer } from '../../controller/useDirectMessages'

export type MembersSidebarPanelProps = {
  isDmMode: boolean
  activeDmUserId: string | null
  activeDmMember: Person | undefined
  displayMembers: DisplayMember[]
  currentUser: CurrentUser | null
  colonies: Colony[]
  activeChannel: Channel | undefined
  setActiveColonyId(id: string): void
  setIsMobileMembersOpen(isOpen: boolean): void
  setShowMemberList(isShown: boolean): void
  handleStartDM(peer: Peer): void
  onAddMemberToGroup(userId: string): void
  onLeaveGroup(channelId: string): void
  t: Translate
}

export function MembersSidebarPanel({ displayMembers, t }: MembersSidebarPanelProps) {
  return (
    <aside className="flex h-full min-h-0 flex-col">
      <header className="flex h-12 shrink-0 items-center border-b border-line px-4 text-sm font-semibold">
        {t('Anggota Colony')} ({displayMembers.length})
      </header>
      <ul className="min-h-0 flex-1 overflow-y-auto p-2">
        {displayMembers.map((member) => (
          <li key={member.id} className="flex h-10.5 items-center gap-2.5 px-2">
            <UserAvatar name={member.name} imageUrl={member.avatar} size={28} status={member.status} showStatus />
            <div className="min-w-0">
              <p className="truncate text-sm/4.5 font-medium">{member.name}</p>
              {member.username && <p className="truncate text-xs/4 text-quiet">@{member.username}</p>}
            </div>
          </li>
        ))}
      </ul>
    </aside>
  )
}
