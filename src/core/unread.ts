import { createLiveValue } from './liveValue'
import type { Channel, ReadState } from './records'
import { getSocket } from './socket/socket'
import { listen } from './windowEvents'

type Place = {
  unreadCount: number
  /** As many as the service has counted, and up to when; a service that doesn't say the latter has the last word. */
  counted: number
  countedUpTo?: string | undefined
  /** When others have written since, by the ids of their messages. */
  heard: Map<string, string>
  /** Up to when this person has read, on whichever device. */
  readUpTo: string
}

/** The one owner of what is unread: what each channel holds of it. */
const places = new Map<string, Place>()
const changes = createLiveValue<number>(0)
export const watchUnread = changes.watch

/** Up to when channels have been read here, for somebody to tell the service. */
export const untold = createLiveValue<Record<string, string>>({})

/**
 * Whether the list is still to come that tells what was written before the start, or while the connection was away. Until then
 * nobody knows what lies between what has been read and what comes now: nothing counts as seen.
 */
export const isCatchingUp = createLiveValue<boolean>(true)

function placeOf(channelId: string): Place {
  const place = places.get(channelId) ?? { unreadCount: 0, counted: 0, heard: new Map(), readUpTo: '' }
  places.set(channelId, place)
  return place
}

const later = (one: string, other = ''): string => (one > other ? one : other)
const newest = ({ heard, countedUpTo = '' }: Place): string => [...heard.values()].reduce(later, countedUpTo)

function recount(place: Place): void {
  const { counted, countedUpTo = '', heard, readUpTo } = place
  for (const [id, moment] of heard) if (moment <= readUpTo) heard.delete(id)
  place.unreadCount = counted + [...heard.values()].filter((moment) => moment > countedUpTo).length
}

function change(place: Place, news: Partial<Place>): void {
  recount(Object.assign(place, news))
  changes.write((count) => count + 1)
}

const tell = (channelId: string): void => untold.write((latest) => ({ ...latest, [channelId]: placeOf(channelId).readUpTo }))

/** Lays the counts over a list; a channel of which nothing is known here keeps its own. What is as it was stays the same. */
export function withUnread(channels: Channel[]): Channel[] {
  const countOf = ({ id, unreadCount = 0 }: Channel) => places.get(id)?.unreadCount ?? unreadCount
  const isOld = (channel: Channel) => countOf(channel) !== (channel.unreadCount ?? 0)
  return channels.some(isOld) ? channels.map((one) => (isOld(one) ? { ...one, unreadCount: countOf(one) } : one)) : channels
}

export const readUpToIn = (channelId: string): string => places.get(channelId)?.readUpTo ?? ''

/** Everything new was written between these two moments. Without them, only the count tells which messages they are. */
export function newsIn(channelId: string): { unreadCount: number; after?: string; upTo?: string } {
  const place = placeOf(channelId)
  const { unreadCount, countedUpTo, readUpTo } = place
  return { unreadCount, ...(countedUpTo !== undefined && { after: readUpTo, upTo: newest(place) }) }
}

/** This person has seen everything up to this moment, else all that is known. */
export function noteSeen(channelId: string, moment = newest(placeOf(channelId))): void {
  const place = placeOf(channelId)
  change(place, { readUpTo: later(moment, place.readUpTo), counted: moment < (place.countedUpTo ?? '') ? place.counted : 0 })
  tell(channelId)
}

/** Somebody else has written. Whoever reads there has seen it, unless there is something else that they haven't. */
export function noteMessage({ id, channelId, createdAt }: { id: string; channelId: string; createdAt: string }, isRead: boolean): void {
  const place = placeOf(channelId)
  if (isRead && place.unreadCount === 0 && !isCatchingUp.read()) noteSeen(channelId, createdAt)
  else change(place, { heard: place.heard.set(id, createdAt) })
}

/** What somebody else has written is gone. */
export function noteDeleted(channelId: string, id: string, createdAt = ''): void {
  const place = placeOf(channelId)
  const wasCounted = createdAt > place.readUpTo && createdAt <= (place.countedUpTo ?? '')
  place.heard.delete(id)
  change(place, { counted: Math.max(0, place.counted - (wasCounted ? 1 : 0)) })
}

/** The next list tells anew what is unread there. */
export const forgetUnread = (channelId: string): boolean => places.delete(channelId)

/**
 * What the service says of it: somebody may have read more here, and it hadn't heard. Then this page knows better, unless it has
 * missed something.
 */
function takeCount(place: Place, { unreadCount = 0, readUpTo, countedUpTo }: ReadState): void {
  if (readUpTo !== undefined && readUpTo < place.readUpTo && !isCatchingUp.read()) return
  const isRead = countedUpTo !== undefined && place.readUpTo >= countedUpTo
  if (countedUpTo === undefined) place.heard.clear()
  Object.assign(place, { counted: isRead ? 0 : unreadCount, countedUpTo, readUpTo: later(place.readUpTo, readUpTo) })
  recount(place)
}

/** This person has read there, on whichever device. */
export function noteCount(channelId: string, state: ReadState): void {
  takeCount(placeOf(channelId), state)
  change(placeOf(channelId), {})
}

let returns = 0

/** Call this before asking for a list of channels, and the function that it answers once the list has come, or has failed. */
export function beginCounting(isWhole: boolean): (answer: Channel[]) => void {
  const before = returns
  return (answer) => {
    for (const { id, ...state } of answer) {
      takeCount(placeOf(id), state)
      if (state.readUpTo !== undefined && state.readUpTo < readUpToIn(id)) tell(id)
    }
    changes.write((count) => count + 1)
    if (isWhole && returns === before) isCatchingUp.write(false)
  }
}

if (typeof window !== 'undefined') {
  const socket = getSocket()
  let isLost = false
  socket.on('disconnect', () => {
    isLost = true
    // What was heard may be deleted by the time of the next list, which then counts without it.
    for (const place of places.values()) {
      const countedUpTo = place.countedUpTo && newest(place)
      Object.assign(place, { counted: place.unreadCount, countedUpTo, heard: new Map() })
    }
  })
  socket.on('connect', () => {
    if (!isLost) return
    isLost = false
    returns += 1
    isCatchingUp.write(true)
  })
  listen('quorvane_logout', () => {
    places.clear()
    untold.write({})
    isCatchingUp.write(true)
  })
}
