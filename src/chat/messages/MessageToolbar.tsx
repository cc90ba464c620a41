import { type LucideIcon, MessageSquarePlus, Pin, Reply, Trash2 } from 'lucide-react'
import type { ReactNode } from 'react'
import { decryptMessageText } from '@/core/encryption'
import type { CurrentUser, Message } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'

/** What people can do with a message. The conversation's owner carries it out. */
export type MessageRowActions = {
  onToggleReaction(messageId: string, emoji: string): void
  onTogglePin(messageId: string): void
  onReply?(message: Message): void
  /** Suggests a name and a first message for the thread. Missing where there are no threads. */
  onStartThread?(name?: string, firstMessage?: string): void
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

const quickReactions = [
  ['👍', 'Like'],
  ['❤️', 'Love'],
  ['🔥', 'Fire'],
  ['🎉', 'Party'],
] as const

const nameLength = 30

export function MessageToolbar({ msg, currentUser, canDelete, canReact, canPin, onDone, ...actions }: MessageToolbarProps) {
  const { t } = useTranslation()
  const { onToggleReaction, onTogglePin, onReply, onStartThread, onDeleteMessage } = actions

  async function startThread() {
    const { text } = await decryptMessageText(msg.content, msg.channelId)
    if (text) onStartThread?.(t('Diskusi: {{text}}', { text: [...text].slice(0, nameLength).join('') }), text)
    else onStartThread?.()
  }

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
      {onStartThread && <ToolButton label={t('Mulai Thread Baru')} icon={MessageSquarePlus} onClick={startThread} />}
      {canDelete && <Divider />}
    </>
  )

  return (
    // The frame reaches down the whole row: in a tall one the toolbar stays in sight.
    <div className="pointer-events-none absolute -top-4 right-1 bottom-0 left-1 z-10 sm:right-3 pointer-coarse:-top-10">
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard clicks these buttons too */}
      <div
        role="toolbar"
        aria-label={t('Aksi pesan')}
        onClick={() => onDone()}
        className="pointer-events-auto sticky top-1 ml-auto flex w-fit flex-wrap items-center justify-end gap-px rounded-menu border border-border bg-popover p-0.5 shadow-near"
      >
        {!msg.delivery && tools}
        {canDelete && (
          <ToolButton
            label={t('Hapus Pesan')}
            icon={Trash2}
            className="hover:bg-danger-tint hover:text-danger-text"
            onClick={() => onDeleteMessage(msg.id)}
          />
        )}
      </div>
    </div>
  )
}

const Divider = () => <span aria-hidden className="mx-0.75 h-4 w-px bg-line pointer-coarse:mx-0" />

type ToolButtonProps = {
  label: string
  icon?: LucideIcon
  isOn?: boolean
  /** For a button whose name stays the same. */
  isPressed?: boolean
  className?: string
  onClick(): void
  children?: ReactNode
}

function ToolButton({ label, icon: Icon, isOn, isPressed, className, onClick, children }: ToolButtonProps) {
  return (
    <button
      type="button"
      title={label}
      aria-label={label}
      aria-pressed={isPressed}
      onClick={onClick}
      className={mergeClassNames(
        'grid size-7 place-items-center rounded-lg text-base text-quiet transition-colors hover:bg-press hover:text-foreground pointer-coarse:size-10 pointer-coarse:text-lg',
        isOn && 'text-link',
        className,
      )}
    >
      {Icon ? <Icon aria-hidden className="size-4.25" strokeWidth={1.75} /> : children}
    </button>
  )
}
