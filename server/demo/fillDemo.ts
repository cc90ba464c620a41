import { getHubInitials } from '@/core/getHubInitials'
import type { Attachment, Poll, ReplyPreview } from '@/core/records'
import { defaultAccess, defaultSafety } from '@/core/services/colony/colonyDefaults'
import { mailDomain } from '../accounts'
import { newChannel, settled } from '../channelRecord'
import { newCode, newId } from '../ids'
import { emptyProfile } from '../people'
import { startingPermissions } from '../rights'
import type { StoredChannel, StoredMessage } from '../store/rows'
import type { Store } from '../store/Store'
import { otherCommunities } from './otherCommunities'
import { boardId, pendakiNusantara } from './pendakiNusantara'
import { cards, plans } from './planning'
import { idOf, type Name, residents } from './residents'
import type { Channel, Community, Line, Thread, When } from './script'

const minute = 60_000
const day = 24 * 60 * minute

/** Writes the demo communities into a fresh data file, as if people had talked there until a moment ago. */
export function fillDemo(store: Store): void {
  const now = Date.now()
  moveIn(store, now)
  for (const community of [pendakiNusantara, ...otherCommunities]) found(store, community, now)
  planMerbabu(store, now)
}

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

function found(store: Store, community: Community, now: number): void {
  const { id, name, description, icon, color, category, tags, owner } = community
  const since = new Date(now - 200 * day).toISOString()
  store.colonies.add({
    id,
    name,
    description,
    iconUrl: icon && `/art/${icon}.svg`,
    initials: getHubInitials(name),
    color,
    category,
    tags,
    isPublic: true,
    visibility: 'public',
    verified: true,
    ownerId: idOf(owner),
    inviteCode: newCode(),
    defaultPermissions: startingPermissions,
    accessSettings: { ...defaultAccess, joinMethod: 'discoverable' },
    safetySettings: defaultSafety,
    emojis: [],
    stickers: [],
    sounds: [],
    installedApps: [],
  })
  for (const member of [owner, ...community.admins, ...community.members]) {
    const userId = idOf(member)
    store.members.add({ id: `${id}:${userId}`, colonyId: id, userId, role: standingOf(member, community), roleId: null, joinedAt: since })
  }

  const placed = Object.entries(community.channels).flatMap(([categoryName, channels], index) => {
    const categoryId = categoryIdAt(id, index)
    store.categories.add({ id: categoryId, colonyId: id, name: categoryName })
    return channels.map((channel) => ({ channel, categoryId, categoryName }))
  })
  placed.sort((a, b) => Number(b.channel.isEntrance ?? false) - Number(a.channel.isEntrance ?? false))
  for (const { channel, ...place } of placed) openChannel(store, id, channel, place, now)
}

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
  now: number,
): void {
  store.channels.add(settled({ ...newChannel(fields.id, colonyId), ...fields, ...place }, fields))
  const quotes = new Map<string, ReplyPreview>()
  for (const line of lines) {
    const message = store.messages.add({ ...written(line, fields.id, quotes, now), poll: pollOf(line, now), ...pinOf(line, now) })
    if (line.key) quotes.set(line.key, quoted(line, message))
  }
  for (const thread of threads) openThread(store, fields.id, thread, now)
}

function openThread(store: Store, channelId: string, { name, lines }: Thread, now: number): void {
  const messages = lines.map((line) => written(line, channelId, new Map(), now))
  const [first] = messages
  const last = messages.at(-1)
  if (!first || !last) return
  const { senderId: creatorId, createdAt } = first
  const thread = { id: newId('thr'), channelId, name, creatorId, createdAt, messageCount: messages.length, lastMessageAt: last.createdAt }
  store.threads.add(thread)
  for (const message of messages) store.threadMessages.add({ ...message, threadId: thread.id })
}

function written(line: Line, channelId: string, quotes: Map<string, ReplyPreview>, now: number) {
  const replyTo = quotes.get(line.replyTo ?? '') ?? null
  const isTovik = line.by === 'tovik'
  const senderId = line.by === 'tovik' ? 'tovik_agent' : idOf(line.by)
  return {
    id: newId('msg'),
    channelId,
    senderId,
    postedBy: isTovik ? (replyTo?.senderId ?? senderId) : senderId,
    ...(isTovik && { bot: { name: 'Tovik Agent', username: null, email: '', avatar: '/tovik-head.png' } }),
    content: line.text ?? '',
    attachments: attached(line),
    replyTo,
    reactions: Object.fromEntries(Object.entries(line.reactions ?? {}).map(([emoji, names]) => [emoji, idsOf(names)])),
    createdAt: moment(line.at, now),
  }
}

function attached({ picture, poll }: Line): Attachment[] {
  if (poll) return [{ type: 'poll', url: '', name: poll.question }]
  return picture ? [{ type: 'image', url: `/art/${picture.file}.svg`, name: picture.name, size: picture.size }] : []
}

function quoted({ by }: Line, { id, senderId, content }: Pick<StoredMessage, 'id' | 'senderId' | 'content'>): ReplyPreview {
  if (by === 'tovik') throw new Error('Nobody answers Tovik here')
  const { first, last, username, picture } = residents[by]
  return { id, senderId, senderName: `${first} ${last}`, senderUsername: username, senderAvatar: `/art/${picture}.svg`, content }
}

function pollOf({ poll, at }: Line, now: number): Poll | null {
  if (!poll) return null
  const answers = poll.answers.map(([text, emoji, votes], index) => ({ id: index + 1, text, emoji, votes: idsOf(votes) }))
  const expiresAt = new Date(Date.parse(moment(at, now)) + 3 * day).toISOString()
  return { question: poll.question, answers, allowMultiselect: false, durationHours: 72, expiresAt }
}

const pinOf = ({ pinned, at }: Line, now: number) =>
  pinned ? { isPinned: true, pinnedAt: moment(at, now), pinnedBy: 'Reza Maulana' } : { isPinned: false, pinnedAt: null, pinnedBy: null }

const idsOf = (names: string): string[] => names.split(' ').map((name) => idOf(name as Name))

function moment(when: When, now: number): string {
  if (when.endsWith('m')) return new Date(now - Number.parseInt(when, 10) * minute).toISOString()
  const [days, time = ''] = when.split(' ')
  return new Date(localTime(now - Number(days) * day, time)).toISOString()
}

/** A time of the day as people there write it, without a zone. */
function localTime(date: number, time: string): string {
  const moved = new Date(date)
  const two = (part: number) => String(part).padStart(2, '0')
  return `${moved.getFullYear()}-${two(moved.getMonth() + 1)}-${two(moved.getDate())}T${time}:00`
}

function planMerbabu(store: Store, now: number): void {
  const { id: colonyId, name: hubName } = pendakiNusantara
  for (const { day: days, time, by, going, ...plan } of plans) {
    const startTime = localTime(now + days * day, time)
    const people = { creatorId: idOf(by), attendeeIds: idsOf(going) }
    store.events.add({ id: newId('evt'), ...plan, startTime, colonyId, hubName, status: 'scheduled', ...people })
  }
  const createdAt = new Date(now - 2 * day).toISOString()
  for (const { for: assignee, due, ...card } of cards) {
    const dueDate = due === null ? null : localTime(now + due * day, '').slice(0, 10)
    const completedAt = card.columnId === 'done' ? new Date(now - day).toISOString() : null
    const place = { channelId: boardId, colonyId, assigneeId: idOf(assignee), createdBy: idOf('reza') }
    store.assignments.add({ id: newId('card'), ...card, dueDate, ...place, createdAt, completedAt })
  }
}
