import { homeColony } from './channelRecord'
import { randomText } from './ids'
import type { Service } from './Service'
import type { Account } from './store/rows'

/** What somebody wrote stays; everything that says who they were goes. */
export function eraseAccount({ store, rights, colonies, channels, sessions }: Service, me: Account): void {
  for (const { colonyId } of store.members.find({ userId: me.id })) {
    const colony = store.colonies.get(colonyId)
    if (colony?.ownerId === me.id) passOn(colonyId)
    if (colony && store.colonies.get(colonyId)) colonies.removeMember(colony, me.id)
  }
  for (const group of channels.visibleTo(me.id, homeColony)) {
    const others = (group.dmUserIds ?? []).filter((userId) => userId !== me.id)
    channels.changeGroup(me, group, others)
  }

  const own = { userId: me.id }
  for (const part of [
    store.games,
    store.connections,
    store.authorizedApps,
    store.aiSessions,
    store.questProgress,
    store.callLogs,
    store.notifications,
  ]) {
    part.remove(own)
  }
  for (const part of [store.profiles, store.settings, store.secrets]) part.remove({ id: me.id })
  for (const part of [store.friendRequests, store.messageRequests]) {
    part.remove({ from: me.id })
    part.remove({ to: me.id })
  }
  store.friendships.remove({ first: me.id })
  store.friendships.remove({ second: me.id })
  const nobody = { firstName: 'Akun', lastName: 'dihapus', username: `dihapus_${randomText(12)}`, email: '', picture: null }
  store.accounts.change(me, { ...nobody, emailVerified: false, state: 'deleted' })
  sessions.endAll(me.id)

  /** To the first administrator, else the first member; a colony that nobody is left in goes. */
  function passOn(colonyId: string): void {
    const colony = store.colonies.get(colonyId)
    const others = store.members.find({ colonyId }).filter((member) => member.userId !== me.id && member.role !== 'bot')
    const heir = others.find(rights.isAdmin) ?? others[0]
    if (colony && heir) {
      store.members.change(heir, { role: 'owner', roleId: null })
      store.colonies.change(colony, { ownerId: heir.userId })
    } else if (colony) {
      colonies.remove(colony)
    }
  }
}
