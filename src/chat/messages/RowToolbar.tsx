import { Trash2 } from 'lucide-react'
import type { ReactNode } from 'react'
import { useTranslation } from '../texts'
import { ToolButton } from './ToolButton'

type RowToolbarProps = {
  onDone(): void
  /** Missing for those who may not. */
  onDelete?: (() => void) | undefined
  children?: ReactNode
}

/** What people can do with one row of a conversation, over its upper corner. */
export function RowToolbar({ onDone, onDelete, children }: RowToolbarProps) {
  const { t } = useTranslation()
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
        {children}
        {onDelete && (
          <ToolButton
            label={t('Hapus Pesan')}
            icon={Trash2}
            className="hover:bg-danger-tint hover:text-danger-text"
            onClick={() => onDelete()}
          />
        )}
      </div>
    </div>
  )
}
