/*
 * Draws the bar above a conversation: the sidebar button, the title or the form to change it, and
 * the actions on the conversation. It holds no conversation data of its own; title and pin state
 * come in as props, and each action goes out through a callback. Only the editing of the title
 * lives here, in the title editor, which decides whether heading or form is shown, whether the
 * pencil starts or cancels, and whether the actions make room on a phone.
 */
import { type LucideIcon, MessageCircle, PanelRight, Pencil, Pin, PinOff, Trash2 } from 'lucide-react'
import type { Ref } from 'react'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { mainTitleId } from '@/ui/page/mainTitleId'
import { SidebarToggleButton } from '@/ui/page/SidebarToggleButton'
import { Tooltip } from '@/ui/Tooltip'
import { SPACING } from '@/ui/tokens'
import { shownTitle } from '../sessions/aiSession'
import { TitleForm } from '../sessions/TitleForm'
import { useTitleEditor } from '../sessions/useTitleEditor'
import { useTranslation } from '../texts'

/**
 * Most callbacks double as switches: without `onTogglePin` or `onRename` the button isn't drawn at
 * all. The sidebar button is the exception and is always passed on.
 */
type AiChatHeaderProps = {
  onOpenSidebar?(): void
  horizontalPadding?: string
  activeSessionTitle?: string
  isPinned?: boolean
  onTogglePin?(): void
  onRename?(title: string): void
  onDeleteSession?(): void
  /**
   * Used only where `onDeleteSession` is missing, and then only if there are messages.
   */
  onClearSessionMessages?(): void
  hasMessages?: boolean
  /**
   * Not enough by itself: the panel button also needs `onToggleArtifactPanel`.
   */
  hasActiveArtifact?: boolean
  onToggleArtifactPanel?(): void
}

type ActionProps = {
  icon: LucideIcon
  /**
   * The name that assistive technology reads; `hint` is what the tooltip shows and may be shorter.
   */
  label: string
  hint?: string
  /**
   * Leave it out for a plain action: `aria-pressed` is then absent, and the button isn't announced
   * as a toggle.
   */
  isOn?: boolean
  className?: string
  ref?: Ref<HTMLButtonElement>
  onClick(): void
}

/**
 * The native `title` is switched off on the button, because the tooltip around it already shows
 * the hint and two would appear together. The sizes grow on narrow screens and for coarse
 * pointers, where a finger has to hit them.
 */
function Action({ icon, label, hint = label, isOn, className, ref, onClick }: ActionProps) {
  return (
    <Tooltip label={hint} side="bottom" delay={150}>
      <IconButton
        ref={ref}
        icon={icon}
        label={label}
        title={undefined}
        aria-pressed={isOn}
        className={mergeClassNames('max-md:size-10 pointer-coarse:size-10', className)}
        iconClassName="size-4.25"
        onClick={onClick}
      />
    </Tooltip>
  )
}

export function AiChatHeader({
  onOpenSidebar,
  horizontalPadding = SPACING.HORIZONTAL,
  activeSessionTitle,
  isPinned = false,
  onTogglePin,
  onRename,
  onDeleteSession,
  onClearSessionMessages,
  hasMessages = false,
  hasActiveArtifact = false,
  onToggleArtifactPanel,
}: AiChatHeaderProps) {
  const { t } = useTranslation()
  // The heading and the editor share this title, so editing starts from what is on screen even if
  // the session has no title of its own.
  const title = shownTitle(activeSessionTitle, t)
  // `onRename` may be undefined here. The pencil, the only button in this bar that starts editing,
  // is then not drawn.
  const editor = useTitleEditor(title, onRename)
  // Deleting goes before clearing. With only `onClearSessionMessages` given, the bin appears as
  // soon as there is a message and clears the conversation; with neither usable it is left out.
  const remove = onDeleteSession ?? (hasMessages ? onClearSessionMessages : undefined)

  // While the title is edited, the form replaces the heading and the pin mark goes too. The pencil
  // stays in place and turns into a pressed toggle that cancels, carrying the ref the editor asks
  // for.
  return (
    <header
      className={mergeClassNames('sticky top-0 z-10 flex h-12 shrink-0 items-center border-b border-line bg-background', horizontalPadding)}
    >
      <SidebarToggleButton onClick={onOpenSidebar} className="max-md:size-10 pointer-coarse:size-10" />
      <MessageCircle aria-hidden className="mr-1.5 ml-1 size-4.5 shrink-0 text-quiet lg:ml-2" strokeWidth={1.75} />
      {editor.isEditing ? (
        <TitleForm editor={editor} className="max-w-90 flex-1" />
      ) : (
        <h1 id={mainTitleId} title={title} className="truncate text-base/5 font-bold">
          {title}
        </h1>
      )}
      {isPinned && !editor.isEditing && <Pin aria-hidden className="ml-1.5 size-3.5 shrink-0 rotate-35 text-quiet" />}
      {/* On a phone the title's field needs their room. */}
      <div
        className={mergeClassNames(
          'ml-auto flex shrink-0 items-center gap-0.5 pl-2 pointer-coarse:gap-1',
          editor.isEditing && 'max-sm:hidden',
        )}
      >
        {hasActiveArtifact && onToggleArtifactPanel && (
          <Tooltip label={t('Toggle Panel Artifact')} side="bottom" delay={150}>
            <Button
              variant="accent"
              size="sm"
              aria-label={t('Tampilkan / Sembunyikan Panel Artifact')}
              className="px-2.5 max-md:h-10 pointer-coarse:h-10"
              onClick={onToggleArtifactPanel}
            >
              <PanelRight aria-hidden strokeWidth={1.75} />
              <span className="max-sm:hidden">{t('Artifact')}</span>
            </Button>
          </Tooltip>
        )}
        {onTogglePin && (
          <Action
            icon={isPinned ? PinOff : Pin}
            label={isPinned ? t('Lepas Sematan Percakapan') : t('Sematkan Percakapan')}
            className={isPinned ? 'text-link hover:text-link' : undefined}
            onClick={onTogglePin}
          />
        )}
        {onRename && (
          <Action
            ref={editor.anchor}
            icon={Pencil}
            label={t('Ubah Judul Percakapan')}
            isOn={editor.isEditing}
            className={editor.isEditing ? 'bg-accent text-accent-foreground' : undefined}
            onClick={editor.isEditing ? editor.cancel : editor.edit}
          />
        )}
        {remove && <Action icon={Trash2} label={t('Hapus Percakapan Ini')} hint={t('Hapus Percakapan')} onClick={remove} />}
      </div>
    </header>
  )
}
