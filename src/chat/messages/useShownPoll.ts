import { useState } from 'react'
import { pollOf } from '@/core/messageChanges'
import type { Message, Poll } from '@/core/records'
import { parsePollFromText } from '../polls/parsePollFromText'

/** A message's poll: its record, or one written as text. After a vote it is the answered one, until the message brings a newer. */
export function useShownPoll(msg: Message): [Poll | undefined, (poll: Poll) => void] {
  const { content } = msg
  const record = pollOf(msg)
  const source = record ?? parsePollFromText(content)
  const [voted, setVoted] = useState<{ poll: Poll; source?: Poll }>()
  const isCurrent = voted !== undefined && voted.source === record
  return [isCurrent ? voted.poll : source, (poll) => setVoted({ poll, source: record })]
}
