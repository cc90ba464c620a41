import type { Message, MessageChange, Poll } from './records'

type Reactions = NonNullable<Message['reactions']>

/**
 * Without `isOn` it becomes what it was not. An emoji without people leaves the map. It may be any text, also one that every
 * object has as a key.
 */
export function toggleReaction(reactions: Reactions | undefined, emoji: string, userId: string, isOn?: boolean): Reactions {
  const people = new Map(Object.entries(reactions ?? {}))
  const before = people.get(emoji) ?? []
  const left = before.filter((id) => id !== userId)
  const wasOn = left.length < before.length
  if (wasOn === isOn) return reactions ?? {}
  const now = wasOn ? left : [...before, userId]
  if (now.length > 0) people.set(emoji, now)
  else people.delete(emoji)
  return Object.fromEntries(people)
}

export const pollOf = ({ poll, attachments }: Message): Poll | undefined =>
  poll ?? attachments?.find(({ type }) => type === 'poll')?.pollData

/** Replaces the person's earlier vote; without answers it takes it back. */
export function voteInPoll(poll: Poll, answerIds: (string | number)[], userId: string): Poll {
  const chosen = new Set(answerIds.map(String))
  const answers = poll.answers.map((answer) => {
    const others = answer.votes.filter((id) => id !== userId)
    return { ...answer, votes: chosen.has(String(answer.id)) ? [...others, userId] : others }
  })
  return { ...poll, answers }
}

/** A message shows its poll in two places, which stay the same. */
export function withPoll(message: Message, poll: Poll): Message {
  const attachments = message.attachments?.map((one) => (one.type === 'poll' ? { ...one, pollData: poll } : one))
  return { ...message, poll, ...(attachments && { attachments }) }
}

/** Whoever writes under a new name or with a new face has it beside their earlier messages too, as after the next load. */
export function withLookOf({ senderId, senderName, senderAvatar, senderRole }: Message, messages: Message[]): Message[] {
  const isOutdated = (one: Message) =>
    one.senderId === senderId && one.senderRole !== 'bot' && (one.senderName !== senderName || one.senderAvatar !== senderAvatar)
  if (senderRole === 'bot' || !messages.some(isOutdated)) return messages
  return messages.map((one) => (isOutdated(one) ? { ...one, senderName, senderAvatar } : one))
}

function togglePin(message: Message, userName?: string): Message {
  if (message.isPinned) return { ...message, isPinned: false, pinnedAt: null, pinnedBy: null }
  return { ...message, isPinned: true, pinnedAt: new Date().toISOString(), pinnedBy: userName || 'You' }
}

/** Nothing when the message is gone. */
function afterChange(
  message: Message,
  { action, userId = '', userName, emoji = '', isOn, answerIds = [] }: MessageChange,
): Message | undefined {
  const poll = pollOf(message)
  if (action === 'delete') return undefined
  if (action === 'vote') return poll ? withPoll(message, voteInPoll(poll, answerIds, userId)) : message
  if (isOn === undefined) return message // nobody here knows what it became
  if (action === 'pin') return Boolean(message.isPinned) === isOn ? message : togglePin(message, userName)
  const reactions = toggleReaction(message.reactions, emoji, userId, isOn)
  return reactions === message.reactions ? message : { ...message, reactions }
}

/** The same list when nothing in it becomes another. */
export function withChanges(messages: Message[], changes: MessageChange[]): Message[] {
  return changes.reduce((list, change) => {
    const place = list.findIndex(({ id }) => id === change.messageId)
    const message = list[place]
    const after = message && afterChange(message, change)
    if (after === message) return list
    return after ? list.with(place, after) : list.toSpliced(place, 1)
  }, messages)
}
