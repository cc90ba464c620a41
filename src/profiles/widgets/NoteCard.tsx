/*
 * Shows a saved note with buttons to edit and to remove it. It holds no state: both buttons only
 * call the parent, which owns the note.
 */
import { Pencil } from 'lucide-react'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../editor/texts'
import type { ProfileNote } from './profileWidgets'
import { RemoveWidget, widgetGround } from './WidgetCard'

type NoteCardProps = { note: ProfileNote; onEdit(): void; onRemove(): void }

/**
 * A note may lack its title, and then no empty heading is drawn. Line breaks in the content are
 * kept, and a missing emoji is shown as the pin.
 */
export function NoteCard({ note: { title, content, emoji }, onEdit, onRemove }: NoteCardProps) {
  const { t } = useTranslation()
  return (
    <section className={`${widgetGround} flex items-start gap-3`}>
      <span aria-hidden className="grid size-10 shrink-0 place-items-center rounded-lg bg-press text-lg">
        {emoji || '📌'}
      </span>
      <div className="min-w-0 flex-1 text-sm wrap-anywhere">
        {title && <h4 className="font-semibold">{title}</h4>}
        <p className="whitespace-pre-line">{content}</p>
      </div>
      <IconButton size="icon-xs" icon={Pencil} label={t('Edit Catatan')} onClick={onEdit} />
      <RemoveWidget onClick={onRemove} />
    </section>
  )
}
