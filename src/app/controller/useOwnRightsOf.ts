import { useRef, useState } from 'react'
import { type OwnRights, ownRightsIn } from '@/core/ownRights'
import type { CurrentUser, Role } from '@/core/records'
import { colonyAdministration } from '@/core/services/colony/colonyAdministration'
import { colonyRecords } from '@/core/services/colony/colonyRecords'
import { membersApi } from '@/core/services/membersApi'
import { occasionOf, useLoad } from '@/core/useLoad'
import { useReturns } from '@/core/useReturns'
import type { useColonyChannelState } from './useColonyChannelState'

type Input = ReturnType<typeof useColonyChannelState> & { currentUser: CurrentUser | null; isHome: boolean }

/** A hook of its own, so that the compiler memoises the result: every row of the sidebar reads these rights. */
function useRemembered({ colony, currentUser, member, rolePermissions, isAwaited }: Parameters<typeof ownRightsIn>[0]): OwnRights {
  'use memo'
  return ownRightsIn({ colony, currentUser, member, rolePermissions, isAwaited })
}

/**
 * What the signed-in person may do where they are. Nobody is told when their role or its permissions change: both are
 * looked up when they open a colony or come back to the page.
 */
export function useOwnRightsOf({ activeColony: colony, members, setMembersByColony, currentUser, isHome }: Input): OwnRights {
  const [rolesByColony, setRolesByColony] = useState<Record<string, Role[]>>({})
  const returns = useReturns()
  const colonyId = isHome ? '' : colony?.id
  const [start] = useState(colonyId)
  const isFirst = useRef(true)
  useLoad(occasionOf(currentUser?.id, colonyId, returns), async () => {
    const isLoaded = isFirst.current && returns === 0 && colonyId === start // with all the rest
    isFirst.current = false
    if (isLoaded) return
    await colonyRecords.loadColonies(currentUser?.id)
    const answer = returns > 0 && colonyId ? await membersApi.getColonyMembers(colonyId) : null
    if (colonyId && answer) setMembersByColony((lists) => ({ ...lists, [colonyId]: answer }))
  })

  const member = members.find(({ id }) => id === currentUser?.id)
  const roleId = member?.roleId ?? ''
  useLoad(occasionOf(colonyId, roleId, returns), async () => {
    if (!colonyId) return
    const answer = await colonyAdministration.getRoles(colonyId)
    setRolesByColony((lists) => ({ ...lists, [colonyId]: answer }))
  })
  const roles = rolesByColony[colonyId ?? '']
  const rolePermissions = roles?.find(({ id }) => id === roleId)?.permissions
  const isAwaited = !member || (roleId !== '' && !roles)
  return useRemembered({ colony, currentUser, member, rolePermissions, isAwaited })
}
