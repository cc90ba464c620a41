/*
 * Draws the header's pin button and the popover with the channel's pinned messages. The parent
 * owns both the list and whether the popover is open, and this code keeps no state. Each message
 * becomes a `PinnedMessageCard`; a jump comes back through `jump`, which also closes the popover,
 * while unpinning goes straight to `onTogglePin` and leaves it open.
 */
import { Info, Pin } from 'lucide-react'
import type { Message } from '@/core/records'
import { Badge } from '@/ui/Badge'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/Popover'
import { useTranslation } from '../texts'
import { HeaderTool } from './HeaderTool'
import { PinnedMessageCard } from './PinnedMessageCard'

type PinnedMessagesPopoverProps = {
  isOpen: boolean
  onOpenChange(isOpen: boolean): void
  /**
   * Shown in the order given. The ids serve as React keys, so each message may be in here once.
   */
  pinnedMessages: Message[]
  /**
   * Sets a list that is known to be empty apart from one that isn't known yet. It matters only
   * while `pinnedMessages` is empty.
   */
  arePinsKnown: boolean
  onJumpToMessage(messageId: string): void
  /** Missing for whoever may not pin here. */
  onTogglePin?: ((messageId: string) => void) | undefined
}

export function PinnedMessagesPopover({ isOpen, onOpenChange, pinnedMessages, ...props }: PinnedMessagesPopoverProps) {
  const { arePinsKnown, onJumpToMessage, onTogglePin } = props
  const { t } = useTranslation()
  // Decides three things: the button's colour and pulsing dot, the badge with the number, and
  // whether the list or the empty state is drawn.
  const count = pinnedMessages.length
  // Closing goes through `onOpenChange` because the popover is controlled: it stays open until the
  // parent passes `isOpen` as false.
  const jump = (messageId: string) => {
    onJumpToMessage(messageId)
    onOpenChange(false)
  }
  return (
    <Popover open={isOpen} onOpenChange={onOpenChange}>
      <PopoverTrigger asChild>
        <HeaderTool
          icon={Pin}
          label={t('Pesan Tersemat')}
          className={mergeClassNames(
            'max-sm:hidden',
            count > 0 && [
              'text-link hover:text-link aria-expanded:text-link',
              'before:absolute before:top-1 before:right-1 before:size-1.5 before:animate-pulse before:rounded-full before:bg-link before:[animation-iteration-count:5]',
            ],
          )}
        />
      </PopoverTrigger>
      <PopoverContent
        align="end"
        sideOffset={8}
        aria-label={t('Pesan Tersemat')}
        className="flex max-h-[min(520px,var(--radix-popover-content-available-height))] w-105 max-w-[95vw] flex-col overflow-hidden p-0"
      >
        <header className="flex h-12 shrink-0 items-center gap-2 border-b border-line px-4">
          <Pin aria-hidden className="size-4 text-quiet" strokeWidth={1.75} />
          <h2 className="flex-1 text-sm font-semibold">{t('Pesan Tersemat')}</h2>
          {count > 0 && <Badge variant="secondary">{`${count} ${t('tersemat')}`}</Badge>}
        </header>
        {count === 0 ? (
          arePinsKnown && <NothingPinned />
        ) : (
          <ul className="min-h-0 flex-auto overflow-y-auto p-2">
            {pinnedMessages.map((message) => (
              <PinnedMessageCard key={message.id} message={message} onJump={jump} onUnpin={onTogglePin} />
            ))}
          </ul>
        )}
        <footer className="flex shrink-0 gap-2 border-t border-line px-4 py-2.5 text-xs text-quiet">
          <Info aria-hidden className="mt-px size-3.5 shrink-0" />
          {t('Tips: Sematkan pesan langsung dari menu aksinya.')}
        </footer>
      </PopoverContent>
    </Popover>
  )
}

/**
 * Drawn only for zero messages with `arePinsKnown` true. With zero messages and `arePinsKnown`
 * false, the space between heading and footer stays blank, so a channel isn't called empty too
 * early.
 */
function NothingPinned() {
  const { t } = useTranslation()
  return (
    <div className="flex flex-col items-center px-8 py-10 text-center">
      <Pin aria-hidden className="size-10 rotate-45 text-quiet" strokeWidth={1.25} />
      <p className="mt-4 text-sm font-semibold">{t('Belum ada pesan yang disematkan')}</p>
      <p className="mt-1 text-xs/4.5 text-balance text-quiet">
        {t('Sematkan pesan penting agar mudah ditemukan oleh semua anggota saluran ini.')}
      </p>
    </div>
  )
}
