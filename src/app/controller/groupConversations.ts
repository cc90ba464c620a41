import { dmCategory } from '@/core/channelLists'
import { randomCharacters } from '@/core/ids'
import { homeColonyId } from '@/core/localCache'
import type { Channel, CurrentUser } from '@/core/records'

type Named = { id: string; name?: string; username?: string | null }

const descriptionOf = (memberIds: string[]): string => `Grup DM dengan ${memberIds.length} anggota`

function namesOf(memberIds: string[], user: CurrentUser | null, people: Named[]): string {
  const nameOf = (id: string) => {
    if (id === user?.id) return user.name || 'Anda'
    const person = people.find((one) => one.id === id)
    return person?.name || person?.username || id
  }
  return memberIds.slice(0, 3).map(nameOf).join(', ')
}

export function makeGroup(name: string, others: string[], user: CurrentUser | null, people: Named[]): Channel {
  const dmUserIds = [...new Set([user?.id ?? '', ...others])].filter(Boolean)
  return {
    id: `gdm-${Date.now()}-${randomCharacters(4)}`,
    name: name.trim() || namesOf(dmUserIds, user, people) || 'Grup DM',
    description: descriptionOf(dmUserIds),
    category: dmCategory,
    colonyId: homeColonyId,
    isDirectMessage: true,
    isGroupDm: true,
    dmUserIds,
    ownerId: user?.id,
    type: 'text',
  }
}

export const withGroupMembers = (dmUserIds: string[]) => ({ dmUserIds, description: descriptionOf(dmUserIds) })
