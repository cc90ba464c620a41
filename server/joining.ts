import { hasDomain } from '@/core/mailDomains'
import type { PauseState } from '@/core/records'
import { mailDomain } from './accounts'
import type { Colonies } from './colonies'
import type { Friends } from './friends'
import { newId } from './ids'
import { Refusal } from './refusal'
import type { Rights } from './rights'
import type { Account, StoredColony, StoredInvite } from './store/rows'
import type { Store } from './store/Store'

export type Joining = ReturnType<typeof createJoining>

/** Who gets into a colony, and by which door. */
export function createJoining(store: Store, friends: Friends, rights: Rights, colonies: Colonies) {
  /** A pause ends by itself. */
  function pauseOf(colonyId: string): PauseState {
    const pause = store.pauses.get(colonyId)
    const end = pause ? Date.parse(pause.since) + Number.parseInt(pause.pauseDuration, 10) * 3_600_000 : 0
    if (!pause || end <= Date.now()) return { isPaused: false, pauseDuration: '2 hours', pauseDMs: false }
    const { isPaused, pauseDuration, pauseDMs } = pause
    return { isPaused, pauseDuration, pauseDMs, ...((isPaused || pauseDMs) && { endsAt: new Date(end).toISOString() }) }
  }

  /** Bans, pauses and an enforced sign-in count whatever the door. */
  function whyClosed(me: Account, colony: StoredColony): Refusal | undefined {
    if (store.bans.first({ colonyId: colony.id, userId: me.id })) return new Refusal(403, 'Kamu diblokir dari colony ini.')
    if (pauseOf(colony.id).isPaused) return new Refusal(403, 'Colony ini sedang tidak menerima anggota baru.')
    if (colony.ssoEnforced && !hasProvenDomain(me, colony)) {
      return new Refusal(403, 'Colony ini hanya menerima alamat email dari domainnya yang sudah terbukti.')
    }
    return undefined
  }

  function checkEntry(me: Account, colony: StoredColony): void {
    const refusal = whyClosed(me, colony)
    if (refusal) throw refusal
  }

  const departureOf = (me: Account, colony: StoredColony) => store.departures.get(`${colony.id}:${me.id}`)

  function apply(me: Account, colony: StoredColony): Refusal {
    const userId = me.id
    const waiting = store.applications.first({ colonyId: colony.id, userId, status: 'pending' })
    const createdAt = new Date().toISOString()
    if (!waiting) store.applications.add({ id: newId('app'), colonyId: colony.id, userId, answers: {}, status: 'pending', createdAt })
    return new Refusal(403, 'Permintaan bergabung sudah dikirim. Tunggu persetujuan pengurus colony ini.')
  }

  function spendInvite(invite: StoredInvite): void {
    const isOver = invite.expiresAt !== null && Date.parse(invite.expiresAt) <= Date.now()
    const isUsedUp = invite.maxUses > 0 && invite.uses >= invite.maxUses
    if (isOver || isUsedUp) throw new Refusal(410, 'Undangan ini sudah tidak berlaku.')
    store.invites.change(invite, { uses: invite.uses + 1 })
  }

  return {
    pauseOf,

    /** While the direct messages of a colony rest, its members don't come to each other, unless they moderate there. */
    keepsApart(userId: string, peerId: string): boolean {
      const moderates = (colonyId: string) => {
        const colony = store.colonies.get(colonyId)
        return colony !== undefined && rights.may(userId, 'moderate', colony)
      }
      return friends.sharedColonies(userId, peerId).some((colonyId) => pauseOf(colonyId).pauseDMs && !moderates(colonyId))
    },

    /** Answers the colony, or the refusal whose application stays. */
    join(me: Account, inviteCode: string, colonyId: string): StoredColony | Refusal {
      const invited = store.invites.first({ code: inviteCode.toUpperCase() })
      const byCode = invited ? store.colonies.get(invited.colonyId) : store.colonies.first({ inviteCode: inviteCode.toUpperCase() })
      const colony = (inviteCode !== '' && byCode) || store.colonies.get(inviteCode || colonyId)
      if (!colony) throw new Refusal(404, 'Undangan ini tidak dikenal.')
      if (rights.membership(me.id, colony.id)) return colony

      checkEntry(me, colony)
      const { joinMethod } = colony.accessSettings
      if (joinMethod === 'apply') return apply(me, colony)
      const isOpen = joinMethod === 'discoverable' && !departureOf(me, colony)?.wasKicked
      if (!byCode && !isOpen) throw new Refusal(403, 'Colony ini hanya bisa dimasuki dengan undangan.')
      if (invited) spendInvite(invited)
      colonies.addMember(colony, me.id)
      return colony
    },

    /** Colonies take in whoever has a proven address of their domain, but not those who have left or were put out. */
    joinByDomain(me: Account): StoredColony[] {
      const isAnybody = me.email.endsWith(`@${mailDomain}`) // the service gives such an address to all
      const takesIn = (colony: StoredColony): boolean =>
        colony.ssoEnabled !== false &&
        hasProvenDomain(me, colony) &&
        (!isAnybody || store.accounts.get(colony.ownerId)?.platformRole === 'ADMIN') &&
        !rights.membership(me.id, colony.id) &&
        !departureOf(me, colony) &&
        !whyClosed(me, colony)
      const joined: StoredColony[] = []
      for (const colony of store.colonies.each({ domainVerified: true })) if (takesIn(colony)) joined.push(colony)
      for (const colony of joined) {
        colonies.addMember(colony, me.id)
        colonies.tellOf(colony, me.id, 'Domain email Anda menjadikan Anda anggota')
      }
      return joined
    },

    /**
     * For somebody whom a member has asked in, or whose application this member has taken. Where people must apply, an invitation
     * of somebody who doesn't decide on that is no way around it.
     */
    admit(me: Account, colony: StoredColony, memberId: string): Refusal | undefined {
      if (rights.membership(me.id, colony.id)) return undefined
      checkEntry(me, colony)
      if (colony.accessSettings.joinMethod === 'apply' && !rights.may(memberId, 'kick', colony)) return apply(me, colony)
      colonies.addMember(colony, me.id)
      return undefined
    },
  }
}

/** Whether the account's address is proven and of a domain that is verified and still on the colony's list. */
function hasProvenDomain(me: Account, { verifiedDomains, allowedEmailDomains }: StoredColony): boolean {
  const domain = me.email.split('@')[1] ?? ''
  return me.emailVerified && hasDomain(verifiedDomains, domain) && hasDomain(allowedEmailDomains, domain)
}
