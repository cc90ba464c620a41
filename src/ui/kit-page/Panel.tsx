/*
 * Frames one group of samples: the title is both the visible heading and the accessible name of
 * the region, and `className` lays out the inner box only.
 */
import type { ReactNode } from 'react'

type PanelProps = { title: string; className?: string; children: ReactNode }

/** One family of controls on the kit page. */
export function Panel({ title, className, children }: PanelProps) {
  return (
    <section aria-label={title} className="min-w-0 rounded-xl border border-line p-4 pt-4 sm:px-5 sm:pb-5">
      <h2 className="mb-3.5 text-xs font-semibold text-quiet">{title}</h2>
      <div className={className}>{children}</div>
    </section>
  )
}
