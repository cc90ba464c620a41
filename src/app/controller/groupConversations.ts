/*
 * Builds the record of a new group conversation, with a name made from its members when none was
 * given.
 */
import { dmCategory } from '@/core/channelLists'
import { randomCharacters } from '@/core/ids'
import { homeColonyId } from '@/core/localCache'
import { withGroupMembers } from '@/core/outbox/groupShelf'
import type { Channel, CurrentUser } from '@/core/records'

type Named = { id: string; name?: string; username?: string | null }

/**
 * Names at most three members, in their order; someone unknown appears by id, and the user without
 * a name as 'Anda'.
 */
function namesOf(memberIds: string[], user: CurrentUser | null, people: Named[]): string {
  const nameOf = (id: string) => {
    if (id === user?.id) return user.name || 'Anda'
    const person = people.find((one) => one.id === id)
    return person?.name || person?.username || id
  }
  return memberIds.slice(0, 3).map(nameOf).join(', ')
}

export function makeGroup(name: string, others: string[], user: CurrentUser | null, people: Named[]): Channel {
  // The user comes first and nobody twice: for u1 with ['u2', 'u1', 'u3'] this gives u1, u2, u3.
  // Without a user the empty id is filtered out.
  const dmUserIds = [...new Set([user?.id ?? '', ...others])].filter(Boolean)
  // The random characters keep apart two groups made in the same millisecond. A name of spaces
  // alone counts as none, and 'Grup DM' is left for a group without members.
  return {
    id: `gdm-${Date.now()}-${randomCharacters(4)}`,
    name: name.trim() || namesOf(dmUserIds, user, people) || 'Grup DM',
    category: dmCategory,
    colonyId: homeColonyId,
    isDirectMessage: true,
    isGroupDm: true,
    ...withGroupMembers(dmUserIds),
    ownerId: user?.id,
    type: 'text',
  }
}
