/*
 * Serves colony channels and group conversations, which share one table and are told apart by
 * `isGroupDm`. A request is read through a shape, checked against the caller's rights, and then
 * handed to `channels`, which stores the change. Colony channels take their access from
 * overwrites, and each change of them passes through `withOwnPlace`, so that nobody shuts
 * themselves out by accident. Groups take theirs from a list of people. The last routes hold what
 * concerns the caller alone: read marks and notifications.
 */
import { isDeepStrictEqual } from 'node:util'
import { rebase } from '@/core/rebase'
import type { ChannelNotification, Overwrite } from '@/core/records'
import { rightKeys } from '@/core/rights'
import { announces, homeColony, newChannel, newGroup, settled, withVoices } from '../channelRecord'
import {
  changes,
  complete,
  type Field,
  flag,
  listOf,
  name,
  number,
  oneOf,
  orNull,
  permissions,
  record,
  requireShort,
  text,
  texts,
  time,
  within,
} from '../fields'
import { newId } from '../ids'
import { madeOnce } from '../madeOnce'
import { forbidden, Refusal } from '../refusal'
import { grows, requireRoom } from '../requireRoom'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, StoredChannel } from '../store/rows'

/** Everybody who sees a channel reads its overwrites. 500 have room, if each speaks of one right. */
const longestOverwrites = 100_000
/**
 * Read both as part of a channel's whole list and alone, by the route that sets a single rule.
 */
const overwrite = record({ id: name(60), type: oneOf(['role', 'member'], 'role'), name: text(100), allow: permissions, deny: permissions })

/** What nobody changes in a colony's channel. */
type Fixed =
  | 'id'
  | 'colonyId'
  | 'hubId'
  | 'isMuted'
  | 'notificationLevel'
  | 'avatar'
  | 'isDirectMessage'
  | 'dmUserId'
  | 'isGroupDm'
  | 'dmUserIds'
  | 'ownerId'
  | 'founderId'

/**
 * `satisfies` makes this complete: a new field of `StoredChannel` doesn't compile until it is
 * either given a shape here or named in `Fixed`.
 */
const channelShape = {
  name: name(),
  description: text(2000),
  type: oneOf(['text', 'voice', 'stage', 'forum', 'announcement', 'kanban'], 'text'),
  category: text(100),
  categoryId: orNull(text(60)),
  categoryName: orNull(text(100)),
  isPrivate: flag(),
  isAnnouncement: flag(),
  permissionOverwrites: within(longestOverwrites, listOf(overwrite, 500)),
  slowmode: number(0, 21_600),
  contentVisibility: oneOf(['default', 'spoiler', 'nsfw'], 'default'),
  defaultAutoArchiveDuration: number(0, 100_000, 4320),
  userLimit: number(0, 99),
  bitrate: number(0, 1_000_000, 64_000),
} satisfies Record<Exclude<keyof StoredChannel, Fixed>, Field<unknown>>
/**
 * Stands in for the state before a channel existed, so that its creator counts as somebody who
 * could see it.
 */
const seenByAll: Overwrite = { id: '@everyone', type: 'role', name: '@everyone', allow: ['VIEW_CHANNEL'], deny: [] }
/** What nobody takes from themselves unawares. */
const placeRights = ['see', 'write'] as const
const ruleOf = ({ id }: Account, { permissionOverwrites }: StoredChannel) => permissionOverwrites.find((entry) => entry.id === id)
/**
 * Takes away the account's own rule and puts the given one last. Called without a rule, it shows
 * the channel as it would be if nothing held for this account alone.
 */
const withRule = ({ id }: Account, channel: StoredChannel, ...rule: Overwrite[]): StoredChannel => ({
  ...channel,
  permissionOverwrites: [...channel.permissionOverwrites.filter((entry) => entry.id !== id), ...rule],
})
const groupShape = { name: text(400), description: text(2000), dmUserIds: texts(100) }
const notificationShape = {
  level: oneOf(['default', 'all', 'mentions', 'nothing'], 'default'),
  isMuted: flag(),
  mutedUntil: orNull(oneOf(['15m', '1h', '3h', '8h', '24h'])),
}
/** Somebody is in so many groups of one founder at most. Those that others have founded don't count. */
const mostGroups = 500
/**
 * The keys must match the choices of `mutedUntil` in `notificationShape`, as `muteEnd` looks them
 * up here.
 */
