/*
 * Draws one line of a numbered list, with room for extra controls before the remove button.
 */
import { X } from 'lucide-react'
import type { ReactNode } from 'react'
import { IconButton } from '@/ui/IconButton'

/**
 * The number arrives as finished text, so each list chooses its own form, such as '1.' or 'Q1.'.
 */
type NumberedEntryProps = { number: string; text: string; removeLabel: string; onRemove(): void; children?: ReactNode }

/**
 * The remove label includes the entry's text, so that screen readers can tell the buttons apart.
 */
export const NumberedEntry = ({ number, text, removeLabel, onRemove, children }: NumberedEntryProps) => (
  <li className="flex min-h-10 items-center gap-3 border-b border-line py-1 text-sm last:border-0">
    <span className="w-6 shrink-0 text-quiet tabular-nums">{number}</span>
    <span className="min-w-0 flex-1 wrap-anywhere">{text}</span>
    {children}
    <IconButton icon={X} label={`${removeLabel}: ${text}`} onClick={onRemove} />
  </li>
)
