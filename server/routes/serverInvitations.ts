/*
 * Invites one person into a colony and lets that person see, accept or reject the invitation. An
 * invitation is a row joining colony, invited person and inviter, and it goes away once it is
 * answered. Inviting checks membership, blocks, bans and waiting invitations before it adds a row.
 * Accepting leaves the decision to `joining.admit`, which may still refuse.
 */
import type { ServerInvitation } from '@/core/records'
import { complete, text } from '../fields'
import { newId } from '../ids'
import { fullName } from '../people'
import { forbidden, Refusal, unreachable } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'

export function serverInvitationRoutes({ routes, store, people, friends, rights, colonies, joining }: Service): void {
  routes.post('/v1/colony/colonies/:id/invite-user', ({ me, params, body }) => {
    const colony = rights.colony(me, params.id, 'invite')
    const target = people.called(complete(body, { targetUserId: text(100), targetUsername: text(200) }))
    if (!target) throw new Refusal(404, 'Tidak ada orang dengan nama itu.')
    if (rights.membership(target.id, colony.id)) return { alreadyMember: true }
    if (friends.hasBlocked(target.id, me.id)) throw unreachable()
    if (store.bans.first({ colonyId: colony.id, userId: target.id })) throw forbidden('Orang ini diblokir dari colony ini.')
    const waiting = store.serverInvitations.find({ colonyId: colony.id, userId: target.id })
    // An invitation from somebody the target has blocked does not count as waiting, because the
    // target's list hides it. Otherwise it would keep everybody else from inviting that person.
    if (waiting.some(({ inviterId }) => !friends.hasBlocked(target.id, inviterId))) return { alreadyInvited: true }
    store.serverInvitations.add({
      id: newId('sin'),
      colonyId: colony.id,
      userId: target.id,
      inviterId: me.id,
      createdAt: new Date().toISOString(),
    })
    return ok
  })

  routes.get('/v1/colony/server-invitations', ({ me }) =>
    store.serverInvitations.find({ userId: me.id }).flatMap(({ id, colonyId, inviterId, createdAt }): ServerInvitation[] => {
      const colony = store.colonies.get(colonyId)
      const inviter = store.accounts.get(inviterId)
      // An empty array makes `flatMap` skip the entry when the colony or inviter is gone or the
      // inviter is blocked. The row itself stays, so lifting the block brings it back.
      if (!colony || !inviter || friends.hasBlocked(me.id, inviterId)) return []
      const { name: serverName, description: serverDescription, iconUrl: serverIconUrl } = colony
      const sender = { inviterName: fullName(inviter), inviterUsername: inviter.username, inviterAvatar: people.avatar(inviter) }
      const membersCount = colonies.membersOf(colonyId).length
      return [{ id, serverId: colonyId, serverName, serverDescription, serverIconUrl, ...sender, membersCount, createdAt }]
    }),
  )

  routes.post('/v1/colony/server-invitations/:id/accept', ({ me, params }) => {
    const invitation = store.serverInvitations.get(params.id)
    const colony = invitation && store.colonies.get(invitation.colonyId)
    // An unknown invitation, one for somebody else and one to a vanished colony all get the same
    // answer.
    if (!colony || invitation.userId !== me.id) throw new Refusal(404, 'Undangan ini tidak dikenal.')
    const refused = joining.admit(me, colony, invitation.inviterId)
    // Removed even if `admit` returned a refusal, so an invitation can be answered only once. Had
    // `admit` thrown, this line would not be reached and the invitation would remain.
    store.serverInvitations.remove({ id: invitation.id })
    return refused ?? { success: true, hub: colonies.answer(colony, me.id) }
  })

  routes.post('/v1/colony/server-invitations/:id/reject', ({ me, params }) => {
    // Bound to the caller's id, so a foreign or unknown invitation is left alone and the answer is
    // still ok.
    store.serverInvitations.remove({ id: params.id, userId: me.id })
    return ok
  })
}
