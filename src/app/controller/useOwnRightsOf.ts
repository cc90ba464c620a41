/*
 * Works out what the signed-in person may do in the open colony, from their entry among the
 * members and the permissions of their role. One load refreshes colonies and members, a second
 * fetches roles, and both depend on a counter that rises when the person returns or an event
 * touches their own standing. Socket events also patch the lists in place, so a new role shows
 * before any answer has come.
 */
import { useRef, useState } from 'react'
import { type OwnRights, ownRightsIn } from '@/core/ownRights'
import type { CurrentUser, Person, Role } from '@/core/records'
import { colonyAdministration } from '@/core/services/colony/colonyAdministration'
import { changeColony } from '@/core/services/colony/colonyCache'
import { colonyRecords } from '@/core/services/colony/colonyRecords'
import { membersApi } from '@/core/services/membersApi'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { occasionOf, useLoad } from '@/core/useLoad'
import { useReturns } from '@/core/useReturns'
import type { useColonyChannelState } from './useColonyChannelState'

type Input = ReturnType<typeof useColonyChannelState> & { socket: AppSocket; currentUser: CurrentUser | null; isHome: boolean }

/** A hook of its own, so that the compiler memoises the result: every row of the sidebar reads these rights. */
function useRemembered({ colony, currentUser, member, rolePermissions, isAwaited }: Parameters<typeof ownRightsIn>[0]): OwnRights {
  'use memo'
  return ownRightsIn({ colony, currentUser, member, rolePermissions, isAwaited })
}

/**
 * What the signed-in person may do where they are. Their standing, their role and its permissions are looked up when they
 * open a colony or come back to the page, and when the service tells that one of them has changed.
 */
export function useOwnRightsOf({ socket, activeColony: colony, members, setMembersByColony, currentUser, isHome }: Input): OwnRights {
  const [rolesByColony, setRolesByColony] = useState<Record<string, Role[]>>({})
  const [changes, setChanges] = useState(0)
  const returns = useReturns() + changes
  const colonyId = isHome ? '' : colony?.id
  // State rather than a plain constant: it keeps the colony of the first render, however often the
  // place changes later.
  const [start] = useState(colonyId)
  const isFirst = useRef(true)
  useLoad(occasionOf(currentUser?.id, colonyId, returns), async (isCurrent) => {
    // Skipped only on the first run, with nothing counted yet and the starting colony still open.
    // If the colony id has changed by then, the load goes ahead.
    const isLoaded = isFirst.current && returns === 0 && colonyId === start // with all the rest
    isFirst.current = false
    if (isLoaded) return
    await colonyRecords.loadColonies(currentUser?.id)
    // Merely opening another colony, with the counter still at 0, fetches no members here.
    const answer = returns > 0 && colonyId ? await membersApi.getColonyMembers(colonyId) : null
    if (colonyId && answer && isCurrent()) setMembersByColony((lists) => ({ ...lists, [colonyId]: answer }))
  })

  const member = members.find(({ id }) => id === currentUser?.id)
  const roleId = member?.roleId ?? ''
  // A colony whose members were never loaded stays absent, since mapping over its missing list
  // would throw.
  const changeMembers = (place: string, change: (person: Person) => Person) =>
    setMembersByColony((lists) => (lists[place] ? { ...lists, [place]: lists[place].map(change) } : lists))
  useSocketEvent(socket, 'COMMUNITY_MEMBER_UPDATED', ({ colonyId: place, userId, role, roleId }) => {
    changeMembers(place, (person) => (person.id === userId ? { ...person, role, roleId } : person))
    if (userId !== currentUser?.id) return
    changeColony(place, (known) => ({ ...known, role: role === 'owner' || role === 'admin' ? role : 'member' }))
    if (isHome) void colonyRecords.loadColonies(userId)
    setChanges(changes + 1)
  })
  // Somebody whose role is no longer among the announced ones falls back to 'member' with a null
  // roleId; people without a roleId are left as they were.
  useSocketEvent(socket, 'COMMUNITY_COLONY_UPDATED', ({ colonyId: place, roles }) => {
    if (!roles) return
    changeMembers(place, (person) => {
      const role = roles.find(({ id }) => id === person.roleId)
      return person.roleId ? { ...person, role: role?.name ?? 'member', roleId: role?.id ?? null } : person
    })
    if (roleId && place === colonyId) setChanges(changes + 1)
  })
  useLoad(occasionOf(colonyId, roleId, returns), async (isCurrent) => {
    if (!colonyId) return
    const answer = await colonyAdministration.getRoles(colonyId)
    if (isCurrent()) setRolesByColony((lists) => ({ ...lists, [colonyId]: answer }))
  })
  const roles = rolesByColony[colonyId ?? '']
  const rolePermissions = roles?.find(({ id }) => id === roleId)?.permissions
  // A member without a role has roleId '' and waits for no roles; one with a role waits until the
  // colony's roles are there.
  const isAwaited = !member || (roleId !== '' && !roles)
  return useRemembered({ colony, currentUser, member, rolePermissions, isAwaited })
}
