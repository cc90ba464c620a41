/*
 * Draws a whole row as one button, with label and hint at the left and the current state before a
 * chevron at the right.
 */
import { ChevronRight } from 'lucide-react'
import type { ReactNode } from 'react'

/**
 * Label, hint and state all land inside that button, so they must not contain buttons or links of
 * their own.
 */
type LeadRowProps = {
  label: ReactNode
  /**
   * Without a hint its line is left out, and the row becomes lower.
   */
  hint?: ReactNode
  /** How things stand there. */
  state?: ReactNode
  onClick(): void
}

/** Leads on to a page or a dialog of its own. */
export const LeadRow = ({ label, hint, state, onClick }: LeadRowProps) => (
  <button
    type="button"
    data-slot="setting"
    className="-mx-2 flex w-[calc(100%+1rem)] items-center justify-between gap-6 rounded-lg px-2 py-2 text-left transition-colors hover:bg-hover active:bg-press pointer-coarse:min-h-11"
    onClick={onClick}
  >
    <span className="min-w-0">
      <span className="block text-sm">{label}</span>
      {hint && <span className="mt-0.5 block max-w-prose text-xs/4.5 text-pretty text-quiet">{hint}</span>}
    </span>
    <span className="flex shrink-0 items-center gap-2.5 text-sm text-quiet">
      <span>{state}</span>
      <ChevronRight aria-hidden className="size-4" />
    </span>
  </button>
)
