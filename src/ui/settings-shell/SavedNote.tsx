import { CircleCheck } from 'lucide-react'
import type { ReactNode } from 'react'

/** Says that something was done, where the dialog stays open. */
export function SavedNote({ children }: { children: ReactNode }) {
  return (
    <p role="status" className="flex items-center gap-1.5 text-sm text-ok-text">
      <CircleCheck aria-hidden className="size-4 shrink-0" />
      <span>{children}</span>
    </p>
  )
}
