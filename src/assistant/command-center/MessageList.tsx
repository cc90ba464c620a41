/*
 * Shows the messages in a scrolling box and keeps its end in view until the reader scrolls up. One
 * effect goes to the end when the number of messages or the busy state changes, another holds the
 * end when the box is resized, and onScroll notes whether the reader has left it. They share refs
 * rather than state, so that scrolling doesn't render the list again.
 */
import { LoaderCircle } from 'lucide-react'
import { type ReactNode, type UIEvent, useEffect, useRef } from 'react'
import type { CurrentUser } from '@/core/records'
import { smoothScroll } from '@/ui/smoothScroll'
import type { Artifact } from '../artifacts/artifact'
import type { AiMessage } from '../sessions/aiSession'
import { useTranslation } from '../texts'
import { AssistantMessage, TovikFace, UserMessage } from './ChatMessage'

type MessageListProps = {
  messages: AiMessage[]
  isBusy: boolean
  currentUser?: CurrentUser | null
  activeArtifactId?: string
  onOpenArtifact(artifact: Artifact): void
  renderToolCalls(message: AiMessage): ReactNode
}

/**
 * As a list item it takes one of the last four places that the message rows' nth-last rule counts,
 * so three messages keep their real height while it shows.
 */
function BusyRow() {
  const { t } = useTranslation()
  return (
    <li role="status" className="flex items-center gap-2.5 text-sm text-quiet">
      <TovikFace className="animate-bounce" />
      <LoaderCircle aria-hidden className="size-4 animate-spin" />
      {t('Tovik sedang memproses perintah...')}
    </li>
  )
}

export function MessageList({ messages, isBusy, currentUser, activeArtifactId, onOpenArtifact, renderToolCalls }: MessageListProps) {
  const list = useRef<HTMLDivElement>(null)
  // Makes the first scroll a jump, so that a long conversation opens at its end instead of gliding
  // through its history.
  const isFirst = useRef(true)
  const isAtEnd = useRef(true) // as the reader has left it
  const lastTop = useRef(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new message or the waiting row moves the end.
  useEffect(() => {
    const box = list.current
    box?.scrollTo?.({ top: box.scrollHeight, behavior: isFirst.current ? 'instant' : smoothScroll() })
    isFirst.current = false
    // Set at once, because a smooth scroll arrives later and a resize on the way must still lead
    // to the end. It also means that a new message brings back a reader who had scrolled up.
    isAtEnd.current = true
  }, [messages.length, isBusy])

  // A program that opens beside the conversation makes it narrower, and longer.
  useEffect(() => {
    const box = list.current
    if (!box) return
    const observer = new ResizeObserver(() => {
      if (isAtEnd.current) box.scrollTop = box.scrollHeight
    })
    observer.observe(box)
    return () => observer.disconnect()
  }, [])

  const onScroll = ({ currentTarget: box }: UIEvent<HTMLElement>) => {
    // Only a move upwards counts as leaving. While a smooth scroll runs down, the box is still far
    // from its end, but scrollTop grows and the flag stays true.
    if (box.scrollTop < lastTop.current) isAtEnd.current = false
    // The margin allows for fractional positions: 1000 - 599.5 - 400 = 0.5 is the end, 1000 - 590
    // - 400 = 10 is not. It must follow the check above, since shrinking content can lower
    // scrollTop while the box is still at its end.
    if (box.scrollHeight - box.scrollTop - box.clientHeight < 2) isAtEnd.current = true
    lastTop.current = box.scrollTop
  }

  return (
    <div ref={list} onScroll={onScroll} className="min-h-0 flex-1 overflow-y-auto">
      <ul className="mx-auto flex min-h-full max-w-205 flex-col gap-4 px-2 pt-6 pb-2 md:px-4">
        {messages.map((message, place) => {
          // biome-ignore lint/suspicious/noArrayIndexKey: messages are only added at the end, and ids from elsewhere may repeat.
          if (message.role === 'user') return <UserMessage key={place} message={message} currentUser={currentUser} />
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: as above
            <AssistantMessage key={place} message={message} activeArtifactId={activeArtifactId} onOpenArtifact={onOpenArtifact}>
              {renderToolCalls(message)}
            </AssistantMessage>
          )
        })}
        {isBusy && <BusyRow />}
      </ul>
    </div>
  )
}
