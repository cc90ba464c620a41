import { useState } from 'react'
import type { Colony } from '@/core/records'
import { membersApi } from '@/core/services/membersApi'
import { occasionOf, useLoad } from '@/core/useLoad'

/** Colony -> ids of its members. Asked for once in a visit, and anew for somebody who is in none: they may have just joined. */
const memberIds = new Map<string, Promise<string[] | null>>()

async function loadMemberIds(colonyId: string): Promise<string[] | null> {
  const members = await membersApi.getColonyMembers(colonyId)
  if (!members) memberIds.delete(colonyId)
  return members?.map(({ id }) => id) ?? null
}

function membersOf(colonyId: string): Promise<string[] | null> {
  const ids = memberIds.get(colonyId) ?? loadMemberIds(colonyId)
  memberIds.set(colonyId, ids)
  return ids
}

/** Null when a list is missing. */
async function idsSharedWith(peerId: string, colonies: Colony[]): Promise<string[] | null> {
  const lists = await Promise.all(colonies.map(async ({ id }) => ({ id, members: await membersOf(id) })))
  if (lists.some(({ members }) => !members)) return null
  return lists.filter(({ members }) => members?.includes(peerId)).map(({ id }) => id)
}

/** The reader's colonies that the other person belongs to as well; nothing until that is known. */
export function useSharedColonies(peerId: string, colonies: Colony[]): Colony[] | undefined {
  const [shared, setShared] = useState<{ peerId: string; colonyIds: string[] }>()
  useLoad(occasionOf(peerId, ...colonies.map(({ id }) => id)), async (isCurrent) => {
    const isRemembered = colonies.some(({ id }) => memberIds.has(id))
    let colonyIds = await idsSharedWith(peerId, colonies)
    if (isRemembered && colonyIds?.length === 0) {
      memberIds.clear()
      colonyIds = await idsSharedWith(peerId, colonies)
    }
    if (isCurrent() && colonyIds) setShared({ peerId, colonyIds })
  })
  return shared?.peerId === peerId ? colonies.filter(({ id }) => shared.colonyIds.includes(id)) : undefined
}
