/*
 * Fills the store in an order that later steps rely on: the residents first, then each community
 * with its members, categories, channels and talk, and at last the Merbabu plan, Nadia's inbox and
 * the quests. One quotes map is handed on with the talk of the channels, and furnishNadia looks up
 * messages in it, so the colonies must come before her. The steps count back from the same now,
 * which keeps their times consistent.
 */
import { getHubInitials } from '@/core/getHubInitials'
import { startingPermissions } from '@/core/rights'
import { defaultAccess, defaultSafety } from '@/core/services/colony/colonyDefaults'
import { mailDomain } from '../accounts'
import { newChannel, settled } from '../channelRecord'
import { newCode, newDomainToken, newId } from '../ids'
import { emptyProfile } from '../people'
import type { StoredChannel } from '../store/rows'
import type { Store } from '../store/Store'
import { leaveUnread } from './leaveUnread'
import { day } from './moments'
import { furnishNadia } from './nadia'
import { otherCommunities } from './otherCommunities'
import { pendakiNusantara } from './pendakiNusantara'
import { planMerbabu } from './planMerbabu'
import { questsFrom } from './quests'
import { idOf, type Name, residents } from './residents'
import type { Channel, Community } from './script'
import { type Quotes, writeTalk, writeThread } from './writeTalk'

/** Writes the demo communities into a fresh data file, as if people had talked there until a moment ago. */
export function fillDemo(store: Store): void {
  const now = Date.now()
  moveIn(store, now)
  const quotes: Quotes = new Map()
  for (const community of [pendakiNusantara, ...otherCommunities]) found(store, community, quotes, now)
  planMerbabu(store, now)
  furnishNadia(store, quotes, now)
  for (const quest of questsFrom(now).reverse()) store.quests.add(quest)
}

/**
 * Ids come from the names through idOf, as they do for owners and members in found, so no list of
 * ids has to be handed on.
 */
function moveIn(store: Store, now: number): void {
  for (const [name, { first, last, username, picture, profile }] of Object.entries(residents)) {
    const account = store.accounts.add({
      id: idOf(name as Name),
      email: `${username}@${mailDomain}`,
      firstName: first,
      lastName: last,
      username,
      platformRole: 'MEMBER',
      picture: `/art/${picture}.svg`,
      emailVerified: true,
      createdAt: new Date(now - 400 * day).toISOString(),
      isResident: true,
    })
    store.profiles.add({ ...emptyProfile(account), ...profile })
  }
}

function found(store: Store, community: Community, quotes: Quotes, now: number): void {
  const { id, name, description, icon, color, category, tags, owner } = community
  const since = new Date(now - 200 * day).toISOString()
  // What a community gives in more is spread last and wins over these defaults. An icon of null
  // stays null instead of becoming a path.
  store.colonies.add({
    id,
    name,
    description: `Colony contoh dengan orang-orang rekaan. ${description}`,
    iconUrl: icon && `/art/${icon}.svg`,
    initials: getHubInitials(name),
    color,
    category,
    tags,
    isPublic: true,
    visibility: 'public',
    verified: false,
    ownerId: idOf(owner),
    inviteCode: newCode(),
    domainVerificationToken: newDomainToken(),
    defaultPermissions: startingPermissions,
    accessSettings: { ...defaultAccess, joinMethod: 'discoverable' },
    safetySettings: defaultSafety,
    emojis: [],
    stickers: [],
    sounds: [],
    installedApps: [],
    ...community.more,
  })
  // The id joins colony and person, so a name that stood in two of these lists would be added
  // twice under one id.
  for (const member of [owner, ...community.admins, ...community.members]) {
    const userId = idOf(member)
    store.members.add({ id: `${id}:${userId}`, colonyId: id, userId, role: standingOf(member, community), roleId: null, joinedAt: since })
  }

  // The position of a category decides its id: the first gets cat_text_, the second cat_voice_, a
  // third a new one.
  const placed = Object.entries(community.channels).flatMap(([categoryName, channels], index) => {
    const categoryId = categoryIdAt(id, index)
    store.categories.add({ id: categoryId, colonyId: id, name: categoryName })
    return channels.map((channel) => ({ channel, categoryId, categoryName }))
  })
  // An entrance counts 1 and moves to the front; the sort is stable, so the others keep their
  // order.
  placed.sort((a, b) => Number(b.channel.isEntrance ?? false) - Number(a.channel.isEntrance ?? false))
  for (const { channel, ...place } of placed) openChannel(store, id, channel, place, quotes, now)
}

/**
 * The bot is checked before the admins and stays a bot even if it is listed among them.
 */
function standingOf(name: Name, { owner, admins }: Community): string {
  if (name === owner) return 'owner'
  return name === 'cuaca' ? 'bot' : admins.includes(name) ? 'admin' : 'member'
}

/** The page adds two categories to every colony unless they are stored under these ids. */
const categoryIdAt = (colonyId: string, index: number): string => [`cat_text_${colonyId}`, `cat_voice_${colonyId}`][index] ?? newId('cat')

function openChannel(
  store: Store,
  colonyId: string,
  { lines = [], threads = [], unread, isEntrance, ...fields }: Channel,
  place: Pick<StoredChannel, 'categoryId' | 'categoryName'>,
  quotes: Quotes,
  now: number,
): void {
  store.channels.add(settled({ ...newChannel(fields.id, colonyId), ...fields, ...place }, fields))
  writeTalk(store, fields.id, lines, quotes, now)
  for (const thread of threads) writeThread(store, fields.id, thread, now)
  // Needs the members and messages stored before: with unread at 2, the mark lies at the third
  // message from the end.
  for (const { userId } of store.members.find({ colonyId })) leaveUnread(store, fields.id, userId, unread)
}
