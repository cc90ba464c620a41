/*
 * Keeps the channels at the service and their copy on this device in step. Loading merges a list
 * into the stored channels, sparing what changed here meanwhile and channels with unsent words.
 * Changes ask the service first and touch storage after it has agreed; a new channel that gets no
 * answer is shelved and sent later, and until then its changes stay local. Beside this, the module
 * remembers in memory what the person wants to hear of each channel. Storage is read again after
 * each wait, since it may have changed during it.
 */
import { colonyOf } from '../channelLists'
import { apiClient, apiPath, isRefusal, storedToken } from '../http'
import { makeId } from '../ids'
import { homeColonyId, loadStoredChannels, loadStoredColonies, saveStoredChannels } from '../localCache'
import { mergeAnswer } from '../mergeAnswer'
import { setMessages } from '../messageCache'
import { channelShelf } from '../outbox/channelShelf'
import { dropWords } from '../outbox/dropWords'
import { afterSending, sendLater, shelve, withoutForeign } from '../outbox/outbox'
import type { Channel, ChannelNotification, Overwrite } from '../records'
import { given, hasId, isRecord } from '../shapes'
import { readItem, writeItem } from '../storage'
import { beginCounting } from '../unread'
import { announce } from '../windowEvents'
import { loadList, type Refused, refused, write } from './answers'
import { channelsWithWords, holdsUnsentWords } from './colony/lostColony'
import { resolveChannelKind } from './resolveChannelKind'

type NewChannel = Partial<Channel> & { name: string }
type Done = { success: true; id: string } | Refused

/** Conversations of two people have a list of their own on this device. */
const isDirect = ({ id }: Channel): boolean => id.startsWith('dm-')

function normalise(channel: Channel): Channel {
  // Only a text channel, or one without a kind, is renamed: a channel called `General` of another
  // kind keeps its name.
  const isOldGeneral = channel.name === 'General' && (!channel.type || channel.type === 'text')
  return { ...channel, name: isOldGeneral ? 'general' : channel.name, type: resolveChannelKind(channel) }
}

/**
 * Reads and saves without a wait between, so nothing that was stored during a request is
 * overwritten by an older copy.
 */
const changeStored = (change: (channels: Channel[]) => Channel[]): void => saveStoredChannels(change(loadStoredChannels()))

const findStored = (channelId: string): Channel | undefined => loadStoredChannels().find(({ id }) => id === channelId)

/** In an announcement channel everybody reads and only those with a right of their own write. */
function announcementOverwrite(isPrivate = false): Overwrite {
  const deny = isPrivate ? ['VIEW_CHANNEL', 'SEND_MESSAGES'] : ['SEND_MESSAGES']
  return { id: '@everyone', type: 'role', name: '@everyone', allow: [], deny }
}

const isAnnouncing = ({ isAnnouncement, type }: Partial<Channel>): boolean => isAnnouncement === true || type === 'announcement'

/** Whoever chooses only the kind means all of it: the flag of an earlier announcement channel would outlast it. */
const withFlag = (changes: Partial<Channel>): Partial<Channel> =>
  changes.type ? { isAnnouncement: changes.type === 'announcement', ...changes } : changes

function withAnnouncementOverwrite(changes: Partial<Channel>): Partial<Channel> {
  const { permissionOverwrites: overwrites, isPrivate } = changes
  if (!isAnnouncing(changes) || !overwrites || overwrites.some(({ id }) => id === '@everyone')) return changes
  return { ...changes, permissionOverwrites: [...overwrites, announcementOverwrite(isPrivate)] }
}

/**
 * Touches the stored copy alone. A channel that isn't stored here is left out silently.
 */
function changeOverwrites(channelId: string, change: (overwrites: Overwrite[]) => Overwrite[]): void {
  changeStored((channels) =>
    channels.map((one) => (one.id === channelId ? { ...one, permissionOverwrites: change(one.permissionOverwrites ?? []) } : one)),
  )
}

/** A channel made on this device: without an answer of the service people go on in it. */
const makeChannel = (input: NewChannel): Channel => ({
  ...input,
  id: makeId('ch'),
  colonyId: input.colonyId || homeColonyId,
  type: input.type || 'text',
  isPrivate: input.isPrivate ?? false,
})

