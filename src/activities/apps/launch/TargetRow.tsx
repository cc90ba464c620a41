/*
 * Draws one selectable list row as a toggle button. The parent owns the choice: the row shows it
 * through `aria-pressed`, the tint and the check mark, and reports a press through `onChoose`.
 */
import { Check } from 'lucide-react'
import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

/**
 * A press changes nothing here until the parent passes a new `isChosen`.
 */
type TargetRowProps = { icon: ReactNode; name: string; details?: ReactNode; isChosen: boolean; onChoose(): void }

/** A place to open an app in. */
export function TargetRow({ icon, name, details, isChosen, onChoose }: TargetRowProps) {
  return (
    <li>
      <button
        type="button"
        aria-pressed={isChosen}
        onClick={onChoose}
        className={mergeClassNames(
          'flex min-h-9 w-full items-center gap-2.5 rounded-lg px-2 py-1 text-left text-sm transition-colors duration-120 outline-offset-[-2px] hover:bg-hover pointer-coarse:min-h-11',
          isChosen && 'bg-tint hover:bg-tint',
        )}
      >
        {icon}
        <span className="min-w-0 flex-1 truncate font-medium">{name}</span>
        {details}
        {isChosen && <Check aria-hidden className="size-4 shrink-0 text-link" />}
      </button>
    </li>
  )
}
