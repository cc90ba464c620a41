/*
 * Turns scripted lines into stored messages. Both writers go through written, which resolves
 * names, times and quotes; writeTalk adds polls and pins for channels, while writeThread derives a
 * thread record from its first and last message and stores the messages under it.
 */
import type { Attachment, Poll } from '@/core/records'
import { newId } from '../ids'
import type { StoredQuote } from '../store/rows'
import type { Store } from '../store/Store'
import { day, moment } from './moments'
import { idOf, idsOf } from './residents'
import type { Line, Thread } from './script'

/** Named messages, for whatever answers or points to them. */
export type Quotes = Map<string, StoredQuote>

export function writeTalk(store: Store, channelId: string, lines: Line[], quotes: Quotes, now: number): void {
  for (const line of lines) {
    const message = { ...written(line, channelId, quotes, now), poll: pollOf(line, now), ...pinOf(line, now) }
    const { id, senderId, content } = store.messages.add(message)
    // Registered only after the message is stored, so a line can quote earlier lines but not later
    // ones. An unknown key gives replyTo null.
    if (line.key) quotes.set(line.key, { id, senderId, content })
  }
}

export function writeThread(store: Store, channelId: string, { name, lines }: Thread, now: number): void {
  // The empty map means that lines in a thread never quote each other.
  const messages = lines.map((line) => written(line, channelId, new Map(), now))
  const [first] = messages
  const last = messages.at(-1)
  // A thread without lines is skipped, since it would have neither creator nor dates.
  if (!first || !last) return
  const { senderId: creatorId, createdAt } = first
  const thread = { id: newId('thr'), channelId, name, creatorId, createdAt, messageCount: messages.length, lastMessageAt: last.createdAt }
  store.threads.add(thread)
  for (const message of messages) store.threadMessages.add({ ...message, threadId: thread.id })
}

function written(line: Line, channelId: string, quotes: Quotes, now: number) {
  const senderId = idOf(line.by)
  return {
    id: newId('msg'),
    channelId,
    senderId,
    postedBy: senderId,
    content: line.text ?? '',
    attachments: attached(line),
    replyTo: quotes.get(line.replyTo ?? '') ?? null,
    reactions: Object.fromEntries(Object.entries(line.reactions ?? {}).map(([emoji, names]) => [emoji, idsOf(names)])),
    createdAt: moment(line.at, now),
  }
}

function attached({ picture, poll }: Line): Attachment[] {
  // A poll wins over a picture on the same line.
  if (poll) return [{ type: 'poll', url: '', name: poll.question }]
  return picture ? [{ type: 'image', url: `/art/${picture.file}.svg`, name: picture.name, size: picture.size }] : []
}

function pollOf({ poll, at }: Line, now: number): Poll | null {
  if (!poll) return null
  const answers = poll.answers.map(([text, emoji, votes], index) => ({ id: index + 1, text, emoji, votes: idsOf(votes) }))
  // Three days after the message itself, matching the 72 hours below; an old poll has therefore
  // already expired.
  const expiresAt = new Date(Date.parse(moment(at, now)) + 3 * day).toISOString()
  return { question: poll.question, answers, allowMultiselect: false, durationHours: 72, expiresAt }
}

const pinOf = ({ pinned, at }: Line, now: number) =>
  pinned ? { isPinned: true, pinnedAt: moment(at, now), pinnedBy: idOf('reza') } : { isPinned: false, pinnedAt: null, pinnedBy: null }
