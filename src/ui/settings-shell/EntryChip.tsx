/*
 * Draws one entry as a chip with a remove button; it renders an `li`, so it belongs inside a list,
 * and the owner takes the entry out.
 */
import { X } from 'lucide-react'

/**
 * The entry must be a string because it also completes the button's accessible name: "Hapus" and
 * "Budi" give "Hapus Budi".
 */
type EntryChipProps = { children: string; removeLabel: string; onRemove(): void }

export function EntryChip({ children, removeLabel, onRemove }: EntryChipProps) {
  return (
    <li className="flex h-7 max-w-full items-center gap-1 rounded-full bg-tint pr-1 pl-2.5 text-xs font-medium text-link pointer-coarse:h-9">
      <span className="truncate">{children}</span>
      <button
        type="button"
        title={removeLabel}
        aria-label={`${removeLabel} ${children}`}
        onClick={onRemove}
        className="relative grid size-5 touch-target place-items-center rounded-full hover:bg-press disabled:pointer-events-none disabled:opacity-50"
      >
        <X aria-hidden className="size-3" strokeWidth={2.5} />
      </button>
    </li>
  )
}
