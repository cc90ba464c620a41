/*
 * Keeps lists of colonies, channels, direct messages, invitations and roles in the browser, by way
 * of the helpers in `storage`. Most loaders pass the stored list through a tidying step that is
 * remembered for each list object, so an unchanged list gives the same result again. Colonies,
 * channels and direct messages also depend on a stored token: without one, readers get the
 * defaults or an empty list. Reading may change storage, since loading colonies first purges old
 * keys and loading direct messages writes the tidied list back. Saving colonies or invitations
 * tells the window, so that listeners can read again.
 */
import { storedToken } from './http'
import type { Channel, Colony, Role, ServerInvitation } from './records'
import { decodeTokenPayload } from './session/decodeTokenPayload'
import { isRecord } from './shapes'
import { hasItem, itemKey, readItem, removeItem, writeItem } from './storage'
import { announce } from './windowEvents'

/** The user's own space: direct messages and the home views. */
export const homeColonyId = 'quorvane'

export const defaultColonies: Colony[] = [
  {
    id: homeColonyId,
    name: 'Pesan Langsung',
    iconType: 'logo',
    initials: 'DM',
    description: 'Saluran pesan langsung untuk obrolan pribadi dengan rekan tim.',
  },
]

const isSignedIn = (): boolean => storedToken() !== ''

/**
 * Tidies a stored list once. `readItem` answers the same list until the stored text changes, so screens may read as often
 * as they render.
 */
function once<T extends object, R>(tidy: (stored: T) => R): (stored: T) => R {
  // Keyed by the list object itself, so a result can be freed together with its list, and a newly
  // parsed list is tidied anew.
  const results = new WeakMap<T, R>()
  return (stored) => {
    const known = results.get(stored)
    // An empty array is truthy, so an empty result counts as known too.
    if (known) return known
    const result = tidy(stored)
    results.set(stored, result)
    return result
  }
}

// ---------- Colonies: a list for each person ----------

const demoColonyIds = new Set(['hub_agl', 'hub_tech', 'hub_lofi', 'hub_edu', 'hub_hangout'])

/**
 * Takes the first truthy value among the names, in their order: `{ id: 0, sub: 7 }` with 'id' and
 * 'sub' gives '7'. What is no record gives ''.
 */
const idOf = (value: unknown, ...names: string[]): string => {
  const id = isRecord(value) ? names.map((name) => value[name]).find(Boolean) : undefined
  return id === undefined ? '' : String(id)
}

function storedUserId(): string {
  try {
    // The first key with a non-empty text decides, and the others are not looked at. When its
    // record has no id, the token's payload is asked. Text that doesn't parse ends in the catch,
    // as signed out.
    const stored = ['quorvane_current_user', 'user', 'currentUser'].map((key) => localStorage.getItem(key)).find(Boolean)
    return idOf(JSON.parse(stored ?? 'null'), 'id') || idOf(decodeTokenPayload(storedToken()), 'id', 'sub')
  } catch {
    return ''
  }
}

export const getColoniesStorageKey = (): string => itemKey('quorvane_colony_colonies_v3', storedUserId() || undefined)

/**
 * The bare colonies key must match exactly: the lists of single persons begin with the same words
 * and have to stay.
 */
const isLegacy = (key: string): boolean =>
  key === 'quorvane_colony_colonies_v3' ||
  key === 'quorvane_hubs' ||
  key.startsWith('quorvane_hub_') ||
  (key.startsWith('quorvane_community_') && key !== 'quorvane_community_quests')

/** Channels that the service doesn't know yet wait for their author. It writes only when something goes: it runs at every reading. */
function leaveUnsentChannels(): void {
  const stored = readItem('quorvane_colony_channels_v3')
  const unsent = stored.filter(({ delivery }) => delivery)
  // Of three channels with one unsent, that one is written back. When all three are unsent,
  // neither branch runs.
  if (unsent.length === 0) removeItem('quorvane_colony_channels_v3')
  else if (unsent.length < stored.length) writeItem('quorvane_colony_channels_v3', unsent)
}

/** Removes what older versions kept, and while signed out also the lists of whoever was here before. */
export function purgeLegacyColonyCache(): void {
  // Direct messages go as a whole, while channels still pass through the choice of unsent ones.
  if (!isSignedIn()) {
    removeItem('quorvane_colony_dm_channels_v3')
    leaveUnsentChannels()
  }
  try {
    // `Object.keys` has taken its copy of the names before the first removal, so no key is skipped
    // while others go.
    for (const key of Object.keys(localStorage).filter(isLegacy)) localStorage.removeItem(key)
  } catch {
    // Storage is forbidden here: there is nothing to remove.
  }
}

