/*
 * Lists a colony's members, changes their roles and removes them. Role changes and removals fetch
 * their target through `lower`, which insists on membership and on the caller standing above that
 * person. A role change then passes `requireGrant` before anything is written, and the writes run
 * together inside `colonies.changeStandings`.
 */
import type { ColonyMember } from '@/core/records'
import { complete, name } from '../fields'
import { fullName } from '../people'
import { forbidden, Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, Membership, StoredColony } from '../store/rows'

/**
 * Names with a fixed meaning; any other role name is looked up among the colony's own roles.
 */
const standings = ['owner', 'admin', 'moderator', 'member']

export function memberRoutes({ routes, store, people, friends, rights, colonies, audit }: Service): void {
  routes.get('/v1/colony/colonies/:id/members', ({ me, params }) => {
    const colony = rights.colony(me, params.id, 'belong')
    // Whoever has blocked the reader is still listed, but appears offline to them.
    const blockers = new Set(friends.blockersOf(me.id))
    return store.members.find({ colonyId: colony.id }).flatMap((member): ColonyMember[] =>
      people.open([member.userId]).map((account) => ({
        id: account.id,
        name: fullName(account),
        username: account.username,
        email: '',
        avatar: people.avatar(account),
        role: rights.standing(member),
        roleId: member.roleId,
        status: blockers.has(account.id) ? 'offline' : people.status(account),
        joinedAt: member.joinedAt,
        createdAt: account.createdAt,
        ...people.finery(account.id),
      })),
    )
  })

  routes.put('/v1/colony/colonies/:id/members/:userId/role', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'manageRoles')
    const { role } = complete(body, { role: name(100) })
    const target = lower(me, colony, params.userId)
    // `admin` is stored as the role with no `roleId`; a colony role called `Guru` is stored as
    // `member` plus that role's id. The fixed names must match exactly, while the colony's own
    // ignore case.
    const given = standings.includes(role) ? { role, roleId: null } : { role: 'member', roleId: roleCalled(colony, role) }
    // If the standing would not change, the request ends here, before the grant check, the write
    // and the audit entry.
    if (rights.standing({ ...target, ...given }) === rights.standing(target)) return ok
    requireGrant(me, colony, { ...target, ...given })
    const appoint = () => {
      // Ownership moves first: the caller becomes admin and the colony gets its new owner, then
      // the target's membership is set to owner. `requireGrant` has already made sure that the
      // caller is the present owner.
      if (role === 'owner') handOver(me, colony, target.userId)
      colonies.appoint(target, given)
    }
    colonies.changeStandings(colony, appoint, [target.userId, me.id])
    audit(colony.id, me, 'MEMBER_ROLE_CHANGE', nameOf(target), { newRole: role })
    return ok
  })

  function roleCalled(colony: StoredColony, wanted: string): string {
    const role = store.roles.find({ colonyId: colony.id }).find((known) => known.name.toLowerCase() === wanted.toLowerCase())
    if (!role) throw new Refusal(422, 'Peran ini tidak ada di colony ini.')
    return role.id
  }

  /** Only the owner makes an owner; everybody else hands out no more than they have. */
  function requireGrant(me: Account, colony: StoredColony, changed: Membership): void {
    // Without a membership of their own, the caller has nothing to hand out and is refused.
    const own = rights.membership(me.id, colony.id)
    const isAllowed =
      changed.role === 'owner' ? colony.ownerId === me.id : own && rights.canGrant(own, colony, rights.permissionsOf(changed))
    if (!isAllowed) throw forbidden('Kamu tidak bisa memberi izin yang tidak kamu punya.')
  }

  function handOver(me: Account, colony: StoredColony, ownerId: string): void {
    const own = rights.membership(me.id, colony.id)
    if (own) colonies.appoint(own, { role: 'admin', roleId: null })
    colonies.handOver(colony, ownerId)
  }

  routes.delete('/v1/colony/colonies/:id/members/:userId', ({ me, params }) => {
    const colony = rights.colony(me, params.id, 'kick')
    // Asked before `lower`, which would refuse a person who is not a member; this way a repeated
    // removal is answered with ok.
    if (!rights.membership(params.userId, colony.id)) return ok
    const target = lower(me, colony, params.userId)
    colonies.removeMember(colony, target.userId, true)
    audit(colony.id, me, 'MEMBER_KICK', nameOf(target))
    return ok
  })

  function lower(me: Account, colony: StoredColony, userId: string): Membership {
    const target = rights.membership(userId, colony.id)
    if (!target) throw forbidden('Orang ini bukan anggota colony ini.')
    rights.requireAbove(me, target)
    return target
  }

  // Falls back to an empty name when `people.open` returns no account, so the audit entry can
  // still be written.
  const nameOf = ({ userId }: Membership): string => people.open([userId]).map(fullName)[0] ?? ''
}
