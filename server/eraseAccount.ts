/*
 * Removes a person from the store while keeping an anonymous account record in their place. Words
 * and files go first, then memberships, groups and empty conversations, then the records that name
 * the person, and at last the account is renamed and its sessions end. The order matters, since
 * several steps still read the profile, name or picture that later steps erase.
 */
import { homeColony } from './channelRecord'
import { eraseWords } from './eraseWords'
import { randomText } from './ids'
import { fullName } from './people'
import type { Service } from './Service'
import type { Account, StoredColony } from './store/rows'

/** Everything that somebody has written and everything that says who they were goes; what others made stays theirs. */
export function eraseAccount(service: Service, me: Account): void {
  const { store, people, rights, colonies, channels, sessions, files } = service
  eraseWords(service, me)
  // Done while both records still exist, as they are what files.forget works from.
  for (const record of [me, store.profiles.get(me.id)]) if (record) files.forget(record)

  for (const { colonyId } of store.members.find({ userId: me.id })) {
    const colony = store.colonies.get(colonyId)
    if (colony?.ownerId === me.id) passOn(colony)
    // Looked up again because passOn may have removed the colony, in which case there is no member
    // left to remove.
    if (colony && store.colonies.get(colonyId)) colonies.removeMember(colony, me.id)
  }
  for (const group of channels.visibleTo(me.id, homeColony)) {
    const others = (group.dmUserIds ?? []).filter((userId) => userId !== me.id)
    channels.changeGroup(me, group, others)
  }
  for (const { id } of [...store.conversations.pick(['id'], { first: me.id }), ...store.conversations.pick(['id'], { second: me.id })]) {
    // A conversation that still holds messages stays for the other person.
    if (!store.messages.first({ channelId: id })) store.conversations.remove({ id })
  }

  forgetPlans()
  for (const part of store.partsOfPerson) part.remove({ userId: me.id })
  for (const channel of store.channels.naming(me.id))
    store.channels.change(channel, { permissionOverwrites: channel.permissionOverwrites.filter(({ id }) => id !== me.id) })
  // Has to run before the profile is removed and the account renamed, because it compares old
  // avatars and the old name.
  forgetFaces()
  store.notifications.remove({ actorId: me.id })
  store.serverInvitations.remove({ inviterId: me.id })
  store.blocks.remove({ targetUserId: me.id })
  for (const part of [store.profiles, store.settings, store.secrets]) part.remove({ id: me.id })
  for (const part of [store.friendRequests, store.messageRequests]) {
    part.remove({ from: me.id })
    part.remove({ to: me.id })
  }
  store.friendships.remove({ first: me.id })
  store.friendships.remove({ second: me.id })
  // The random part keeps the usernames of erased accounts apart.
  const nobody = { firstName: 'Akun', lastName: 'dihapus', username: `dihapus_${randomText(12)}`, email: '', picture: null }
  const left = store.accounts.change(me, { ...nobody, emailVerified: false, state: 'deleted' })
  // Uses the changed account, so the call logs show the replacement name.
  for (const call of store.callLogs.each({ peerId: me.id })) store.callLogs.change(call, { peerName: fullName(left), peerAvatar: null })
  sessions.endAll(me.id)

  /** Older ones don't say whose they are: the name alone may be somebody else's, too. */
  function forgetFaces(): void {
    const faces = [people.avatar(me), me.picture, ...(store.profiles.get(me.id)?.recentAvatars ?? [])]
    for (const entry of store.auditLog.each({ actorId: me.id })) store.auditLog.change(entry, { actorAvatar: null })
    // Entries without an actorId are matched by name, and cleared only if the avatar is one of
    // this person's too.
    for (const entry of store.auditLog.each({ actorName: fullName(me) }))
      if (!entry.actorId && faces.includes(entry.actorAvatar)) store.auditLog.change(entry, { actorAvatar: null })
  }

  /** To the first administrator, else moderator, else member, of those who can still sign in; a colony that nobody is left in goes. */
  function passOn(colony: StoredColony): void {
    const others = store.members.find({ colonyId: colony.id }).filter((member) => member.userId !== me.id && member.role !== 'bot')
    // An account with any state set, 'deleted' for example, doesn't count as present.
    const present = others.filter(({ userId }) => !store.accounts.get(userId)?.state)
    // If nobody is present, the colony still goes to one of the others rather than being removed.
    // Bots are already filtered out.
    const heirs = present.length > 0 ? present : others
    const heir = heirs.find(rights.isAdmin) ?? heirs.find(({ role }) => role === 'moderator') ?? heirs[0]
    if (heir) {
      channels.changeSight(store.channels.find({ colonyId: colony.id }), () => {
        colonies.appoint(heir, { role: 'owner', roleId: null })
        store.colonies.change(colony, { ownerId: heir.userId })
      })
    } else {
      files.forget(colony)
      colonies.remove(colony)
    }
  }

  /** Own events and tasks go; the cards on a colony's board wait for somebody else. */
  function forgetPlans(): void {
    store.events.remove({ creatorId: me.id })
    for (const event of store.events.naming(me.id))
      store.events.change(event, { attendeeIds: event.attendeeIds.filter((id) => id !== me.id) })
    // Must come before the loop, which empties assigneeId on all remaining cards; personal tasks
    // could no longer be found by it afterwards.
    store.assignments.remove({ assigneeId: me.id, colonyId: homeColony })
    for (const card of store.assignments.each({ assigneeId: me.id })) store.assignments.change(card, { assigneeId: '' })
  }
}
