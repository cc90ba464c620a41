/*
 * Serves colonies themselves: listing, founding, changing, deleting, leaving and joining. The
 * routes read the body and check who asks; `colonies` and `joining` do the work. Colonies go out
 * through `colonies.answer`, made for the account that asks.
 */
import type { ColonyRecord } from '@/core/records'
import { colonyShape, emojisShape, newColonyShape } from '../colonyShapes'
import { changes, complete, text } from '../fields'
import { madeOnce } from '../madeOnce'
import { forbidden, Refusal } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { StoredColony } from '../store/rows'

export function coloniesRoutes({ routes, store, rights, colonies, joining, audit }: Service): void {
  routes.get('/v1/colony/colonies', ({ me }) =>
    store.members.find({ userId: me.id }).flatMap(({ colonyId }) => {
      // A membership whose colony is gone is skipped instead of failing the whole list.
      const colony = store.colonies.get(colonyId)
      return colony ? [colonies.answer(colony, me.id)] : []
    }),
  )

  routes.get('/v1/colony/colonies/discover', () => colonies.directory())

  routes.post('/v1/colony/colonies', ({ me, body }) => {
    // An `isPublic` that was sent wins. Otherwise only the visibility 'public' makes the colony
    // public; a missing one doesn't.
    const { visibility, isPublic = visibility === 'public' } = changes(body, colonyShape)
    const sent = complete(body, emojisShape).emojis.map((emoji) => ({ ...emoji, url: emoji.url || emoji.char }))
    const found = () => colonies.found(me, { ...complete(body, newColonyShape), isPublic, emojis: sent })
    const { id } = madeOnce(store, me, body, store.colonies, found)
    return colonies.answer(rights.colony(me, id, 'belong'), me.id) // whoever repeats it may have left since
  })

  routes.put('/v1/colony/colonies/:id', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'belong')
    // Split off because it takes another right: default permissions go through `requireGrant`,
    // everything else needs 'manageColony'.
    const { defaultPermissions, ...given } = changes(body, colonyShape)
    if (Object.keys(given).length > 0) rights.colony(me, colony.id, 'manageColony')
    if (defaultPermissions) requireGrant(me.id, colony, defaultPermissions)
    return colonies.answer(colonies.change(me, colony, { ...given, ...(defaultPermissions && { defaultPermissions }) }), me.id)
  })

  function requireGrant(userId: string, colony: StoredColony, permissions: string[]): void {
    const member = rights.membership(userId, colony.id)
    // Only what is new must be the caller's to grant. With [A, B] stored and [B, C] sent, that is
    // C; taking A away needs just the right over roles.
    const added = permissions.filter((permission) => !colony.defaultPermissions.includes(permission))
    const isAllowed = member && rights.may(userId, 'manageRoles', colony) && rights.canGrant(member, colony, added)
    if (!isAllowed) throw forbidden()
  }

  routes.delete('/v1/colony/colonies/:id', ({ me, params }) => {
    const colony = store.colonies.get(params.id)
    // A colony that is already gone isn't an error, so deleting twice gives the same answer.
    if (colony && colony.ownerId !== me.id) throw forbidden('Hanya pemilik yang bisa menghapus colony ini.')
    if (colony) colonies.remove(colony)
    return ok
  })

  routes.post('/v1/colony/colonies/:id/leave', ({ me, params }) => {
    const colony = store.colonies.get(params.id)
    if (!colony || !rights.membership(me.id, colony.id)) return ok
    // The owner is turned away before anything is removed, so no colony is left without its owner
    // among the members.
    if (colony.ownerId === me.id) throw forbidden('Pemilik tidak bisa keluar. Serahkan dulu colony ini kepada orang lain.')
    colonies.removeMember(colony, me.id)
    audit(colony.id, me, 'COLONY_LEFT', colony.name)
    return ok
  })

  routes.post('/v1/colony/colonies/join', ({ me, body }) => {
    const { inviteCode, colonyId } = complete(body, { inviteCode: text(100), colonyId: text(100) })
    const colony = joining.join(me, inviteCode.trim(), colonyId)
    // `join` hands some refusals back as a value instead of throwing them; those are passed on as
    // they are.
    return colony instanceof Refusal ? colony : { colony: colonies.answer(colony, me.id) satisfies ColonyRecord }
  })
}
