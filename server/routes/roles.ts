/*
 * Lists a colony's roles for its members and lets those with the right to manage roles create,
 * change and delete them. Each write passes `check`, which weighs the affected permissions against
 * the caller's own, and new or changed names must also be unique within the colony. Changes that
 * touch the people holding a role run inside `colonies.changeStandings`, with the holders
 * collected beforehand. After that the colony is told and the audit entry written.
 */
import type { Role } from '@/core/records'
import { changes, complete, name, number, permissions, text } from '../fields'
import { newId } from '../ids'
import { madeOnce } from '../madeOnce'
import { forbidden, Refusal } from '../refusal'
import { grows, requireRoom } from '../requireRoom'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, StoredColony } from '../store/rows'

const roleShape = { name: name(), color: text(60), permissions, position: number(0, 10_000) }
const taken = ['owner', 'admin', 'moderator', 'member', 'bot', 'everyone', 'here']

export function roleRoutes({ routes, store, rights, colonies, audit }: Service): void {
  const rolesOf = (colony: StoredColony) => store.roles.find({ colonyId: colony.id }).sort((a, b) => a.position - b.position)
  const holdersOf = ({ colonyId, id }: Role) => store.members.find({ colonyId, roleId: id })

  function requireOwnName(colony: StoredColony, wanted = '', ownId?: string): void {
    // A role is not compared with itself, so saving it under its present name works. Case and
    // outer spaces do not count: " Tim " clashes with "tim".
    const isSame = (role: { id: string; name: string }) =>
      role.id !== ownId && role.name.trim().toLowerCase() === wanted.trim().toLowerCase()
    if (rolesOf(colony).some(isSame)) throw new Refusal(409, 'Nama peran ini sudah dipakai.')
  }

  /** What people lack themselves they neither give to a role nor take from it: others may hold it above them. */
  function check(
    me: Account,
    colony: StoredColony,
    { name: wanted = '', permissions = [] }: { name?: string; permissions?: string[] },
  ): void {
    if (taken.includes(wanted.toLowerCase().replace(/^@/, ''))) throw new Refusal(409, 'Nama ini milik peran bawaan. Pilih nama lain.')
    const own = rights.membership(me.id, colony.id)
    if (!own || !rights.canGrant(own, colony, permissions)) throw forbidden('Kamu tidak bisa mengatur izin yang tidak kamu punya.')
  }

  routes.get('/v1/colony/colonies/:id/roles', ({ me, params }) => rolesOf(rights.colony(me, params.id, 'belong')))

  routes.post('/v1/colony/colonies/:id/roles', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'manageRoles')
    const made = madeOnce(store, me, body, store.roles, () => {
      const given = complete(body, roleShape)
      check(me, colony, given)
      requireOwnName(colony, given.name)
      // The position comes last and overrides the one in the body. It is counted before the add,
      // so in a colony with three roles the new one gets position 3.
      const role = store.roles.add({ id: newId('role'), colonyId: colony.id, ...given, position: rolesOf(colony).length })
      // Counted after the add, so that the new role is included.
      requireRoom(store.roles.size({ colonyId: colony.id }))
      colonies.tellRoles(colony)
      audit(colony.id, me, 'ROLE_CREATED', role.name, { color: role.color })
      return role
    })
    rights.colony(me, made.colonyId, 'manageRoles') // whoever repeats it may have left since
    return made
  })

  routes.put('/v1/colony/colonies/:id/roles/:roleId', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'manageRoles')
    const role = store.roles.get(params.roleId)
    if (role?.colonyId !== colony.id) throw forbidden('Peran ini sudah tidak ada.')
    const given = changes(body, roleShape)
    // Without permissions in the body the present ones stand in. A mere rename then has no
    // differing permissions and concerns no holder.
    const { name, permissions = role.permissions } = given
    const isKept = (permission: string) => permissions.includes(permission) && role.permissions.includes(permission)
    // Collects what is added and what is taken away, since the caller must be entitled to both. If
    // the role has a and b and the body asks for b and c, then a and c differ.
    const differing = [...permissions, ...role.permissions].filter((permission) => !isKept(permission))
    // An unchanged name is passed as empty, so it is not held against the list of built-in names
    // again.
    check(me, colony, { name: name === role.name ? '' : name, permissions: differing })
    requireOwnName(colony, name, role.id)
    const concerned = differing.length > 0 ? holdersOf(role).map(({ userId }) => userId) : []
    colonies.changeStandings(colony, () => void store.roles.change(role, given), concerned)
    const changed = { ...role, ...given }
    if (grows(role, changed)) requireRoom(store.roles.size({ colonyId: colony.id }))
    colonies.tellRoles(colony)
    audit(colony.id, me, 'ROLE_UPDATED', changed.name, { color: changed.color })
    return changed
  })

  /** Whoever held it becomes a plain member. */
  routes.delete('/v1/colony/colonies/:id/roles/:roleId', ({ me, params }) => {
    const colony = rights.colony(me, params.id, 'manageRoles')
    const role = store.roles.get(params.roleId)
    // A role that is already gone counts as deleted, so a repeated request succeeds. A change to
    // such a role is refused instead.
    if (role?.colonyId !== colony.id) return ok
    // Deleting a role takes all its permissions from its holders, so the caller needs every one of
    // them.
    check(me, colony, { permissions: role.permissions })
    // Read before the removal: once `roleId` is null, this search would no longer find them, and
    // their ids are still needed below.
    const holders = holdersOf(role)
    const removeRole = () => {
      // Members let go of the role before it disappears, so that none points to a role that does
      // not exist.
      for (const member of holders) store.members.change(member, { roleId: null })
      store.roles.remove({ id: role.id })
    }
    const concerned = holders.map(({ userId }) => userId)
    colonies.changeStandings(colony, removeRole, concerned)
    colonies.tellRoles(colony)
    audit(colony.id, me, 'ROLE_DELETED', role.name)
    return ok
  })
}
