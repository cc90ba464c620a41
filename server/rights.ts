import type { Overwrite } from '@/core/records'
import * as members from '@/core/rights'
import { conversationRights, type Right, rightKeys, type Standing } from '@/core/rights'
import { homeColony, newChannel } from './channelRecord'
import { forbidden, Refusal } from './refusal'
import type { Account, Membership, StoredChannel, StoredColony } from './store/rows'
import type { Store } from './store/Store'

export type Rights = ReturnType<typeof createRights>

/** The one place that decides who may do what. */
export function createRights(store: Store) {
  const membership = (userId: string, colonyId: string): Membership | undefined => store.members.get(`${colonyId}:${userId}`)

  const standingOf = (member: Membership): Standing => ({
    ...member,
    rolePermissions: member.roleId ? store.roles.get(member.roleId)?.permissions : undefined,
  })
  const permissionsOf = (member: Membership): string[] => members.permissionsOf(standingOf(member))
  const isAdmin = (member: Membership): boolean => members.isAdmin(standingOf(member))

  const memberMay = (member: Membership, right: Right, { defaultPermissions }: StoredColony, channel?: StoredChannel): boolean =>
    members.memberMay(standingOf(member), right, { defaultPermissions, overwrites: channel?.permissionOverwrites })

  function may(userId: string, right: Right, place: StoredColony | StoredChannel): boolean {
    if ('permissionOverwrites' in place && place.colonyId === homeColony) {
      return conversationRights.includes(right) && (place.dmUserIds?.includes(userId) ?? false)
    }
    const colony = 'permissionOverwrites' in place ? store.colonies.get(place.colonyId) : place
    const member = colony && membership(userId, colony.id)
    if (!member) return false
    return memberMay(member, right, colony, 'permissionOverwrites' in place ? place : undefined)
  }

  /** The channel with this id; a direct conversation needs no record to be one. */
  function channelAt(id: string): StoredChannel | undefined {
    return id.startsWith('dm-') ? directConversation(store, id) : store.channels.get(id)
  }

  /**
   * Who sees a channel of this colony, as its members and roles are now: whoever asks about many channels has them read once.
   * `among`: nobody else is looked at.
   */
  function viewersIn(colonyId: string, among?: string[]): (channel: StoredChannel) => string[] {
    if (colonyId === homeColony) return ({ dmUserIds = [] }) => dmUserIds
    const colony = store.colonies.get(colonyId)
    if (!colony) return () => []
    const rolePermissions = new Map(store.roles.find({ colonyId }).map(({ id, permissions }) => [id, permissions]))
    const asked = among ? among.flatMap((userId) => membership(userId, colonyId) ?? []) : store.members.find({ colonyId })
    const standings = asked.map((member) => ({ ...member, rolePermissions: rolePermissions.get(member.roleId ?? '') }))
    const { defaultPermissions } = colony
    const known = new Map<string, string[]>() // most channels have the same overwrites, or none
    return ({ permissionOverwrites: overwrites }) => {
      const rules = JSON.stringify(overwrites)
      const mayView = (standing: Standing) => members.memberMay(standing, 'see', { defaultPermissions, overwrites })
      const viewers = known.get(rules) ?? standings.filter(mayView).map(({ userId }) => userId)
      known.set(rules, viewers)
      return viewers
    }
  }

  return {
    membership,
    permissionsOf,
    isAdmin,
    may,
    channelAt,

    /** The colony, for somebody with this right in it; everybody else is refused. */
    colony(me: Account, colonyId: string, right: Right | 'belong'): StoredColony {
      const colony = store.colonies.get(colonyId)
      const isAllowed = colony && (right === 'belong' ? membership(me.id, colonyId) : may(me.id, right, colony))
      if (!isAllowed) throw forbidden()
      return colony
    },

    /** The channel, for somebody with this right in it; everybody else is refused. */
    channel(me: Account, channelId: string, right: Right): StoredChannel {
      const channel = channelAt(channelId)
      if (!channel || !may(me.id, right, channel)) throw forbidden()
      return channel
    },

    /** Reads are refused like a record that doesn't exist. */
    visibleChannel(me: Account, channelId: string): StoredChannel {
      const channel = channelAt(channelId)
      if (!channel || !may(me.id, 'see', channel)) throw new Refusal(404, 'Channel ini tidak ditemukan.')
      return channel
    },

    viewersOf: (channel: StoredChannel): string[] => viewersIn(channel.colonyId)(channel),
    viewersIn,

    adminsOf(colonyId: string): string[] {
      return store.members
        .find({ colonyId })
        .filter(isAdmin)
        .map((member) => member.userId)
    },

    /** `owner`, `admin`, `moderator`, `member` or the name of a custom role. */
    standing: ({ role, roleId }: Membership): string => (roleId && store.roles.get(roleId)?.name) || role,

    /** Nobody acts on a person of the same or a higher standing. */
    requireAbove(me: Account, target: Membership): void {
      const own = membership(me.id, target.colonyId)
      if (!own || members.rankOf(standingOf(own)) <= members.rankOf(standingOf(target)))
        throw forbidden('Orang ini setingkat denganmu atau lebih tinggi.')
    },

    /**
     * Nobody hands out a right that they lack, in a channel or with a role. An overwrite for one person takes nothing from
     * somebody of the same or a higher standing.
     */
    requireOverwrites(me: Account, channel: StoredChannel, overwrites: Overwrite[]): void {
      for (const userId of whoLoses(channel.permissionOverwrites, overwrites)) {
        const target = userId === me.id ? undefined : membership(userId, channel.colonyId)
        if (target) this.requireAbove(me, target)
      }
      const known = (overwriteId: string) => channel.permissionOverwrites.find((overwrite) => overwrite.id === overwriteId)?.allow ?? []
      const given = overwrites.flatMap((overwrite) => overwrite.allow.filter((key) => !known(overwrite.id).includes(key)))
      const denied = (list: Overwrite[]) => list.flatMap(({ id, deny }) => deny.map((key) => ({ id, key })))
      const still = denied(overwrites)
      const freed = denied(channel.permissionOverwrites).filter((was) => !still.some(({ id, key }) => id === was.id && key === was.key))
      const handedOut = [...given, ...freed.map(({ key }) => key)]
      const needed = (Object.keys(rightKeys) as Right[]).filter((right) => handedOut.includes(rightKeys[right][1]))
      if (!needed.every((right) => may(me.id, right, channel))) throw forbidden('Kamu tidak bisa memberi izin yang tidak kamu punya.')
    },

    canGrant(member: Membership, colony: StoredColony, permissions: string[]): boolean {
      const own = [...colony.defaultPermissions, ...permissionsOf(member)]
      const isEnforced = (permission: string) => Object.values(rightKeys).some(([key]) => key === permission)
      return isAdmin(member) || permissions.every((permission) => own.includes(permission) || !isEnforced(permission))
    },
  }
}

/** The ids under which something is denied that wasn't, or no longer allowed. */
function whoLoses(before: Overwrite[], after: Overwrite[]): string[] {
  const ids = new Set([...before, ...after].map(({ id }) => id))
  return [...ids].filter((id) => {
    const [was, is] = [before, after].map((list) => list.find((overwrite) => overwrite.id === id))
    return is?.deny.some((key) => !was?.deny.includes(key)) || was?.allow.some((key) => !is?.allow.includes(key))
  })
}

function directConversation(store: Store, id: string): StoredChannel | undefined {
  const dmUserIds = id.split('-').slice(1)
  const [first = '', second = ''] = dmUserIds
  const isConversation = dmUserIds.length === 2 && first < second && store.accounts.get(first) && store.accounts.get(second)
  return isConversation ? { ...newChannel(id, homeColony), isDirectMessage: true, category: 'DIRECT MESSAGES', dmUserIds } : undefined
}
