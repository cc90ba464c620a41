import type { KnownText } from '@/core/KnownText'
import type { Person } from '@/core/records'

/** A colony's member as the list shows one. */
export type ShownMember = Person & { roleLabel?: string }

type Group = { title: KnownText; holds(member: ShownMember): boolean }

/** The first group that holds a member shows it: a standing counts more than whether somebody is here. */
const groups: Group[] = [
  { title: 'Pemilik Colony', holds: ({ role }) => role === 'owner' },
  { title: 'Admin Colony', holds: ({ role }) => role === 'admin' },
  { title: 'Bot & Integrasi', holds: ({ role }) => role === 'bot' },
  { title: 'Online', holds: ({ status }) => status !== 'offline' },
  { title: 'Offline', holds: () => true },
]

export function groupMembers(members: ShownMember[]): { title: KnownText; members: ShownMember[] }[] {
  const placed = members.map((member) => ({ member, group: groups.find(({ holds }) => holds(member)) }))
  return groups
    .map((group) => ({ title: group.title, members: placed.filter((one) => one.group === group).map(({ member }) => member) }))
    .filter((group) => group.members.length > 0)
}
