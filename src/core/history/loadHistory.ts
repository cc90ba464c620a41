import { apiPath, sharesAnswers, storedToken } from '../http'
import { noteDeletion } from '../mergeAnswer'
import { knowsMessagesOf, messagesOf, setMessages } from '../messageCache'
import { withChanges } from '../messageChanges'
import { unsentChanges } from '../outbox/messageChangeShelf'
import { messageShelf } from '../outbox/messageShelf'
import { tellOtherTabs } from '../outbox/otherTabs'
import { withoutForeign } from '../outbox/outbox'
import { inOrder } from '../outbox/putRecord'
import { receiveList } from '../outbox/receiveList'
import { answerOfPlace } from '../outbox/unsentPlace'
import type { Message } from '../records'
import { loadList } from '../services/answers'
import { neededOfMessage } from '../services/newMessage'
import { beginFollowing, isFollowed, isUnbrokenUntil, noteArrival, reachOf, setReach } from './reach'

const shortest = 100
const longest = 2000

/** A part of a channel's history. It holds all that was written after `since`; that is empty when it begins with the first message. */
type Stretch = { messages: Message[]; since: string }

/** A direct conversation goes on from the two one-person channels that older versions wrote to. */
function historyChannels(channelId: string): string[] {
  const people = channelId.startsWith('dm-') ? channelId.split('-').slice(1).filter(Boolean) : []
  return people.length === 2 ? [channelId, ...people.map((id) => `dm-${id}`)] : [channelId]
}

/** One copy of each message, oldest first. */
function joinHistory(lists: Message[][]): Message[] {
  const byId = new Map<string, Message>()
  for (const message of lists.flat()) if (message.id && !byId.has(message.id)) byId.set(message.id, message)
  return [...byId.values()].sort(inOrder)
}

/** Another number than was asked for means everything: there are no more, or the service doesn't know stretches. */
const startOf = (list: Message[], limit: number): string => (list.length === limit ? (list[0]?.createdAt ?? '') : '')

/** It was deleted while nobody here could hear of it: another tab may still hold it, and would bring it back. */
function dropDeleted(channelId: string, id: string): void {
  noteDeletion(id)
  tellOtherTabs({ channelId, id })
}

/** The newest messages, or the newest of those up to a moment, itself included. */
async function askFor(channelId: string, limit: number, before?: string): Promise<Stretch | null> {
  const held = messagesOf(channelId)
  const isEarly = !before && sharesAnswers() // the load after the start finds out what was deleted
  const unsent = unsentChanges() // they may arrive after this question and before its answer
  const ids = historyChannels(channelId)
  const ask = (id: string) => loadList<Message>(apiPath`/v1/colony/channels/${id}/messages`, { limit, before }, neededOfMessage)
  const answers = await Promise.all(ids.map(ask))
  if (answers.every((list) => !list)) return null
  // Where one of them got no answer, what this device holds from there stays.
  const lists = answers.map((list, at) => list ?? held.filter((message) => message.channelId === ids[at] && !message.delivery))
  const since =
    answers
      .map((list) => startOf(list ?? [], limit))
      .sort()
      .at(-1) ?? ''
  const answered = lists.length > 1 ? joinHistory(lists).filter(({ createdAt }) => createdAt >= since) : lists.flat()
  const known = new Set(answered.map(({ id }) => id))
  const isAsked = ({ delivery, createdAt }: Message) => !delivery && createdAt > since && (!before || createdAt <= before)
  const missing = held.filter((message) => isAsked(message) && !known.has(message.id))
  if (!isEarly) for (const { id } of missing) dropDeleted(channelId, id)
  const messages = isEarly && missing.length > 0 ? joinHistory([answered, missing]) : answered
  return { messages: withChanges(messages, [...unsent, ...unsentChanges()]), since }
}

const underway = new Map<string, Promise<Message[]>>()

/**
 * The newest messages of a channel. What this device holds from before them stays, unless some may be missing in between:
 * then it is asked for again when somebody reads that far.
 */
export function loadNewest(channelId: string): Promise<Message[]> {
  const load = receiveNewest(channelId).finally(() => underway.get(channelId) === load && underway.delete(channelId))
  underway.set(channelId, load)
  return load
}

async function receiveNewest(channelId: string): Promise<Message[]> {
  if (answerOfPlace(channelId)) {
    setReach(channelId, 'whole') // the service doesn't know the channel: nobody else has written there
    beginFollowing(channelId)()
    return messagesOf(channelId)
  }
  const session = storedToken()
  const before = messagesOf(channelId)
  const hasHeardAll = isFollowed(channelId)
  const follow = beginFollowing(channelId)
  const stretch = await askFor(channelId, shortest)
  noteArrival(channelId, !stretch)
  if (!stretch || storedToken() !== session) return withoutForeign(messagesOf(channelId))
  if (!knowsMessagesOf(channelId)) setMessages(channelId, [])

  const { messages, since } = stretch
  const isJoined = since !== '' && isUnbrokenUntil(channelId, since) && before.some(({ id }) => id === messages[0]?.id)
  const known = new Set(messages.map(({ id }) => id))
  const isEarlier = ({ id, createdAt }: Message) => isJoined && createdAt <= since && !known.has(id)
  const earlier = before.filter(isEarlier).length
  const keepsStart = reachOf(channelId) === 'whole' && earlier > 0
  const list = receiveList(messageShelf(channelId), before, messages, isEarlier)
  setReach(channelId, since === '' || keepsStart ? 'whole' : 'part')
  follow()
  if (earlier > 0 && !hasHeardAll) void loadEarlier(channelId, earlier + shortest, since) // some of it may be deleted by now
  return list
}

/** What was written up to this moment, else before all that is held. Answers whether the service has answered. */
async function loadEarlier(channelId: string, limit: number, until?: string): Promise<boolean> {
  const session = storedToken()
  const before = messagesOf(channelId)
  const first = until ?? before.find(({ delivery }) => !delivery)?.createdAt
  const stretch = await askFor(channelId, limit, first)
  if (!stretch || storedToken() !== session) return false
  const { messages, since } = stretch
  const known = new Set(messages.map(({ id }) => id))
  const isLater = ({ id, createdAt }: Message) => first !== undefined && createdAt >= first && !known.has(id)
  receiveList(messageShelf(channelId), before, messages, isLater)
  setReach(channelId, since === '' ? 'whole' : 'part')
  return true
}

/** Goes back in a channel's history until this is enough, or its first message is reached. */
export async function loadBack(channelId: string, isEnough: (messages: Message[]) => boolean): Promise<void> {
  if (!reachOf(channelId)) await (underway.get(channelId) ?? loadNewest(channelId))
  for (let limit = shortest; reachOf(channelId) === 'part' && !isEnough(messagesOf(channelId)); limit = Math.min(2 * limit, longest)) {
    if (!(await loadEarlier(channelId, limit))) return
  }
}

/** Tells `loadBack` to go on until this message is there. */
export const holds =
  (messageId: string) =>
  (messages: Message[]): boolean =>
    messages.some(({ id }) => id === messageId)
