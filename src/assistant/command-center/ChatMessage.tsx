/*
 * Renders the rows of a conversation, one component for each side. User messages are mirrored to
 * the right as plain text; replies stand on the left and go through MarkdownContent, which also
 * gets the message's artifacts and the handler that opens them. Both sides share the row and width
 * classes and end with the time.
 */
import type { ReactNode } from 'react'
import type { CurrentUser } from '@/core/records'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { showDate } from '@/ui/translation/dates'
import type { Artifact } from '../artifacts/artifact'
import { MarkdownContent } from '../markdown/MarkdownContent'
import type { AiMessage } from '../sessions/aiSession'
import { useTranslation } from '../texts'

/** Out of sight, a message costs no layout; the last ones have their real height, so that the list finds its end. */
const row = 'flex gap-2.5 [contain-intrinsic-block-size:auto_12rem] [content-visibility:auto] nth-last-[-n+4]:[content-visibility:visible]'
/**
 * The share of the row shrinks as the screen grows: 92%, then 85% from sm and 80% from lg.
 */
const widths = 'max-w-[92%] sm:max-w-[85%] lg:max-w-[80%]'

function MessageTime({ createdAt }: { createdAt: string }) {
  const { t } = useTranslation()
  return (
    <time dateTime={createdAt} className="mx-1 mt-1 block text-2xs/3.5 text-quiet tabular-nums">
      {showDate(createdAt, 'HH:mm', t)}
    </time>
  )
}

/**
 * The extra classes are appended as they are, without merging, which suits additions such as the
 * bounce of the waiting row better than overrides of the classes set here.
 */
export function TovikFace({ className = '' }: { className?: string }) {
  return (
    <span className={`grid size-8 shrink-0 place-items-center rounded-full bg-blue-500/30 ${className}`}>
      <img src="/tovik-head.png" alt="Tovik" className="size-7" />
    </span>
  )
}

/**
 * The content stays text: React escapes markup in it, and whitespace-pre-wrap keeps the line
 * breaks that were typed. An empty name also falls back to 'User' because of ||, whereas ?? moves
 * on from avatar to imageUrl only on null or undefined.
 */
export function UserMessage({ message, currentUser }: { message: AiMessage; currentUser?: CurrentUser | null }) {
  return (
    <li className={`${row} flex-row-reverse`}>
      <UserAvatar name={currentUser?.name || 'User'} imageUrl={currentUser?.avatar ?? currentUser?.imageUrl} size={32} />
      <div className={`min-w-0 text-right ${widths}`}>
        <div className="inline-block max-w-full rounded-xl rounded-tr-sm bg-[color-mix(in_srgb,hsl(var(--primary))_32%,var(--background))] px-3.5 py-2 text-left text-base break-words whitespace-pre-wrap text-foreground select-text">
          {message.content.trim()}
        </div>
        <MessageTime createdAt={message.createdAt} />
      </div>
    </li>
  )
}

type AssistantMessageProps = {
  message: AiMessage
  activeArtifactId?: string
  onOpenArtifact(artifact: Artifact): void
  /** The cards of the proposed actions. */
  children: ReactNode
}

/**
 * The children come after the bordered bubble and before the time, so the cards are not part of
 * the markdown content.
 */
export function AssistantMessage({ message, activeArtifactId, onOpenArtifact, children }: AssistantMessageProps) {
  return (
    <li className={row}>
      <TovikFace />
      <div className={`min-w-0 flex-1 ${widths}`}>
        <div className="rounded-xl rounded-tl-sm border border-line bg-card px-3.5 py-3">
          <MarkdownContent
            content={message.content}
            artifacts={message.artifacts}
            activeArtifactId={activeArtifactId}
            onOpenArtifact={onOpenArtifact}
            className="select-text"
          />
        </div>
        {children}
        <MessageTime createdAt={message.createdAt} />
      </div>
    </li>
  )
}
