import { storedToken } from './http'
import { mendFields } from './mendFields'
import { noteDeletion, withoutDeleted } from './mergeAnswer'
import { joinMessages, listIn, unsentMissingIn } from './messageMerge'
import type { Message, MessagesMap } from './records'
import { hasId, isRecord } from './shapes'
import { itemKey, whenStorageIsFull, withRoom } from './storage'

/**
 * The messages that this device holds: read from storage once, changed in memory one channel at a time, written together
 * a little later and when the page hides. A list is never changed in place; it stays the same one until a message in it
 * changes.
 */
const key = itemKey('quorvane_colony_messages_v3')
const writeDelay = 400
const restAfterWrite = 40 // times as long as the last write took: a full storage is slow, and a busy channel changes all the time
const mostStored = 300 // messages of a channel: the service gives the others again

let held: MessagesMap | null = null
let inStorage: MessagesMap = {} // when last read or written: tells our changes from another tab's
let isOutdated = false // another tab has written since
let isChanged = false
let timer: ReturnType<typeof setTimeout> | undefined
let lastWriteTook = 0
const watchers = new Set<() => void>()
const noMessages: MessagesMap = {}

function readStored(): MessagesMap {
  try {
    const value: unknown = JSON.parse(localStorage.getItem(key) ?? '{}')
    if (!isRecord(value)) return {}
    return Object.fromEntries(
      Object.entries(value).map(([id, list]) => [id, Array.isArray(list) ? mendFields(list.filter(hasId<Message>)) : []]),
    )
  } catch {
    return {}
  }
}

function current(): MessagesMap {
  if (held && !isOutdated) return held
  const stored = readStored()
  held = held ? joinMessages(inStorage, held, stored) : stored
  inStorage = stored
  isOutdated = false
  if (Object.entries(held).some(([id, list]) => unsentMissingIn(listIn(stored, id), list).length > 0)) writeSoon()
  return held
}

function writeSoon(): void {
  isChanged = true
  timer ??= setTimeout(flush, Math.max(writeDelay, restAfterWrite * lastWriteTook))
}

/** Every channel's messages; none while signed out. It is the same record until a message changes. */
export const allMessages = (): MessagesMap => (storedToken() ? current() : noMessages)

/** Tells of every change, also of another tab's, until the answered function is called. */
export function watchMessages(onChange: () => void): () => void {
  watchers.add(onChange)
  return () => void watchers.delete(onChange)
}

const tellWatchers = (): void => watchers.forEach((onChange) => void onChange())

export const messagesOf = (channelId: string): Message[] => listIn(allMessages(), channelId)

/** Whether the channel's list has ever come; it may be empty. */
export const knowsMessagesOf = (channelId: string): boolean => Object.hasOwn(allMessages(), channelId)

/**
 * Answers the channel's new list, without what was just deleted, whatever late answer brings it. Giving back the list as it came
 * changes nothing and costs nothing.
 */
export function changeMessages(channelId: string, change: (messages: Message[]) => Message[]): Message[] {
  const before = listIn(current(), channelId)
  const after = withoutDeleted(change(before))
  if (after !== before) saveStoredMessages({ ...current(), [channelId]: after })
  return after
}

/** These messages are gone, and the quotes of them. */
export function dropMessages(channelId: string, ids: string[]): void {
  ids.forEach(noteDeletion)
  changeMessages(channelId, (messages) => messages)
  tellWatchers() // a thread may show them, too
}

export function setMessages(channelId: string, messages: Message[]): void {
  changeMessages(channelId, () => messages)
}

export const loadStoredMessages = allMessages

export function saveStoredMessages(messages: MessagesMap): void {
  current()
  held = messages
  writeSoon()
  tellWatchers()
}

/** Writes what has changed, now. */
export function flush(): void {
  clearTimeout(timer)
  timer = undefined
  if (!isChanged) return
  const start = performance.now()
  try {
    withRoom(() => isChanged && write()) // making room may have written it already
  } catch (failure) {
    console.error('Failed to save community messages to storage', failure)
  }
  lastWriteTook = performance.now() - start
}

/** At sign-out: nothing of it may be written back. */
export function forgetMessages(): void {
  held = {}
  inStorage = {}
  isOutdated = false
  isChanged = false
  tellWatchers()
}

let session = storedToken()

/** Of what one person has read the next one sees nothing; unsent words wait for their author. */
function followSession(): void {
  const token = storedToken()
  if (token === session) return
  const unsent = Object.entries(current()).map(([id, list]) => [id, list.filter(({ delivery }) => delivery)] as const)
  if (session) saveStoredMessages(Object.fromEntries(unsent))
  session = token
}

// ---------- The stored form ----------

type Share = { since: string; messages: Message[]; text: string }

const afterAll = '~' // later than every moment
const shares = new WeakMap<Message[], Share>()
/** Storage was full: what was written before this moment is held, but no longer stored. */
let storedSince = ''

/** The part of a list that is stored. Unsent words are always in it: nobody but this device has them. */
function shareOf(list: Message[], since: string): Share {
  const known = shares.get(list)
  if (known?.since === since) return known
  const first = list.length - mostStored
  const isShort = first <= 0 && !since
  const messages = isShort ? list : list.filter(({ delivery, createdAt }, at) => delivery || (at >= first && createdAt >= since))
  const share = { since, messages, text: JSON.stringify(messages) }
  shares.set(list, share)
  return share
}

function write(): void {
  const since = storedToken() ? storedSince : afterAll // after a sign-out or a lost session only unsent words stay
  const stored = Object.entries(current())
    .map(([id, list]) => ({ id, ...shareOf(list, since) }))
    .filter(({ messages }) => messages.length > 0)
  if (stored.length > 0) localStorage.setItem(key, `{${stored.map(({ id, text }) => `${JSON.stringify(id)}:${text}`).join(',')}}`)
  else localStorage.removeItem(key)
  inStorage = Object.fromEntries(stored.map(({ id, messages }) => [id, messages]))
  isChanged = false
}

/** Gives up the older half of what the service can give again, unless all of it would still be too little. */
function giveUpOldest(needed: number): boolean {
  if (needed > (localStorage.getItem(key)?.length ?? 0)) return false
  const times = Object.values(current())
    .flat()
    .filter(({ delivery, createdAt }) => !delivery && createdAt >= storedSince)
    .map(({ createdAt }) => createdAt)
    .sort()
  const newest = times.at(-1)
  if (newest === undefined) return false
  const middle = times[Math.ceil(times.length / 2)]
  storedSince = middle !== undefined && middle > storedSince ? middle : `${newest}~`
  try {
    write()
  } catch {
    // Still too much: whoever needs the room asks again.
  }
  return true
}

if (typeof window !== 'undefined') {
  whenStorageIsFull(giveUpOldest)
  window.addEventListener('pagehide', flush)
  window.addEventListener('visibilitychange', flush)
  window.addEventListener('storage', (event) => {
    if (event.key === key) {
      isOutdated = true
      tellWatchers()
    } else if (event.key === null && event.storageArea === localStorage) forgetMessages() // another tab has signed out
    followSession()
  })
}
