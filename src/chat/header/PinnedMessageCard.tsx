/*
 * Lays out one pinned message as a list item: its sender, a time, its words cut to three lines
 * and, if known, who pinned it. It holds no state; both buttons hand the message's id to the
 * parent's callbacks.
 */
import { X } from 'lucide-react'
import type { Message } from '@/core/records'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { timeAgo } from '@/ui/translation/dates'
import { MessageContent } from '../markup/MessageContent'
import { PersonName } from '../members/PeopleLooks'
import { wordsOf } from '../messages/wordsOf'
import { useTranslation } from '../texts'

type PinnedMessageCardProps = {
  message: Message
  onJump(messageId: string): void
  /** Missing for whoever may not pin here. */
  onUnpin?: ((messageId: string) => void) | undefined
}

/**
 * Renders an `li`, so it belongs directly inside a list.
 */
export function PinnedMessageCard({ message, onJump, onUnpin }: PinnedMessageCardProps) {
  const { t } = useTranslation()
  // `pinnedAt` may be missing, and the time shown is then that of `createdAt`. Without `pinnedBy`
  // the last line is left out.
  const { id, senderId, senderName, senderAvatar, channelId, pinnedAt, createdAt, pinnedBy } = message
  // Built from the message's id so that they differ from card to card: message 'm1' gets
  // 'pin-name-m1' and 'pin-text-m1'. Showing the same message in two cards at once would make the
  // ids ambiguous.
  const [nameId, textId] = [`pin-name-${id}`, `pin-text-${id}`]
  const about = { 'aria-describedby': `${nameId} ${textId}` } // who goes from button to button hears of which message they are
  return (
    <li className="rounded-lg p-2 [--face-ring:var(--popover)] hover:bg-hover">
      <div className="flex items-center gap-2">
        <UserAvatar name={senderName} imageUrl={senderAvatar} size={24} />
        <span id={nameId} className="min-w-0 truncate text-sm font-semibold">
          <PersonName personId={senderId}>{senderName}</PersonName>
        </span>
        <span className="mr-auto shrink-0 text-xs text-quiet">{timeAgo(pinnedAt || createdAt, t)}</span>
        <Button type="button" variant="tealSecondary" size="xs" onClick={() => onJump(id)} {...about}>
          {t('Lompat')}
        </Button>
        {onUnpin && <IconButton icon={X} size="icon-xs" label={t('Lepas Sematan')} onClick={() => onUnpin(id)} {...about} />}
      </div>
      <div id={textId} className="mt-0.5 ml-8 line-clamp-3 pt-0.5 *:text-sm">
        <MessageContent content={wordsOf(message, t)} channelId={channelId} />
      </div>
      {pinnedBy && (
        <p className="mt-1 truncate pl-8 text-xs text-quiet">
          {t('Disematkan oleh')} {pinnedBy}
        </p>
      )}
    </li>
  )
}
