/*
 * Draws one conversation of a list: as a row that selects it or, while its title is being changed,
 * as the title form in the same place. It changes nothing itself but reports through callbacks,
 * and the editing state comes from the title editor hook. Its tools show on the active row,
 * elsewhere on hover or keyboard focus, and not at all with a coarse pointer.
 */
import { MessageCircle, Pencil, Pin, PinOff, Trash2 } from 'lucide-react'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import { type AiSession, shownTitle } from './aiSession'
import { TitleForm } from './TitleForm'
import { useTitleEditor } from './useTitleEditor'

/**
 * The callbacks carry no id: whoever renders the row binds them to its session.
 */
type AiSessionRowProps = {
  session: AiSession
  isActive: boolean
  onSelect(): void
  onRename(title: string): void
  onDelete(): void
  onTogglePin(): void
}

export function AiSessionRow({ session, isActive, onSelect, onRename, onDelete, onTogglePin }: AiSessionRowProps) {
  const { t } = useTranslation()
  const title = shownTitle(session.title, t)
  // The editor gets the title as shown, so for an unnamed session that is the translated default
  // and not the stored one.
  const editor = useTitleEditor(title, onRename)
  // This return must stay below the hooks, which have to run in the same order on every render.
  // The form has the row's heights, so the list doesn't jump.
  if (editor.isEditing) return <TitleForm editor={editor} className="h-7.5 px-1 pointer-coarse:h-11" />

  // The outer div must stay `relative`: the title button's ::after stretches to the nearest
  // positioned ancestor, and without it would cover more than the row. The tools are `relative`
  // and come later, so they lie above that layer. Hidden by sr-only, they can still be reached
  // with the keyboard, and focus then brings them into view.
  return (
    <div
      className={mergeClassNames(
        'group relative flex h-7.5 items-center rounded-md pr-1 font-medium text-quiet transition-colors pointer-coarse:h-11',
        isActive ? 'bg-accent font-semibold text-accent-foreground' : 'hover:bg-hover hover:text-foreground',
      )}
    >
      {/* The title's button covers the row; the other buttons lie above it. */}
      <button
        ref={editor.anchor}
        type="button"
        title={title}
        aria-current={isActive || undefined}
        className="flex min-w-0 flex-1 items-center gap-2 self-stretch rounded-md pl-2 text-left after:absolute after:inset-0"
        onClick={onSelect}
      >
        <MessageCircle aria-hidden className="size-4 shrink-0" strokeWidth={1.75} />
        <span className="truncate">{title}</span>
      </button>
      <span
        className={mergeClassNames(
          // A finger finds them in the conversation's header: here they would come up under it.
          'relative flex shrink-0 items-center pointer-coarse:hidden!',
          !isActive && 'sr-only group-hover:not-sr-only group-hover:flex group-has-focus-visible:not-sr-only group-has-focus-visible:flex',
        )}
      >
        <IconButton icon={Pencil} label={t('Ubah Nama Percakapan')} size="icon-xs" className="size-5.5" onClick={editor.edit} />
        <IconButton
          icon={session.isPinned ? PinOff : Pin}
          label={session.isPinned ? t('Lepas Sematan') : t('Sematkan')}
          size="icon-xs"
          className={mergeClassNames('size-5.5', session.isPinned && 'text-link')}
          onClick={onTogglePin}
        />
        <IconButton icon={Trash2} label={t('Hapus Percakapan')} size="icon-xs" className="size-5.5" onClick={onDelete} />
      </span>
    </div>
  )
}
