import { lastingId } from './givenIds'
import { createLiveValue, type LiveValue } from './liveValue'
import { lastUserId } from './session/storedSession'
import { isRecord } from './shapes'

const key = 'quorvane_draft'

/** Everything that somebody has begun to write in this tab and hasn't sent, by place. Another tab has its own. */
const drafts = new Map<string, LiveValue<string>>()
let owner = lastUserId()

function begin(place: string, text = ''): LiveValue<string> {
  const draft = createLiveValue<string>(text)
  draft.watch(keep)
  drafts.set(place, draft)
  return draft
}

/**
 * What is being written in a channel, or in a part of it: always the same value, until somebody else is here. It outlives a
 * reload, and also a browser that ends the page without a word. Only what begins anew with the screen may hold one.
 */
export function draftAt(channelId: string, part = ''): LiveValue<string> {
  const place = part ? `${lastingId(channelId)} ${part}` : lastingId(channelId)
  return drafts.get(place) ?? begin(place)
}

/** What was begun in channels that are gone. It was meant for nobody else: to copy, or to let go. */
export const lostWords = (): LiveValue<string> => draftAt('', 'lost words')

/** One entry holds the words and whose they are: one that can't be written gives them to nobody else. */
function keep(): void {
  owner ||= lastUserId() // words from before a first sign-in are the newcomer's own
  const texts = [...drafts].map(([place, { read }]) => [place, read()]).filter(([, text]) => text)
  try {
    if (texts.length > 0) sessionStorage.setItem(key, JSON.stringify({ owner, texts: Object.fromEntries(texts) }))
    else sessionStorage.removeItem(key)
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

/** The channel is gone, and its threads with it. */
export function loseDrafts(channelId: string): void {
  const channel = lastingId(channelId)
  const lost = [...drafts].filter(([place]) => place === channel || place.startsWith(`${channel} `))
  for (const [place] of lost) drafts.delete(place)
  const words = lost.map(([, { read }]) => read().trim())
  lostWords().write((earlier) => [earlier, ...words].filter(Boolean).join('\n\n'))
}

/** For the next person. Late answers to the former one write into values that nobody shows any more. */
export function forgetDrafts(): void {
  drafts.clear()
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
    if (isTheirs(sessionStorage.getItem(`${name}_of`))) lostWords().write((more) => [more, ...words].filter(Boolean).join('\n\n'))
    sessionStorage.removeItem(name)
  }
}

try {
  const stored = JSON.parse(sessionStorage.getItem(key) ?? '{}')
  const isOfToday = isRecord(stored.texts) // earlier, the texts of channels stood here alone
  const writer = isOfToday ? stored.owner : sessionStorage.getItem(`${key}_of`)
  const texts = Object.entries<unknown>(isOfToday ? stored.texts : stored)
  if (isTheirs(writer)) for (const [place, text] of texts) begin(place, String(text))
  adoptEarlierForms()
} catch {
  // Forbidden, or broken.
}
