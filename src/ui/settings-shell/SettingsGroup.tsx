import type { ReactNode } from 'react'
import { mergeClassNames } from '../mergeClassNames'

type SettingsGroupProps = {
  title?: ReactNode
  hint?: ReactNode
  /** Stands at the right end of the title. */
  action?: ReactNode
  className?: string
  children: ReactNode
}

/** Settings that belong together, under one heading. */
export function SettingsGroup({ title, hint, action, className, children }: SettingsGroupProps) {
  return (
    <section className="border-t border-line pt-5 first:border-t-0 first:pt-0">
      {title && (
        <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2">
          <h3 className="min-w-0 font-semibold wrap-anywhere">{title}</h3>
          {action}
        </div>
      )}
      {hint && <p className="mt-0.5 max-w-prose text-xs/4.5 text-pretty text-quiet">{hint}</p>}
      <div className={mergeClassNames(title && 'mt-3 [&>[data-slot=setting]:first-child]:-mt-2', className)}>{children}</div>
    </section>
  )
}
