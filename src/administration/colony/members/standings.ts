import type { OwnRights } from '@/core/ownRights'
import type { CurrentUser, Person, Role } from '@/core/records'
import { permissionsOf, rankOf, type Standing } from '@/core/rights'
import { builtInStandings } from '../../standingName'
import { mayGrantAll } from '../roles/rolePermissions'

/** Nobody makes of somebody else what can do more than they can themselves. */
export function standingsToGive(may: OwnRights, roles: Role[]): string[] {
  const isWithinReach = (role: string) => mayGrantAll(may, permissionsOf({ userId: '', role, roleId: null }))
  const offered = Object.keys(builtInStandings).filter((role) => (role === 'owner' ? may('own') : isWithinReach(role)))
  return [...offered, ...roles.filter(({ permissions = [] }) => mayGrantAll(may, permissions)).map(({ name }) => name)]
}

const standingOf = ({ id, role = 'member', roleId = null }: Person, roles: Role[]): Standing => ({
  userId: id,
  role: roleId ? 'member' : role,
  roleId,
  rolePermissions: roles.find((one) => one.id === roleId)?.permissions,
})

/** On whom the signed-in person may act: nobody does on somebody of the same or a higher rank. */
export function ranksBelow(members: Person[], roles: Role[], currentUser: CurrentUser | null): (member: Person) => boolean {
  const own = members.find(({ id }) => id === currentUser?.id)
  const ownRank = own ? rankOf(standingOf(own, roles)) : -1
  return (member) => rankOf(standingOf(member, roles)) < ownRank
}
