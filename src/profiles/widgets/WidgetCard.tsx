/*
 * Holds the frames that widgets share: one for a widget with a list, one for a form, and the
 * button that removes a widget. None of them keeps state; closing and removing are left to the
 * callbacks passed in.
 */
import { Trash2, X } from 'lucide-react'
import type { ReactNode } from 'react'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../editor/texts'

/**
 * `count` is shown as given and isn't derived from the children, so the caller keeps the two in
 * step.
 */
type WidgetCardProps = { title: string; count: number; onRemove(): void; children: ReactNode }

/** A widget that holds a list. */
export function WidgetCard({ title, count, onRemove, children }: WidgetCardProps) {
  return (
    <section className={widgetGround}>
      <div className="mb-2 flex items-center gap-2">
        <h4 className="truncate text-sm font-semibold">{title}</h4>
        <span className="flex-1 text-xs text-quiet tabular-nums">{count}</span>
        <RemoveWidget onClick={onRemove} />
      </div>
      {children}
    </section>
  )
}

/**
 * Stands below `WidgetCard`, which reads it only while rendering, when the module has been fully
 * evaluated.
 */
export const widgetGround = 'rounded-xl bg-hover p-3.5'

/**
 * Calls back on the first press; a question before removal would be the caller's task.
 */
export function RemoveWidget({ onClick }: { onClick(): void }) {
  const { t } = useTranslation()
  return <IconButton size="icon-xs" icon={Trash2} label={t('Hapus Widget')} onClick={onClick} />
}

/**
 * The frame offers closing alone. Saving, and closing after it, belong to the children.
 */
type FormFrameProps = { title: string; onClose(): void; children: ReactNode }

/** Something new is being written here. */
export function FormFrame({ title, onClose, children }: FormFrameProps) {
  const { t } = useTranslation()
  return (
    <section className="rounded-xl border border-border p-3.5">
      <div className="mb-3 flex items-center justify-between">
        <h4 className="text-sm font-semibold">{title}</h4>
        <IconButton size="icon-xs" icon={X} label={t('Tutup')} onClick={onClose} />
      </div>
      {children}
    </section>
  )
}
