/*
 * Lists, sets and lifts the bans of one colony. Each route first asks `rights.colony` for the
 * 'ban' right and works with the colony that it returns. Setting a ban also ends the membership,
 * invitations and join requests of the person. Both setting and lifting are written to the audit
 * log and sent live to the colony's admins.
 */
import type { Ban } from '@/core/records'
import { complete, name, text } from '../fields'
import { newId } from '../ids'
import { fullName } from '../people'
import { forbidden, Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'

export function banRoutes({ routes, store, people, rights, colonies, audit, live }: Service): void {
  const answer = (ban: Ban): Ban => ({ ...ban, username: store.accounts.get(ban.userId)?.username ?? '', userEmail: '' })

  routes.get('/v1/colony/colonies/:id/bans', ({ me, params }) =>
    store.bans
      .find({ colonyId: rights.colony(me, params.id, 'ban').id })
      .map(answer)
      .reverse(),
  )

  routes.post('/v1/colony/colonies/:id/bans', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'ban')
    const { reason, ...meant } = complete(body, { userId: name(100), userName: text(100), reason: text(500) })
    // The name counts only when the id finds no account. Without a name, the id itself is tried as
    // one.
    const targetUsername = meant.userName || meant.userId
    const account = store.accounts.get(meant.userId) ?? people.called({ targetUserId: '', targetUsername })
    if (!account) throw new Refusal(422, 'Tidak ada orang dengan nama itu.')
    const userId = account.id
    const member = rights.membership(userId, colony.id)
    if (userId === me.id) throw forbidden('Kamu tidak bisa memblokir dirimu sendiri.')
    // People who never joined can be banned too; only a member has to be compared with the caller.
    if (member) rights.requireAbove(me, member)

    const person = { userId, userName: fullName(account), userEmail: '' }
    const by = { reason, bannedByName: fullName(me), createdAt: new Date().toISOString() }
    // The old row goes first, so a person has one ban per colony: a second ban replaces the reason
    // and the time.
    store.bans.remove({ colonyId: colony.id, userId })
    const ban = store.bans.add({ id: newId('ban'), colonyId: colony.id, ...person, ...by })
    if (member) colonies.removeMember(colony, userId)
    colonies.closeInvitationsOf(colony, userId)
    colonies.forgetRequestsOf(colony, userId)
    audit(colony.id, me, 'MEMBER_BAN', person.userName, { reason: ban.reason })
    live.send(rights.adminsOf(colony.id), 'COMMUNITY_USER_BANNED', { hubId: colony.id, userId })
    return answer(ban)
  })

  routes.delete('/v1/colony/colonies/:id/bans/:userId', ({ me, params }) => {
    const colony = rights.colony(me, params.id, 'ban')
    const ban = store.bans.first({ colonyId: colony.id, userId: params.userId })
    // Lifting a ban that isn't there succeeds, without a log entry or a live message.
    if (!ban) return ok
    store.bans.remove({ id: ban.id })
    audit(colony.id, me, 'MEMBER_UNBAN', ban.userName)
    live.send(rights.adminsOf(colony.id), 'COMMUNITY_USER_UNBANNED', { hubId: colony.id, userId: params.userId })
    return ok
  })
}