/**
 * Zero, a negative number, NaN, a missing count and a number written as text all give 1.
 */
const atLeastOne = (count?: number): number => (typeof count === 'number' && count > 0 ? count : 1)

function tidyColony({ iconUrl, ...colony }: Colony): Colony {
  // The home colony loses its `iconUrl` and gets the logo. Elsewhere the field is put back unless
  // it is undefined, so null stays and no empty key appears.
  const icon = colony.id === homeColonyId ? { iconType: 'logo' as const } : iconUrl === undefined ? {} : { iconUrl }
  return { ...colony, ...icon, membersCount: atLeastOne(colony.membersCount), onlineCount: atLeastOne(colony.onlineCount) }
}

/**
 * The defaults stand in for an empty stored list before the demo colonies are filtered out, so a
 * list of demo colonies alone comes out empty.
 */
const tidyColonies = once((stored: Colony[]) =>
  (stored.length > 0 ? stored : defaultColonies).filter(({ id }) => !demoColonyIds.has(id)).map(tidyColony),
)

export function loadStoredColonies(): Colony[] {
  purgeLegacyColonyCache()
  const userId = storedUserId()
  // This answers the shared `defaultColonies` array itself, not a copy, so callers must not change
  // it in place.
  if (!isSignedIn() || !userId || !hasItem('quorvane_colony_colonies_v3', userId)) return defaultColonies
  return tidyColonies(readItem('quorvane_colony_colonies_v3', userId))
}

export function saveStoredColonies(colonies: Colony[]): void {
  const userId = storedUserId()
  // A failed write ends here without an event, because listeners would read the old list. Without
  // a user id nothing is written, yet both events still go out.
  if (userId && !writeItem('quorvane_colony_colonies_v3', colonies, userId, 'Failed to save community hubs to storage')) return
  announce('quorvane_colonies_changed')
  announce('quorvane_hubs_changed')
}

// ---------- Channels ----------

export function withoutDoubles<T extends { id: string }>(list: T[]): T[] {
  // A Map keeps the order of insertion and the first entry of each id: a, b, a gives the first a,
  // then b. Null entries and those without an id fall out.
  const byId = new Map<string, T>()
  for (const entry of list) if (entry?.id && !byId.has(entry.id)) byId.set(entry.id, entry)
  return [...byId.values()]
}

const isOldGeneral = ({ name, type }: Channel): boolean => name === 'General' && (!type || type === 'text')

/**
 * Doubles go first, then old names are changed on copies, which leaves the stored list as it was
 * read.
 */
const tidyChannels = once((stored: Channel[]) =>
  withoutDoubles(stored).map((channel) => (isOldGeneral(channel) ? { ...channel, name: 'general' } : channel)),
)

export const loadStoredChannels = (): Channel[] => (isSignedIn() ? tidyChannels(readItem('quorvane_colony_channels_v3')) : [])

/** Where unsent words were written: once their author is back, it may stand in no list any more. */
export type Place = { place?: Channel; colony?: Colony }

export function placeOf(channelId: string | undefined): Place {
  const channel = loadStoredChannels().find(({ id }) => id === channelId)
  if (!channel || channel.delivery) return {} // one that waits itself stays in the list
  // The overwrites are split off, so the place that is kept beside the words doesn't carry them.
  const { permissionOverwrites, ...place } = channel
  const colony = loadStoredColonies().find(({ id }) => id === channel.colonyId)
  // Spreading undefined adds nothing, so `colony` is absent when the channel's colony isn't in the
  // list.
  return { place, ...(colony && { colony: { id: colony.id, name: colony.name } }) }
}

export function saveStoredChannels(channels: Channel[]): void {
  writeItem('quorvane_colony_channels_v3', withoutDoubles(channels), undefined, 'Failed to save community channels')
}

// ---------- Direct messages ----------

const namesOfOldDefaults = new Set(['general voice', 'general', 'forum-diskusi', 'pengguna quorvane'])
/**
 * These names exclude a channel only when it has no `dmUserId`; the old default names above
 * exclude it even with one.
 */