const muteMinutes = { '15m': 15, '1h': 60, '3h': 180, '8h': 480, '24h': 1440 }

export function channelRoutes({ routes, store, rights, audit, channels, conversations, live }: Service): void {
  routes.get('/v1/colony/channels', ({ me, query }) => {
    const everywhere = [...store.members.find({ userId: me.id }).map((member) => member.colonyId), homeColony]
    // Without a colony in the query, the answer covers all colonies of the caller and the home
    // colony.
    const places = query('colonyId') ? [query('colonyId')] : everywhere
    const listed = places.flatMap((colonyId) => channels.visibleTo(me.id, colonyId)).map((channel) => channels.answer(channel, me.id))
    // Conversations belong to no real colony, so they come along only when the home colony is
    // among the places.
    return places.includes(homeColony) ? [...listed, ...conversations.listedFor(me.id)] : listed
  })

  routes.post('/v1/colony/channels', ({ me, body }) => {
    const add = () => {
      const channel = store.channels.add(body.isGroupDm === true ? newGroupOf(me, body) : newColonyChannel(me, body))
      // Counted after the add, so the new channel is included. Groups are limited per person
      // instead, in `requireWelcome`.
      if (!channel.isGroupDm) requireRoom(store.channels.size({ colonyId: channel.colonyId }))
      live.send(rights.viewersOf(channel), 'COMMUNITY_CHANNEL_CREATED', channel)
      return channel
    }
    const { id } = madeOnce(store, me, body, store.channels, add)
    return channels.answer(rights.channel(me, id, 'see'), me.id) // whoever repeats it may have left since
  })

  // The right is asked for as soon as the colony is known, before the other fields are read.
  function newColonyChannel(me: Account, body: Record<string, unknown>): StoredChannel {
    const { colonyId } = complete(body, { colonyId: name() })
    const colony = rights.colony(me, colonyId, 'manageChannels')
    const given = complete(body, channelShape)
    const empty = newChannel(newId('ch'), colony.id)
    const channel = settled({ ...empty, ...given, category: given.category || 'CHANNELS' }, given)
    rights.requireOverwrites(me, empty, channel.permissionOverwrites)
    audit(colony.id, me, 'CHANNEL_CREATE', channel.name, { type: channel.type })
    return withOwnPlace(me, { ...empty, permissionOverwrites: [seenByAll] }, channel) // also where members see no channels
  }

  /**
   * Whoever changes a channel goes on seeing it and writing there, unless they have changed what holds for them alone. When they
   * open it to all again, their own rule goes: else it would outlast their role.
   */
  function withOwnPlace(me: Account, before: StoredChannel, after: StoredChannel): StoredChannel {
    const own = ruleOf(me, after)
    // A caller whose own rule differs between the two states changed it on purpose, so it is left
    // alone. Having no rule in either counts as unchanged.
    if (!isDeepStrictEqual(ruleOf(me, before), own)) return after
    // True if the caller would lack seeing or writing without a rule of their own.
    const needsRule = (channel: StoredChannel) => !placeRights.every((right) => rights.may(me.id, right, withRule(me, channel)))
    // The rule does nothing but hold the place: it denies nothing and allows no key besides those
    // of seeing and writing. A rule that says more is never dropped.
    const isOnlyPlace = own?.deny.length === 0 && own.allow.every((key) => placeRights.some((right) => rightKeys[right][1] === key))
    if (isOnlyPlace && needsRule(before) && !needsRule(after)) return withRule(me, after)
    let kept = after
    // Each round asks about `kept`, with what the round before has added. Somebody who could see
    // and write, and makes the channel private with no rule for themselves, gets the first key in
    // round one and the second in round two, both in one rule. A right that they lacked before
    // isn't given.
    for (const right of placeRights) {
      if (!rights.may(me.id, right, before) || rights.may(me.id, right, kept)) continue
      const { allow, ...rule } = ruleOf(me, kept) ?? { id: me.id, type: 'member', name: me.username, allow: [], deny: [] }
      kept = withRule(me, kept, { ...rule, allow: [...allow, rightKeys[right][1]] })
    }
    return kept
  }

  function newGroupOf(me: Account, body: Record<string, unknown>): StoredChannel {
    const { id, dmUserIds, ...named } = complete(body, { id: name(200), ...groupShape })
    // The page chooses the id, so its form is checked: "gdm-a1" passes, "gdm-" and "gdm-a/b"
    // don't.
    if (!/^gdm-[\w-]+$/.test(id)) throw new Refusal(400, 'Percakapan grup ini tidak punya id yang sah.')
    // Without this, somebody could put a new group in the place of one that exists.
    if (store.channels.get(id)) throw new Refusal(409, 'Percakapan grup ini sudah ada.')
    // The caller is always in the group, also when the page leaves them out, and is listed once
    // when it doesn't.
    const people = knownPeople([me.id, ...dmUserIds])
    requireWelcome(me, people, me.id)
    return newGroup(id, named, people)
  }

  // Drops repeated ids and those without an account, and keeps the order: [a, b, a, x] becomes [a,
  // b] if x is unknown.
  const knownPeople = (ids: string[]): string[] => [...new Set(ids)].filter((id) => store.accounts.get(id))

  /** A group is no way around a closed door. */
  function requireWelcome(me: Account, added: string[], founderId = ''): void {
    if (!added.every((id) => conversations.isOpenTo(id, me.id)))
      throw forbidden('Salah satu orang ini membatasi siapa yang bisa menghubunginya.')
    // Whoever is in 499 groups of this founder can still be added to one more; at 500 it is
    // refused.
    if (added.some((id) => store.groupCountBy(id, founderId) >= mostGroups))
      throw new Refusal(422, 'Salah satu orang ini sudah ada di terlalu banyak grup.')
  }

  routes.put('/v1/colony/channels/:id', ({ me, params, body }) => {
    const channel = store.channels.get(params.id)
    if (!channel) throw forbidden()
    // The stored channel decides which rules hold, not the `isGroupDm` of the body.
    return channels.answer(channel.isGroupDm ? changeGroup(me, channel, body) : changeColonyChannel(me, channel, body), me.id)
  })

  function changeColonyChannel(me: Account, channel: StoredChannel, body: Record<string, unknown>): StoredChannel {
    const given = changes(body, channelShape)
    rights.channel(me, channel.id, 'manageChannels')
    // Opening a private channel changes who sees it, so it takes the right over roles as well.
    // Making one private doesn't.
    if (channel.isPrivate && given.isPrivate === false) rights.channel(me, channel.id, 'manageRoles')
    // The page may send the rules back as they were; only a real difference asks for the right
    // over roles.
    if (given.permissionOverwrites && !isDeepStrictEqual(given.permissionOverwrites, channel.permissionOverwrites)) {
      rights.requireOverwrites(me, rights.channel(me, channel.id, 'manageRoles'), given.permissionOverwrites)
    }
    const changed = { ...channel, ...given }
    // An announcement channel turned into one where members talk. Rules that were sent along win,
    // and the caller must have been able to write there.
    const isOpened = announces(channel) && !announces(changed) && !given.permissionOverwrites && rights.may(me.id, 'write', channel)
    // From the inside out: the fields are settled first, then the caller's place is kept in the
    // result, and only that is stored.
    return channels.change(me, channel, withOwnPlace(me, channel, settled(isOpened ? withVoices(changed) : changed, given)))
  }

  /** Everybody may rename a group, add people and leave; only its owner removes others. */
  function changeGroup(me: Account, channel: StoredChannel, body: Record<string, unknown>): StoredChannel {
    rights.channel(me, channel.id, 'see')
    const { dmUserIds: now = [] } = channel
    // A list that is left out falls back to the present one, so renaming a group moves nobody.
    const { dmUserIds = now, formerUserIds = now, ...given } = changes(body, { ...groupShape, formerUserIds: texts(100) })
    const people = knownPeople(rebase(formerUserIds, dmUserIds, now)) // others may have changed it since the caller looked
    // The caller doesn't count as removed, which is how anybody can leave.
    const removed = (channel.dmUserIds ?? []).filter((id) => !people.includes(id) && id !== me.id)
    if (removed.length > 0 && channel.ownerId !== me.id) throw forbidden('Hanya pemilik grup yang bisa mengeluarkan orang lain.')
    // Only newcomers are asked about, so a member who has since closed their door doesn't block a
    // rename. The limit counts groups of this group's founder, whoever adds.
    requireWelcome(
      me,
      people.filter((id) => !channel.dmUserIds?.includes(id)),
      channel.founderId,
    )
    return channels.changeGroup(me, { ...channel, ...given }, people)
  }

  routes.delete('/v1/colony/channels/:id', ({ me, params }) => {
    const channel = store.channels.get(params.id)
    if (!channel) return ok
    // A group has no colony whose rights could decide, so its owner does. Only colony channels get
    // an audit entry here.
    if (channel.isGroupDm) {
      if (channel.ownerId !== me.id) throw forbidden('Hanya pemilik grup yang bisa menghapusnya.')
    } else {
      rights.channel(me, channel.id, 'manageChannels')
      audit(channel.colonyId, me, 'CHANNEL_DELETE', channel.name)
    }
    channels.remove(channel)
    return ok
  })

  // ---------- Overwrites ----------

  routes.get('/v1/colony/channels/:id/permissions', ({ me, params }) => rights.visibleChannel(me, params.id).permissionOverwrites)

  routes.put('/v1/colony/channels/:id/permissions/:overwriteId', ({ me, params, body }) => {
    // The id of the path comes last and wins over one in the body.
    const given = overwrite.read({ ...body, id: params.overwriteId })
    if (!given) throw new Refusal(400, 'Aturan izin ini tidak sah.')
    // The old rule with this id has been filtered out of `others`, so setting it again replaces it
    // and puts it at the end.
    changeOverwrites(me, params.id, (others) => [...others, given], params.overwriteId)
    return given
  })

  routes.delete('/v1/colony/channels/:id/permissions/:overwriteId', ({ me, params }) => {
    if (store.channels.get(params.id)) changeOverwrites(me, params.id, (others) => others, params.overwriteId)
    return ok
  })

  function changeOverwrites(me: Account, channelId: string, change: (others: Overwrite[]) => Overwrite[], id: string): void {
    const channel = rights.channel(me, channelId, 'manageRoles')
    const permissionOverwrites = change(channel.permissionOverwrites.filter((entry) => entry.id !== id))
    // Only a list that grows is measured, so one that is already too long can still be cut down.
    if (grows(channel.permissionOverwrites, permissionOverwrites)) requireShort(permissionOverwrites, longestOverwrites)
    rights.requireOverwrites(me, channel, permissionOverwrites)
    channels.change(me, channel, withOwnPlace(me, channel, settled({ ...channel, permissionOverwrites }, { permissionOverwrites })))
  }

  // ---------- Of the caller ----------

  routes.post('/v1/colony/channels/:id/read', ({ me, params, body }) => {
    channels.markRead(rights.channel(me, params.id, 'see'), me.id, changes(body, { lastSeen: time }).lastSeen)
    return ok
  })

  routes.get('/v1/colony/channels/:id/notifications', ({ me, params }) => {
    rights.visibleChannel(me, params.id)
    return channels.notificationsOf(params.id, me.id)
  })

  routes.put('/v1/colony/channels/:id/notifications', ({ me, params, body }) => {
    rights.channel(me, params.id, 'see')
    // One row for each channel and person.
    const id = `${params.id}:${me.id}`
    const chosen = changes(body, notificationShape)
    const after = { ...channels.notificationsOf(params.id, me.id), ...chosen }
    // Changing only the level keeps the running end of a mute. Sending `isMuted` sets it anew,
    // counted from now.
    const endsAt = chosen.isMuted === undefined ? store.channelNotifications.get(id)?.endsAt : muteEnd(after)
    channels.setNotifications({ ...after, endsAt, id })
    return after
  })
}

/**
 * Null means no end: either nothing is muted, or it is until further notice. '3h' gives 180 ×
 * 60,000 = 10,800,000 milliseconds from now.
 */
const muteEnd = ({ isMuted, mutedUntil }: ChannelNotification): string | null =>
  isMuted && mutedUntil ? new Date(Date.now() + muteMinutes[mutedUntil] * 60_000).toISOString() : null
