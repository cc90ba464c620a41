/*
 * Issues, lists and revokes a colony's invites, and pauses joining or direct messages for a while.
 * Reading and revoking start from membership and then look at whether the caller manages the
 * colony or made the invite; creating needs the right to invite, and pausing the right to manage.
 * The pause is one row per colony, read back through `joining.pauseOf`.
 */
import type { Invite } from '@/core/records'
import { complete, flag, number, oneOf, orNull, time } from '../fields'
import { newCode, newId } from '../ids'
import { madeOnce } from '../madeOnce'
import { forbidden } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { StoredInvite } from '../store/rows'

const inviteShape = { maxUses: number(0, 1_000_000), expiresAt: orNull(time) }
const pauseShape = {
  isPaused: flag(),
  pauseDuration: oneOf(['1 hour', '2 hours', '4 hours', '6 hours', '12 hours', '24 hours'], '2 hours'),
  pauseDMs: flag(),
}

export function inviteRoutes({ routes, store, people, rights, joining, audit }: Service): void {
  // Swaps the creator's account id for a display name, so the id does not leave with the invite.
  const answer = ({ createdBy, ...invite }: StoredInvite): Invite => ({ ...invite, inviterName: people.face(createdBy).name })

  routes.get('/v1/colony/colonies/:id/invites', ({ me, params }) => {
    const colony = rights.colony(me, params.id, 'belong')
    const seesAll = rights.may(me.id, 'manageColony', colony)
    const invites = store.invites.history({ colonyId: colony.id }).reverse()
    // Managers see the whole list, other members just the invites they made.
    return invites.filter((invite) => seesAll || invite.createdBy === me.id).map(answer)
  })

  routes.post('/v1/colony/colonies/:id/invites', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'invite')
    const add = () => {
      const given = complete(body, inviteShape)
      const issued = { code: newCode(), uses: 0, createdAt: new Date().toISOString(), createdBy: me.id }
      const invite = store.invites.add({ id: newId('inv'), colonyId: colony.id, ...given, ...issued })
      audit(colony.id, me, 'INVITE_CREATE', invite.code)
      return invite
    }
    const invite = madeOnce(store, me, body, store.invites, add)
    rights.colony(me, invite.colonyId, 'invite') // whoever repeats it may have left since
    return answer(invite)
  })

  routes.delete('/v1/colony/colonies/:id/invites/:idOrCode', ({ me, params }) => {
    const colony = rights.colony(me, params.id, 'belong')
    // The id is tried first, then the code in capitals, so a code typed in small letters is found
    // too.
    const invite = store.invites.get(params.idOrCode) ?? store.invites.first({ code: params.idOrCode.toUpperCase() })
    // An unknown invite and one of another colony get the same ok, and nothing is removed.
    if (invite?.colonyId !== colony.id) return ok
    if (invite.createdBy !== me.id && !rights.may(me.id, 'manageColony', colony)) throw forbidden()
    store.invites.remove({ id: invite.id })
    audit(colony.id, me, 'INVITE_REVOKE', invite.code)
    return ok
  })

  routes.get('/v1/colony/colonies/:id/pause-invites', ({ me, params }) => joining.pauseOf(rights.colony(me, params.id, 'belong').id))

  routes.post('/v1/colony/colonies/:id/pause-invites', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'manageColony')
    const given = complete(body, pauseShape)
    const before = joining.pauseOf(colony.id)
    const begins = (given.isPaused && !before.isPaused) || (given.pauseDMs && !before.pauseDMs)
    // Saving the settings again must not restart a running pause. One of 2 hours begun at 10:00
    // and saved at 10:30 with the same duration keeps 10:00 as `since`; choosing 4 hours, or
    // switching on the second kind of pause, makes it 10:30.
    const goesOn = before.endsAt && !begins && given.pauseDuration === before.pauseDuration
    const since = (goesOn && store.pauses.get(colony.id)?.since) || new Date().toISOString()
    store.pauses.put({ id: colony.id, ...given, since })
    // Read again after the write, so the answer and the audit entry show the pause as `pauseOf`
    // reports it.
    const pause = joining.pauseOf(colony.id)
    audit(colony.id, me, 'HUB_UPDATED', colony.name, pause)
    return pause
  })
}