/**
 * A channel that isn't stored at all counts as sent, so the service is asked about it.
 */
const isUnsent = (channelId: string): boolean => findStored(channelId)?.delivery !== undefined

/** What `write` answers when nobody needs to be asked. */
const unasked = { refusal: null, answer: {} }

const isUnsentColony = (colonyId: string): boolean => loadStoredColonies().some(({ id, delivery }) => id === colonyId && delivery)

/** The answer to an earlier choice may come after that to a later one. */
const lastChoices = new Map<string, symbol>()

/**
 * What decides whether a channel may be heard: its mute and its level.
 */
type Wish = Pick<Channel, 'isMuted' | 'notificationLevel'>
/** As the service knows it, of closed conversations too. */
const wishes = new Map<string, Wish>()
/**
 * Turns true with the first list of all colonies and stays so. The list of a single colony is not
 * enough, as it says nothing of the others.
 */
let areWishesKnown = false

/** What the person wants to hear of a channel: nothing until the first list says what is muted. */
export const wishFor = (channelId: string): Wish => wishes.get(channelId) ?? { isMuted: !areWishesKnown }

/** On whichever device it was chosen. */
export function noteNotification(notification: ChannelNotification): void {
  // Memory serves `wishFor`, storage serves `getChannelNotification` when the service is silent,
  // and the event tells the rest of the app. A new object is set each time, by which
  // `loadChannels` sees that something was chosen.
  const { channelId, isMuted, level } = notification
  wishes.set(channelId, { isMuted, notificationLevel: level })
  writeItem('quorvane_notif', notification, channelId)
  announce('quorvane_channel_muted', notification)
}

const isNotification = (answer: unknown): answer is ChannelNotification => isRecord(answer) && Boolean(answer.channelId)

const isOf =
  (colonyId?: string) =>
  (channel: Channel): boolean =>
    !colonyId || colonyOf(channel) === colonyId

