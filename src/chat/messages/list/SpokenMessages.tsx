import { useEffect, useRef, useState } from 'react'
import { pollOf } from '@/core/messageChanges'
import { replyAttachmentTag } from '@/core/messageQuote'
import type { Message } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'
import { useSpokenText } from '../../markup/useSpokenText'
import { parsePollFromText } from '../../polls/parsePollFromText'
import { tagIn } from '../../sending/tagIn'
import { useTranslation } from '../../texts'

const looked = 10 // newest messages that may hold news: one's own words that wait stand below what others write
const atOnce = 5
const time = 5_000 // milliseconds
const gap = 200

const keyOf = ({ clientId, id }: Message): string => clientId ?? id

type SpokenMessagesProps = {
  messages: Message[]
  ownId?: string | undefined
  /** The list has come and hears of everything: what it holds then is history. */
  isFollowed: boolean
}

/**
 * Screen readers say each new message of others once, as one sentence. The list itself is silent: its rows come and go as one
 * scrolls, and change with each vote. A sentence is new as long as it isn't in the page: one that only changes is not read.
 */
export function SpokenMessages({ messages, ownId, isFollowed }: SpokenMessagesProps) {
  const known = useRef<{ keys: Set<string>; since: string }>(null)
  const [waiting, setWaiting] = useState<Message[]>([])
  const [news, setNews] = useState<Message[]>([])
  const [next] = waiting

  useEffect(() => {
    if (!isFollowed) return
    const newest = messages.slice(-looked)
    const { keys, since } = known.current ?? { keys: new Set(), since: '~' } // later than every moment
    // A deletion or a search brings older ones among the newest.
    const isNew = (message: Message) => message.senderId !== ownId && message.createdAt >= since && !keys.has(keyOf(message))
    const added = newest.filter(isNew)
    for (const message of newest) keys.add(keyOf(message))
    const start = newest.find(({ delivery }) => !delivery)?.createdAt ?? ''
    known.current = { keys, since: known.current && since > start ? since : start }
    if (added.length > 0) setWaiting((latest) => [...latest, ...added].slice(-atOnce))
  }, [messages, ownId, isFollowed])

  // One after the other, and after the list: a screen reader hears of what comes at once in any order, or not at all.
  useEffect(() => {
    if (!next) return
    const timer = setTimeout(() => {
      setWaiting((latest) => latest.filter((message) => message !== next))
      setNews((latest) => [...latest, next].slice(-atOnce))
    }, gap)
    return () => clearTimeout(timer)
  }, [next])

  useEffect(() => {
    if (news.length === 0) return
    const timer = setTimeout(() => setNews([]), time)
    return () => clearTimeout(timer)
  }, [news])

  return (
    <div aria-live="polite" className="sr-only">
      {news.map((message) => (
        <Sentence key={keyOf(message)} message={message} />
      ))}
    </div>
  )
}

/** What the message shows beside its words. The name of a file may tell what its sender has covered. */
function thingsIn(message: Message, t: Translate): string[] {
  const { content, attachments = [] } = message
  const pollData = pollOf(message) ?? parsePollFromText(content)
  const others = attachments.filter(({ type }) => type !== 'poll').map((one) => (one.isSpoiler ? { ...one, name: 'SPOILER' } : one))
  const things = pollData ? [{ type: 'poll' as const, url: '', name: '', pollData }, ...others] : others
  return things.map((thing) => tagIn(replyAttachmentTag([thing]), t).slice(1, -1))
}

function Sentence({ message }: { message: Message }) {
  const { t } = useTranslation()
  const text = useSpokenText(message.content, message.channelId)
  if (text === undefined) return null
  const words = message.content.includes('POLL:') && parsePollFromText(message.content) ? '' : text
  return <p>{`${message.senderName}: ${[words, ...thingsIn(message, t)].filter(Boolean).join(', ')}`}</p>
}