const namesOfNobody = new Set(['direct message', 'pengguna'])
const plainName = ({ name }: Channel): string =>
  String(name ?? '')
    .trim()
    .toLowerCase()

/** Older versions and colony lists have left other channels among the direct messages. */
function isDirectMessage(channel: Channel): boolean {
  // All conditions must hold. A missing colony counts as home and a missing type passes, but the
  // category has to match to the letter.
  const { id, dmUserId, category, colonyId, type } = channel
  const name = plainName(channel)
  return (
    String(id).startsWith('dm-') &&
    id !== 'dm-u1' &&
    dmUserId !== 'u1' &&
    (Boolean(dmUserId) || !namesOfNobody.has(name)) &&
    category === 'DIRECT MESSAGES' &&
    (!colonyId || colonyId === homeColonyId) &&
    !['voice', 'forum', 'kanban'].includes(type ?? '') &&
    !namesOfOldDefaults.has(name)
  )
}

/** Two people may bear one name: it tells only where a channel doesn't say whom it is with. */
function isSameConversation(a: Channel, b: Channel): boolean {
  // Ids are compared as text, so 7 and '7' are one person. If either side lacks an id, the names
  // decide.
  return a.dmUserId && b.dmUserId ? String(a.dmUserId) === String(b.dmUserId) : plainName(a) === plainName(b)
}

function tidyDescription(channel: Channel): Channel {
  if (typeof channel.description !== 'string') return channel
  return { ...channel, description: channel.description.replace(/\s*\(member\)/gi, '').trim() }
}

/**
 * The first channel of a conversation wins and keeps its position. Filtering comes before
 * comparing, so a rejected channel can't push out a real one that bears the same name.
 */
export function tidyDmChannels(channels: Channel[]): Channel[] {
  const kept: Channel[] = []
  for (const channel of channels.filter(isDirectMessage)) {
    if (!kept.some((earlier) => isSameConversation(earlier, channel))) kept.push(tidyDescription(channel))
  }
  return kept
}

/**
 * The first reading of a stored list also writes it back tidied, so rejected channels leave the
 * storage too. `once` keeps renders from repeating that write for the same list.
 */
const tidyStoredDmChannels = once((stored: Channel[]) => {
  const channels = tidyDmChannels(stored)
  saveStoredDmChannels(channels)
  return channels
})

export const loadStoredDmChannels = (): Channel[] => (isSignedIn() ? tidyStoredDmChannels(readItem('quorvane_colony_dm_channels_v3')) : [])

export function saveStoredDmChannels(channels: Channel[]): void {
  writeItem('quorvane_colony_dm_channels_v3', tidyDmChannels(channels), undefined, 'Failed to save DM channels to storage')
}

export const loadClosedDmIds = (): Set<string> => new Set(readItem('quorvane_closed_dm_ids_v1'))

/**
 * Reads the whole set, changes one id and writes it back. The set is built anew at each reading,
 * so changing it here touches no one else's, and closing twice leaves one entry.
 */
export function setDmClosed(channelId: string, isClosed: boolean): void {
  if (!channelId) return
  const closed = loadClosedDmIds()
  if (isClosed) closed.add(channelId)
  else closed.delete(channelId)
  writeItem('quorvane_closed_dm_ids_v1', [...closed])
}

// ---------- Invitations and administration lists ----------

const tidyInvitations = once((stored: ServerInvitation[]) =>
  stored.filter(({ id, serverId }) => id && id !== 'inv-dev-team' && serverId !== 'explore-gaming'),
)

export const loadServerInvitations = (): ServerInvitation[] => tidyInvitations(readItem('quorvane_server_invitations_v1'))

/**
 * The event follows only a write that succeeded, so listeners don't read again for nothing.
 */
export function saveServerInvitations(invitations: ServerInvitation[]): void {
  const isSaved = writeItem('quorvane_server_invitations_v1', invitations, undefined, 'Failed to save server invitations to storage')
  if (isSaved) announce('quorvane_server_invites_changed')
}

export const loadStoredRoles = (colonyId: string): Role[] => readItem('quorvane_colony_roles_v3', colonyId)

/**
 * Hands on the result of `writeItem`, so a caller can tell whether the roles were kept.
 */
export const saveStoredRoles = (colonyId: string, roles: Role[]) =>
  writeItem('quorvane_colony_roles_v3', roles, colonyId, 'Failed to save roles')