export const channelsApi = {
  /** Without a colony: those of all colonies, and the conversations. Null when no list came. */
  async loadChannels(colonyId?: string): Promise<Channel[] | null> {
    const isAsked = isOf(colonyId)
    // Compared after the request: if somebody else has signed in by then, the list isn't theirs.
    const session = storedToken()
    // The state before the request. Together with `stored` it shows which channels were made,
    // changed or removed while the list was on its way.
    const before = loadStoredChannels()
    // The service doesn't have this colony yet, so it isn't asked, and null sends callers to the
    // stored channels.
    const isUnknown = colonyId !== undefined && isUnsentColony(colonyId)
    const noteCounts = beginCounting(colonyId === undefined)
    // A copy, as `wishes` itself may change during the request.
    const earlier = new Map(wishes)
    const answer = isUnknown ? null : await loadList<Channel>('/v1/colony/channels', { colonyId }, ['name'])
    const stored = loadStoredChannels()
    // Comes before anything is noted or saved, so nothing of the list reaches the next person.
    if (storedToken() !== session) return null
    noteCounts(answer ?? [])
    if (!answer) return null
    // A wish that is no longer the same object was chosen during the request and is newer than the
    // list, so it stays.
    for (const channel of answer) if (wishes.get(channel.id) === earlier.get(channel.id)) wishes.set(channel.id, channel)
    areWishesKnown ||= colonyId === undefined

    // The two read marks are left out of what is stored. The colony is the first one given of
    // `colonyId`, `hubId`, the colony asked for and the home colony.
    const received = answer.map(({ readUpTo, countedUpTo, ...channel }) => ({
      ...normalise(channel),
      colonyId: channel.colonyId || channel.hubId || colonyId || homeColonyId,
    }))
    // A channel deleted here meanwhile does not return, and one renamed here keeps its new name.
    // What the service sends of other colonies is left out beforehand.
    const { answered, added } = mergeAnswer(before, stored, received.filter(isAsked))
    // The additions come from storage, which holds all colonies, so they have to be sifted too.
    const listed = [...answered, ...added.filter(isAsked)]
    // The service doesn't have it, or has it no more: it stays for as long as its author can still save their words.
    const isHeld = (channel: Channel) => isAsked(channel) && !listed.some(({ id }) => id === channel.id) && holdsUnsentWords(channel)
    const channels = [...listed, ...channelsWithWords().filter(isHeld)]
    // For one colony, the channels of the others are kept. For all of them the list replaces
    // everything but conversations of two: with a, b and a conversation stored, a list with a
    // alone leaves a and the conversation.
    const kept = stored.filter(colonyId ? (channel) => !isAsked(channel) : isDirect)
    // Without a colony `kept` already has the stored conversations, and one from the list would
    // stand there twice.
    saveStoredChannels([...kept, ...channels.filter((channel) => !isDirect(channel))])
    return withoutForeign(channels)
  },

  // Never null: without a list it gives the stored channels and those that are held by unsent
  // words.
  getChannels: async (colonyId?: string): Promise<Channel[]> =>
    (await channelsApi.loadChannels(colonyId)) ?? withoutForeign(channelsWithWords()).map(normalise).filter(isOf(colonyId)),

  async createChannel(input: NewChannel): Promise<Channel | Refused> {
    const isAnnouncement = isAnnouncing(input)
    const permissionOverwrites = isAnnouncement ? [announcementOverwrite(input.isPrivate)] : (input.permissionOverwrites ?? [])
    const colonyId = input.colonyId || homeColonyId
    // Made before the service is asked, so that its id can go along as `clientId` and remain the
    // channel's id here if no answer comes.
    const made = makeChannel({ ...input, isAnnouncement, permissionOverwrites })
    const body = { ...input, isAnnouncement, permissionOverwrites, hubId: colonyId, colonyId, clientId: made.id }
    // With `isRefusal` silence is no failure: `write` then gives an empty record, and the channel
    // is shelved below. A colony that still waits itself leads there without a request.
    const { refusal, answer } = isUnsentColony(colonyId)
      ? unasked
      : await write('POST', '/v1/colony/channels', body, { keptUnless: isRefusal })
    if (refusal) return refusal
    // Also true of a success that brings no record with an id.
    if (!hasId<Channel>(answer)) {
      setMessages(made.id, []) // nobody has written in it
      const waiting = shelve(channelShelf, made)
      sendLater(channelShelf)
      return waiting
    }

    // The answer is the base, but the kind and the category that were asked for win over it. An
    // empty list of overwrites counts as none, so the denied rights of an announcement channel are
    // not lost.
    const channel = {
      ...answer,
      isAnnouncement,
      permissionOverwrites: answer.permissionOverwrites?.length ? answer.permissionOverwrites : permissionOverwrites,
      colonyId: answer.colonyId || answer.hubId || colonyId,
      hubId: answer.hubId || answer.colonyId || colonyId,
      categoryId: input.categoryId ?? answer.categoryId,
      categoryName: input.categoryName ?? answer.categoryName,
    }
    // Not awaited: the channel exists whatever comes of this. The line below stores it before the
    // answer can arrive, so the overwrite finds its channel.
    if (isAnnouncement) void channelsApi.updateChannelPermission(channel.id, announcementOverwrite(input.isPrivate))
    // Takes the place of a copy with the same id, which may have been stored meanwhile.
    changeStored((channels) => [...channels.filter(({ id }) => id !== channel.id), channel])
    return channel
  },

  /** A channel that still waits takes the change along. */
  updateChannel: (madeId: string, input: Partial<Channel>): Promise<Channel | Refused> =>
    afterSending(channelShelf, madeId, async (channelId) => {
      const changes = withAnnouncementOverwrite(withFlag(given(input)))
      const path = apiPath`/v1/colony/channels/${channelId}`
      // Asked with the id that `afterSending` hands over, which is that of the service once the
      // channel has gone out.
      const { refusal, answer } = isUnsent(channelId) ? unasked : await write('PUT', path, changes)
      if (refusal) return refusal

      // Looked up after the request, so that a change made during it is kept under this one.
      const stored = findStored(channelId)
      // A record from the service replaces the stored one whole; otherwise the changes are laid
      // over what is stored.
      const changed = hasId<Channel>(answer) ? answer : stored && { ...stored, ...changes }
      // Neither the service nor this device has a record to show for the change.
      if (!changed) return refused()
      changeStored((channels) => channels.map((one) => (one.id === channelId ? changed : one)))
      return changed
    }),

  deleteChannel: (madeId: string): Promise<Done> =>
    afterSending(channelShelf, madeId, async (channelId) => {
      const path = apiPath`/v1/colony/channels/${channelId}`
      // A channel that never went out is unknown to the service, so removing it here is enough.
      const { refusal } = isUnsent(channelId) ? unasked : await write('DELETE', path)
      if (refusal) return refusal
      // Unsent words would hold the channel: `loadChannels` lists it for as long as there are any.
      dropWords(channelId)
      changeStored((channels) => channels.filter(({ id }) => id !== channelId))
      return { success: true, id: channelId }
    }),

  /** Null when no list came. */
  loadChannelPermissions: (channelId: string) => loadList<Overwrite>(apiPath`/v1/colony/channels/${channelId}/permissions`),

  // Falls back on the overwrites of the stored channel, and on an empty list if there are none.
  getChannelPermissions: async (channelId: string): Promise<Overwrite[]> =>
    (await channelsApi.loadChannelPermissions(channelId)) ?? findStored(channelId)?.permissionOverwrites ?? [],

  async updateChannelPermission(channelId: string, overwrite: Overwrite): Promise<Overwrite | Refused> {
    const path = apiPath`/v1/colony/channels/${channelId}/permissions/${overwrite.id}`
    const { refusal, answer } = await write('PUT', path, overwrite)
    if (refusal) return refusal
    // An agreement without a record means that the overwrite holds as it was sent.
    const stored = hasId<Overwrite>(answer) ? answer : overwrite
    // Removed and added again, so there is one entry for each id; a changed one moves to the end.
    changeOverwrites(channelId, (overwrites) => [...overwrites.filter(({ id }) => id !== overwrite.id), stored])
    return stored
  },

  async deleteChannelPermission(channelId: string, overwriteId: string): Promise<Done> {
    const path = apiPath`/v1/colony/channels/${channelId}/permissions/${overwriteId}`
    const { refusal } = await write('DELETE', path)
    if (refusal) return refusal
    changeOverwrites(channelId, (overwrites) => overwrites.filter(({ id }) => id !== overwriteId))
    return { success: true, id: overwriteId }
  },

  /** Up to `lastSeen`, else up to now. What has been read isn't new after a reload, either. */
  async markChannelRead(channelId: string, userId?: string, lastSeen?: string): Promise<void> {
    if (!storedToken()) return // whoever was reading has signed out
    // Written before the request, so the time of reading is kept even if nobody answers.
    writeItem('quorvane_channel_last_read', String(Date.now()), channelId)
    // The outcome is not looked at: the count is cleared here after a refusal or silence too.
    await write('POST', apiPath`/v1/colony/channels/${channelId}/read`, { userId, lastSeen })
    // Spares a write to storage when the channel is unknown here or has no unread messages.
    if (!findStored(channelId)?.unreadCount) return
    changeStored((channels) => channels.map((one) => (one.id === channelId ? { ...one, unreadCount: 0 } : one)))
  },

  async getChannelNotification(channelId: string): Promise<ChannelNotification> {
    const answer = await apiClient.get(apiPath`/v1/colony/channels/${channelId}/notifications`)
    if (isNotification(answer)) return answer
    // Without an answer the last stored notification counts, and before any choice the default:
    // not muted, for an unlimited time.
    return readItem('quorvane_notif', channelId) ?? { channelId, userId: 'me', level: 'default', isMuted: false, mutedUntil: null }
  },

  async updateChannelNotification(channelId: string, changes: Partial<ChannelNotification>): Promise<ChannelNotification | Refused> {
    // Each call gets a symbol unlike any other, even for the same channel, and the last one made
    // stands for the current choice.
    const choice = Symbol(channelId)
    lastChoices.set(channelId, choice)
    const { refusal, answer } = await write('PUT', apiPath`/v1/colony/channels/${channelId}/notifications`, changes)
    if (refusal) return refusal
    // A success without a notification makes it ask for the present one and lay the changes over
    // it, undefined fields left out.
    const notification = isNotification(answer) ? answer : { ...(await channelsApi.getChannelNotification(channelId)), ...given(changes) }
    // If `all` is chosen and then `nothing`, a late answer to `all` finds the symbol of `nothing`
    // and is not noted. Its caller still gets it.
    if (lastChoices.get(channelId) === choice) noteNotification(notification)
    return notification
  },
}
