import type { ReactNode } from 'react'

/** The foot of the panel: what the pointer or the focus is on. */
export function MediaPreview({ hint, children }: { hint: string; children?: ReactNode }) {
  return (
    <footer className="pointer-coarse:hidden flex h-11 shrink-0 items-center gap-2 border-t border-line px-3 text-xs text-quiet">
      {children || hint}
    </footer>
  )
}
