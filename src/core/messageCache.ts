import { storedToken } from './http'
import { joinMaps } from './messageMerge'
import type { Message, MessagesMap } from './records'
import { isList, isRecord } from './shapes'
import { itemKey } from './storage'

/**
 * The messages that this device holds. They are read from storage once, changed in memory one channel at a time, and
 * written together a little later and when the page hides. Lists are never changed in place: a list keeps its identity
 * until one of its messages changes.
 */
const key = itemKey('quorvane_colony_messages_v3')
const writeDelay = 400

let held: MessagesMap | null = null
let stored: MessagesMap = {} // as storage had it when last read or written: tells our changes from another tab's
let isStale = false // another tab has written since
let timer: ReturnType<typeof setTimeout> | undefined

function readStored(): MessagesMap {
  try {
    const value: unknown = JSON.parse(localStorage.getItem(key) ?? '{}')
    if (!isRecord(value)) return {}
    return Object.fromEntries(Object.entries(value).filter((entry): entry is [string, Message[]] => isList(entry[1])))
  } catch {
    return {}
  }
}

function current(): MessagesMap {
  if (held && !isStale) return held
  const fresh = readStored()
  held = held ? joinMaps(stored, held, fresh) : fresh
  stored = fresh
  isStale = false
  return held
}

const listIn = (map: MessagesMap, channelId: string): Message[] => (Object.hasOwn(map, channelId) ? (map[channelId] ?? []) : [])

/** Every channel's messages; nothing while signed out. */
export const allMessages = (): MessagesMap => (storedToken() ? current() : {})

export const messagesOf = (channelId: string): Message[] => listIn(allMessages(), channelId)

/** Answers the new list. A change that gives back the same list costs nothing. */
export function changeMessages(channelId: string, change: (messages: Message[]) => Message[]): Message[] {
  const before = listIn(current(), channelId)
  const after = change(before)
  if (after !== before) replaceAll({ ...current(), [channelId]: after })
  return after
}

export const setMessages = (channelId: string, messages: Message[]): void => void changeMessages(channelId, () => messages)

function replaceAll(map: MessagesMap): void {
  held = map
  timer ??= setTimeout(flush, writeDelay)
}

/** Writes what has changed, now. */
export function flush(): void {
  clearTimeout(timer)
  timer = undefined
  const map = held && current()
  if (!map || map === stored) return
  try {
    localStorage.setItem(key, JSON.stringify(map))
    stored = map
  } catch (failure) {
    console.error('Failed to save community messages to storage', failure)
  }
}

export const loadStoredMessages = allMessages
export const saveStoredMessages = replaceAll

/** At sign-out: nothing of it may be written back. */
export function forgetMessages(): void {
  clearTimeout(timer)
  timer = undefined
  held = null
  isStale = false
}

if (typeof window !== 'undefined') {
  window.addEventListener('pagehide', flush)
  document.addEventListener('visibilitychange', flush)
  window.addEventListener('storage', (event) => {
    if (event.key === key) isStale = true
    else if (event.key === null && event.storageArea) forgetMessages() // cleared by a sign-out in another tab
  })
}
