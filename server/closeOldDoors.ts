import { fullName } from './people'
import type { Service } from './Service'
import type { Account } from './store/rows'
import type { Store } from './store/Store'

/**
 * What older versions have left open behind people who went or were put out is closed when the service starts. Nothing like it comes
 * anew: once no data is from before 2027, this file can go.
 */
export function closeOldDoors({ store, rights, colonies }: Service): void {
  findBanned(store)
  for (const colonyId of store.colonies.ids({})) {
    const isGone = (userId: string) => !rights.membership(userId, colonyId)
    const isPutOut = (userId: string) =>
      isGone(userId) && (store.departures.get(`${colonyId}:${userId}`)?.wasKicked || store.bans.first({ colonyId, userId }))
    for (const { id, createdBy } of store.invites.pick(['id', 'createdBy'], { colonyId }))
      if (isPutOut(createdBy)) store.invites.remove({ id })
    for (const { id, inviterId } of store.serverInvitations.pick(['id', 'inviterId'], { colonyId }))
      if (isPutOut(inviterId)) store.serverInvitations.remove({ id })

    const known = store.channels.find({ colonyId })
    const rules = known.flatMap(({ permissionOverwrites }) => permissionOverwrites.filter(({ type }) => type === 'member'))
    const named = new Set(rules.map(({ id }) => id))
    colonies.endAllowances(known, new Set([...named].filter(isGone)))
  }
}

/** Whatever name was typed could be banned: meant is who alone bears it, of those who were here by then. */
function findBanned(store: Store): void {
  const typed = [...store.bans.each({})].filter(({ userId }) => !store.accounts.get(userId))
  const bearers = new Map<string, Account[]>() // the two oldest: if both were here, nobody is meant
  for (const account of typed.length > 0 ? store.accounts.each({}) : [])
    for (const name of new Set([`@${account.username}`, account.username, fullName(account).toLowerCase()]))
      bearers.set(name, [account, ...(bearers.get(name) ?? [])].slice(0, 2)) // the newest come first
  const called = (name: string) => bearers.get(name) ?? bearers.get(name.replace(/^@/, '')) ?? []
  for (const ban of typed) {
    const named = [ban.userId, ban.userName].flatMap((name) => called(name.trim().toLowerCase()))
    const [meant, another] = new Set(named.filter(({ createdAt }) => createdAt <= ban.createdAt))
    if (!meant || another) continue
    if (store.bans.first({ colonyId: ban.colonyId, userId: meant.id })) store.bans.remove({ id: ban.id })
    else store.bans.change(ban, { userId: meant.id, userName: fullName(meant) })
  }
}
