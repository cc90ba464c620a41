import { lastingId } from './givenIds'
import { createLiveValue, type LiveValue } from './liveValue'
import { mendFields } from './mendFields'
import { isJustDeleted } from './mergeAnswer'
import { watchMessages } from './messageCache'
import type { Message } from './records'
import { lastUserId } from './session/storedSession'
import { isRecord } from './shapes'

const key = 'quorvane_draft'

/** Everything that somebody has begun to write in this tab and hasn't sent, by place. Another tab has its own. */
const drafts = new Map<string, LiveValue<string>>()
/** The messages that these texts answer, by channel. */
const answered = new Map<string, LiveValue<Message | null>>()
let owner = lastUserId()

function begin<T extends string | Message | null>(places: Map<string, LiveValue<T>>, place: string, value: T): LiveValue<T> {
  const begun = createLiveValue<T>(value)
  begun.watch(keep)
  places.set(place, begun)
  return begun
}

/**
 * What is being written in a channel, or in a part of it: always the same value, until somebody else is here. It outlives a
 * reload, and also a browser that ends the page without a word. Only what begins anew with the screen may hold one.
 */
export function draftAt(channelId: string, part = ''): LiveValue<string> {
  const place = part ? `${lastingId(channelId)} ${part}` : lastingId(channelId)
  return drafts.get(place) ?? begin(drafts, place, '')
}

/** The message that is being answered in a channel. */
export function answeredAt(channelId: string): LiveValue<Message | null> {
  const place = lastingId(channelId)
  return answered.get(place) ?? begin(answered, place, null)
}

/** What was begun in channels that are gone. It was meant for nobody else: to copy, or to let go. */
export const lostWords = (): LiveValue<string> => draftAt('', 'lost words')

const lose = (...words: unknown[]): void => lostWords().write((earlier) => [earlier, ...words].filter(Boolean).join('\n\n'))

const held = <T>(places: Map<string, LiveValue<T>>) =>
  Object.fromEntries([...places].map(([place, { read }]) => [place, read()] as const).filter(([, value]) => value))

/** The address of a file that still waits to be sent is all that it holds. */
const withoutFiles = (name: string, value: unknown) => (name === 'url' ? '' : value)

/** One entry holds the words and whose they are: one that can't be written gives them to nobody else. */
function keep(): void {
  owner ||= lastUserId() // words from before a first sign-in are the newcomer's own
  try {
    sessionStorage.setItem(key, JSON.stringify({ owner, texts: held(drafts), answered: held(answered) }, withoutFiles))
  } catch {
    // Forbidden, or full.
  }
}

export const holdsDrafts = (): boolean => [...drafts.values()].some(({ read }) => read().trim() !== '')

/** The channels in which something has been begun. */
export const begunIn = (): string[] => {
  const begun = [...drafts].filter(([, { read }]) => read() !== '')
  return begun.map(([place]) => place.split(' ')[0] ?? '').filter(Boolean)
}

/** The channel is gone, and its threads with it. `others` are words that were begun there and stand in no draft. */
export function loseDrafts(channelId: string, ...others: string[]): void {
  const channel = lastingId(channelId)
  const lost = [...drafts].filter(([place]) => place === channel || place.startsWith(`${channel} `))
  answeredAt(channelId).write(null)
  lose(...lost.map(([, { read }]) => read().trim()), ...others)
  for (const [, { write }] of lost) write('') // the channel may stay in sight for other words in it
}

/** For the next person. Late answers to the former one write into values that nobody shows any more. */
export function forgetDrafts(): void {
  drafts.clear()
  answered.clear()
  owner = ''
  try {
    sessionStorage.clear() // another tab may have changed who is here: it can't reach what this one holds
  } catch {
    // Forbidden: there is nothing.
  }
}

// A browser may open the tab again when somebody else has signed in: they get none of it.
const isTheirs = (writer: unknown): boolean => !writer || writer === owner

/** Earlier versions kept the text of each form apart, without its channel: so it can only be copied. */
function adoptEarlierForms(): void {
  const names = Object.keys(sessionStorage).filter((name) => /^quorvane_(prompt|draft_(replies|(thread|post)(_start)?))$/.test(name))
  for (const name of names) {
    const stored = sessionStorage.getItem(name) ?? ''
    const begun: unknown = name === 'quorvane_prompt' ? stored : JSON.parse(stored)
    const words = isRecord(begun) ? Object.values(begun) : [begun]
    if (isTheirs(sessionStorage.getItem(`${name}_of`))) lose(...words)
    sessionStorage.removeItem(name)
  }
}

try {
  const stored = JSON.parse(sessionStorage.getItem(key) ?? '{}')
  const isOfToday = isRecord(stored.texts) // earlier, the texts of channels stood here alone
  const writer = isOfToday ? stored.owner : sessionStorage.getItem(`${key}_of`)
  const texts = Object.entries<unknown>(isOfToday ? stored.texts : stored)
  if (isTheirs(writer)) {
    for (const [place, message] of Object.entries<Message>(stored.answered ?? {})) begin(answered, place, mendFields(message))
    for (const [place, text] of texts) if (place) begin(drafts, place, String(text))
    lose(texts.find(([place]) => place === '')?.[1]) // where earlier versions kept what could only be copied
  }
  adoptEarlierForms()
} catch {
  // Forbidden, or broken.
}

watchMessages(() => {
  for (const { read, write } of answered.values()) if (isJustDeleted(read()?.id ?? '')) write(null)
})
