import { isDeepStrictEqual } from 'node:util'
import { blockedPhrases } from '@/core/blockedPhrases'
import { getHubInitials } from '@/core/getHubInitials'
import type { ColonyRecord, Overwrite } from '@/core/records'
import { startingPermissions } from '@/core/rights'
import { defaultAccess, defaultSafety } from '@/core/services/colony/colonyDefaults'
import type { UnknownRecord } from '@/core/shapes'
import type { ColonyNews } from '@/core/socketEvents'
import type { Audit } from './audit'
import type { Channels } from './channels'
import { newCode, newDomainToken, newId } from './ids'
import type { Live } from './live'
import { notify } from './notify'
import { fullName, type People } from './people'
import { Refusal } from './refusal'
import type { Rights } from './rights'
import type { Account, Membership, StoredChannel, StoredColony } from './store/rows'
import type { Store } from './store/Store'

export type Colonies = ReturnType<typeof createColonies>

export function createColonies(store: Store, people: People, rights: Rights, live: Live, channels: Channels, audit: Audit) {
  const whenJoined: ((colony: StoredColony, userId: string) => void)[] = []
  const membersOf = (colonyId: string): string[] => store.members.pick(['userId'], { colonyId }).map((member) => member.userId)
  const rolesOf = (colonyId: string) => store.roles.find({ colonyId }).map(({ id, name, color }) => ({ id, name, color }))
  const tellMembers = (colonyId: string, news: ColonyNews) =>
    live.send(membersOf(colonyId), 'COMMUNITY_COLONY_UPDATED', { colonyId, ...news })

  /** For news that may change who may invite: whoever may gets the standing code, and the others lose it. */
  function tellRights(colony: StoredColony, news: ColonyNews): void {
    const { id: colonyId, inviteCode } = colony
    const members = membersOf(colonyId)
    const hosts = new Set(members.filter((userId) => rights.may(userId, 'invite', colony)))
    const others = members.filter((userId) => !hosts.has(userId))
    live.send([...hosts], 'COMMUNITY_COLONY_UPDATED', { colonyId, ...news, inviteCode })
    live.send(others, 'COMMUNITY_COLONY_UPDATED', { colonyId, ...news, inviteCode: '' })
  }

  /** Everybody's directory reads them: one person fills no more than this of it. */
  function requirePlace({ isPublic, ownerId }: StoredColony): void {
    const isOver = isPublic && store.colonies.count({ isPublic, ownerId }, undefined, mostPublic + 1) > mostPublic
    if (isOver) throw new Refusal(422, 'Satu orang bisa memiliki paling banyak 100 colony publik.')
  }

  /** What everybody sees of a colony. */
  function card(colony: StoredColony, roles = rolesOf(colony.id)): ColonyRecord {
    const { inviteCode, accessSettings, safetySettings, templateSettings, verifiedDomains, ...open } = colony
    const { allowedEmailDomains, domainVerified, domainVerificationToken, ...shown } = open
    const owner = store.accounts.get(colony.ownerId)
    const members = membersOf(colony.id)
    const isPresent = (userId: string) => {
      const account = store.accounts.get(userId)
      return account !== undefined && people.isPresent(account)
    }
    return {
      ...shown,
      ...(colony.iconUrl ? {} : { iconType: 'initials' }),
      ownerName: owner ? fullName(owner) : '',
      ownerUsername: owner?.username ?? '',
      ownerAvatar: owner ? people.avatar(owner) : null,
      membersCount: members.length,
      onlineCount: members.filter(isPresent).length,
      roles,
    }
  }

  return {
    membersOf,

    /** All public ones, as a page shows them that lists them all: what is long in a colony is for those who are in it. */
    directory(): ColonyRecord[] {
      const listed: ColonyRecord[] = []
      for (const colony of store.colonies.each({ isPublic: true })) {
        const { onboarding, communitySettings, engagementSettings, ...shown } = colony
        if (communitySettings?.enabled === false) continue
        listed.push(card({ ...shown, emojis: [], stickers: [], sounds: [], installedApps: [] }, []))
      }
      return listed.reverse()
    },

    /** To somebody who has room for it. */
    handOver(colony: StoredColony, ownerId: string): void {
      requirePlace(store.colonies.change(colony, { ownerId }))
    },
    tellMembers,
    tellRoles: (colony: StoredColony): void => tellRights(colony, { roles: rolesOf(colony.id) }),

    /** The whole record, as far as this person may see it. */
    answer(colony: StoredColony, viewerId: string): ColonyRecord {
      const member = rights.membership(viewerId, colony.id)
      if (!member) return card(colony)
      const { inviteCode, accessSettings, safetySettings, templateSettings } = colony
      const { allowedEmailDomains, verifiedDomains, domainVerified, domainVerificationToken } = colony
      const isAdmin = rights.isAdmin(member)
      const domains = { allowedEmailDomains, verifiedDomains, domainVerified, domainVerificationToken }
      const shown = card(colony)
      return {
        ...shown,
        onlineCount: Math.max(1, shown.onlineCount), // whoever asks is here, with or without a socket
        role: member.role === 'owner' ? 'owner' : isAdmin ? 'admin' : 'member',
        ...(rights.may(viewerId, 'invite', colony) && { inviteCode }),
        blockedPhrases: blockedPhrases(safetySettings),
        ...(isAdmin && { accessSettings, safetySettings, templateSettings, ...domains }),
      }
    },

    found(owner: Account, given: Partial<StoredColony> & { name: string }): StoredColony {
      const { isPublic = false } = given
      const colony = store.colonies.add({
        ...emptyColony,
        ...given,
        initials: given.initials || getHubInitials(given.name),
        color: given.color || emptyColony.color,
        category: given.category || emptyColony.category,
        visibility: isPublic ? 'public' : 'private',
        accessSettings: { ...defaultAccess, joinMethod: isPublic ? 'discoverable' : 'invite_only' },
        id: newId('hub'),
        ownerId: owner.id,
        inviteCode: newCode(),
        domainVerificationToken: newDomainToken(),
      })
      requirePlace(colony)
      this.addMember(colony, owner.id, 'owner')
      audit(colony.id, owner, 'COLONY_CREATED', colony.name)
      if (isPublic) live.sendToAll('COMMUNITY_COLONY_DISCOVER_UPDATED', {})
      return colony
    },

    /** Lays changes over the colony and tells whoever must know; what changes nothing leaves no entry. */
    change(actor: Account, colony: StoredColony, given: Partial<StoredColony>, action = 'HUB_UPDATED'): StoredColony {
      const settled = { ...given, ...sharedVisibility(given) }
      const changed = Object.entries(settled).filter(([key, value]) => !isDeepStrictEqual(value, (colony as UnknownRecord)[key]))
      if (changed.length === 0) return colony
      const before = card(colony)
      let after = colony
      const seen = 'defaultPermissions' in settled ? store.channels.find({ colonyId: colony.id }) : []
      channels.changeSight(seen, () => {
        after = store.colonies.change(colony, settled)
      })
      if (!colony.isPublic) requirePlace(after)
      audit(colony.id, actor, action, after.name, Object.fromEntries(changed))
      const { safetySettings } = after
      if ('safetySettings' in settled) {
        live.send(rights.adminsOf(colony.id), 'COMMUNITY_SAFETY_UPDATED', { hubId: colony.id, safetySettings })
        live.send(membersOf(colony.id), 'COMMUNITY_BLOCKED_PHRASES', {
          colonyId: colony.id,
          blockedPhrases: blockedPhrases(safetySettings),
        })
      }
      if ('defaultPermissions' in settled) tellRights(after, { defaultPermissions: after.defaultPermissions })
      const isListed = colony.isPublic || after.isPublic
      if (isListed && !isDeepStrictEqual(before, card(after))) live.sendToAll('COMMUNITY_COLONY_DISCOVER_UPDATED', {})
      return after
    },

    addMember(colony: StoredColony, userId: string, role = 'member'): Membership {
      const id = `${colony.id}:${userId}`
      const known = store.members.get(id)
      if (known) return known
      this.endAllowances(store.channels.find({ colonyId: colony.id }), new Set([userId])) // given to them while they were away
      const joinedAt = new Date().toISOString()
      const member = store.members.add({ id, colonyId: colony.id, userId, role, roleId: null, joinedAt })
      this.forgetRequestsOf(colony, userId)
      for (const card of store.assignments.each({ assigneeId: userId, colonyId: colony.id })) {
        const board = store.channels.get(card.channelId) // of an earlier stay: whoever has a card reads it
        if (board && !rights.may(userId, 'see', board)) store.assignments.change(card, { assigneeId: '' })
      }
      for (const tell of whenJoined) tell(colony, userId)
      return member
    },

    /** For somebody who has become a member by no press of their own: their pages show the colony, and a notification says why. */
    tellOf({ id: colonyId }: StoredColony, userId: string, title: string): void {
      notify(store, live, userId, { actorId: colonyId, colonyId, title, summary: '' })
      live.send([userId], 'COMMUNITY_MEMBER_UPDATED', { colonyId, userId, role: 'member', roleId: null })
    },

    onJoined: (tell: (colony: StoredColony, userId: string) => void): void => void whenJoined.push(tell),

    /** Gives somebody another standing or role. */
    appoint(member: Membership, given: Pick<Membership, 'role' | 'roleId'>): void {
      const changed = store.members.change(member, given)
      const { colonyId, userId, roleId } = changed
      live.send(membersOf(colonyId), 'COMMUNITY_MEMBER_UPDATED', { colonyId, userId, role: rights.standing(changed), roleId })
    },

    /** Whoever comes back one day finds what was closed to them there still closed, and no channel open for old times' sake. */
    removeMember(colony: StoredColony, userId: string, wasKicked = false): void {
      const id = `${colony.id}:${userId}`
      store.members.remove({ id })
      store.departures.put({ id, colonyId: colony.id, wasKicked })
      if (wasKicked) this.closeInvitationsOf(colony, userId)
      live.send([userId], 'COMMUNITY_COLONY_DELETED', { colonyId: colony.id })
      const known = store.channels.find({ colonyId: colony.id })
      this.endAllowances(known, new Set([userId]))
      live.changeRights(known.map(({ id }) => id))
    },

    /**
     * Runs a change of somebody's standing or role, and tells who sees what. Whoever may manage neither its channels nor its roles
     * any longer keeps nothing that was allowed to them alone: they may have got it by changing a channel.
     */
    changeStandings(colony: StoredColony, change: () => void, concerned?: string[]): void {
      const known = store.channels.find({ colonyId: colony.id })
      const allowed = new Set(known.flatMap(({ permissionOverwrites }) => permissionOverwrites.map(({ id }) => id)))
      const manages = (id: string) => rights.may(id, 'manageChannels', colony) || rights.may(id, 'manageRoles', colony)
      const changeAll = () => {
        const managers = [...allowed].filter(manages)
        change()
        this.endAllowances(known, new Set(managers.filter((id) => !manages(id))))
      }
      channels.changeSight(known, changeAll, concerned)
    },

    /** In these channels of a colony nothing is allowed to one of these people alone any longer. */
    endAllowances(known: StoredChannel[], userIds: Set<string>): void {
      let viewersOf: ReturnType<Rights['viewersIn']> | undefined // for all of them at once
      for (const channel of known) {
        const permissionOverwrites = withoutAllowances(channel.permissionOverwrites, userIds)
        if (isDeepStrictEqual(permissionOverwrites, channel.permissionOverwrites)) continue
        const changed = store.channels.change(channel, { permissionOverwrites })
        viewersOf ??= rights.viewersIn(channel.colonyId)
        live.send(viewersOf(changed), 'COMMUNITY_CHANNEL_UPDATED', changed)
      }
    },

    /** What waits to bring this person in: it neither outlives their coming nor a ban. */
    forgetRequestsOf({ id: colonyId }: StoredColony, userId: string): void {
      store.applications.remove({ colonyId, userId, status: 'pending' })
      store.serverInvitations.remove({ colonyId, userId })
    },

    /** Nobody comes in by a link or word of somebody who was put out. */
    closeInvitationsOf(colony: StoredColony, userId: string): void {
      store.invites.remove({ colonyId: colony.id, createdBy: userId })
      store.serverInvitations.remove({ colonyId: colony.id, inviterId: userId })
    },

    /** Removes the colony with everything in it. */
    remove(colony: StoredColony): void {
      live.send(membersOf(colony.id), 'COMMUNITY_COLONY_DELETED', { colonyId: colony.id })
      const viewersOf = rights.viewersIn(colony.id)
      for (const channel of store.channels.find({ colonyId: colony.id })) channels.remove(channel, viewersOf(channel))
      for (const part of store.partsOfColony) part.remove({ colonyId: colony.id })
      for (const part of [store.colonies, store.pauses, store.templates]) part.remove({ id: colony.id })
      store.notifications.remove({ actorId: colony.id, messageId: null })
      if (colony.isPublic) live.sendToAll('COMMUNITY_COLONY_DISCOVER_UPDATED', {})
    },
  }
}

const mostPublic = 100

const emptyColony = {
  description: '',
  iconUrl: null,
  color: 'bg-indigo-600',
  category: 'community',
  tags: [],
  isPublic: false,
  verified: false,
  defaultPermissions: startingPermissions,
  safetySettings: defaultSafety,
  emojis: [],
  stickers: [],
  sounds: [],
  installedApps: [],
}

const withoutAllowances = (overwrites: Overwrite[], userIds: Set<string>): Overwrite[] =>
  overwrites.flatMap((rule) => (!userIds.has(rule.id) ? rule : rule.deny.length > 0 ? { ...rule, allow: [] } : []))

/** What is open to all is found by all, and what opens by invitation by nobody. Where people apply, it stays as it was. */
function sharedVisibility(given: Partial<StoredColony>): Partial<StoredColony> {
  const { joinMethod = 'apply' } = given.accessSettings ?? {}
  const { isPublic = given.visibility && given.visibility === 'public' } = given
  const isOpen = joinMethod === 'apply' ? isPublic : joinMethod === 'discoverable'
  return isOpen === undefined ? {} : { isPublic: isOpen, visibility: isOpen ? 'public' : 'private' }
}
