import type { Message, Poll } from './records'

type Reactions = NonNullable<Message['reactions']>

/** An emoji without people leaves the map. */
export function toggleReaction(reactions: Reactions | undefined, emoji: string, userId: string): Reactions {
  const { [emoji]: people = [], ...others } = reactions ?? {}
  const left = people.filter((id) => id !== userId)
  const now = left.length < people.length ? left : [...people, userId]
  return now.length > 0 ? { ...reactions, [emoji]: now } : others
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

export function togglePin(message: Message, userName?: string): Message {
  if (message.isPinned) return { ...message, isPinned: false, pinnedAt: null, pinnedBy: null }
  return { ...message, isPinned: true, pinnedAt: new Date().toISOString(), pinnedBy: userName || 'You' }
}
