/*
 * Puts together the tools of one message row and hands them to RowToolbar, which adds the delete
 * button and calls onDone on a click inside it. Rights arrive as flags, and the optional handlers
 * double as switches: without onReply or onStartThread, their buttons aren't drawn. Nothing is
 * changed here; a click passes the message or its id to the owner's handler.
 */
import { MessageSquarePlus, Pin, Reply } from 'lucide-react'
import type { CurrentUser, Message } from '@/core/records'
import { useTranslation } from '../texts'
import { RowToolbar } from './RowToolbar'
import { ToolButton } from './ToolButton'

/** What people can do with a message. The conversation's owner carries it out. */
export type MessageRowActions = {
  onToggleReaction(messageId: string, emoji: string): void
  onTogglePin(messageId: string): void
  onReply?(message: Message): void
  /** Missing where there are no threads. */
  onStartThread?(message?: Message): void
  onDeleteMessage(messageId: string): void
}

type MessageToolbarProps = MessageRowActions & {
  msg: Message
  currentUser?: CurrentUser | null | undefined
  canDelete: boolean
  canReact: boolean
  canPin: boolean
  onDone(): void
}

/**
 * The emoji is both the key looked up in msg.reactions and the value given to onToggleReaction, so
 * the two must match exactly. The word beside it only names the button, by way of t.
 */
const quickReactions = [
  ['👍', 'Like'],
  ['❤️', 'Love'],
  ['🔥', 'Fire'],
  ['🎉', 'Party'],
] as const

export function MessageToolbar({ msg, currentUser, canDelete, canReact, canPin, onDone, ...actions }: MessageToolbarProps) {
  const { t } = useTranslation()
  const { onToggleReaction, onTogglePin, onReply, onStartThread, onDeleteMessage } = actions

  // A reaction counts as pressed when the reader's id is in that emoji's list; without a current
  // user, 'me' is looked for instead. A message without reactions ends the chain in false, so
  // aria-pressed is still written.
  const tools = (
    <>
      {canReact &&
        quickReactions.map(([emoji, label]) => (
          <ToolButton
            key={emoji}
            label={t(label)}
            isPressed={msg.reactions?.[emoji]?.includes(currentUser?.id ?? 'me') ?? false}
            onClick={() => onToggleReaction(msg.id, emoji)}
          >
            {emoji}
          </ToolButton>
        ))}
      {canReact && <Divider />}
      {onReply && <ToolButton label={t('Balas Pesan')} icon={Reply} onClick={() => onReply(msg)} />}
      {canPin && (
        <ToolButton
          label={t(msg.isPinned ? 'Lepas Sematan' : 'Sematkan Pesan')}
          icon={Pin}
          isOn={msg.isPinned}
          onClick={() => onTogglePin(msg.id)}
        />
      )}
      {onStartThread && <ToolButton label={t('Mulai Thread Baru')} icon={MessageSquarePlus} onClick={() => onStartThread(msg)} />}
      {canDelete && <Divider />}
    </>
  )

  // A message with a delivery state, such as 'refused', loses these tools and keeps at most the
  // delete button.
  return (
    <RowToolbar onDone={onDone} onDelete={canDelete ? () => onDeleteMessage(msg.id) : undefined}>
      {!msg.delivery && tools}
    </RowToolbar>
  )
}

const Divider = () => <span aria-hidden className="mx-0.75 h-4 w-px bg-line pointer-coarse:mx-0" />
