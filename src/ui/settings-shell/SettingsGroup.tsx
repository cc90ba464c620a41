/*
 * Draws a section with an optional heading row, the shared hint below it and then its settings;
 * hint and isKept pass straight through to SettingHint.
 */
import type { ReactNode } from 'react'
import { mergeClassNames } from '../mergeClassNames'
import { type HintProps, SettingHint } from './SettingHint'

type SettingsGroupProps = HintProps & {
  /**
   * Without a title the whole heading row is left out, `action` included, and the settings lose
   * their top margin.
   */
  title?: ReactNode
  /** Stands at the right end of the title. */
  action?: ReactNode
  /**
   * Goes to the box around the children, not to the section itself.
   */
  className?: string
  children: ReactNode
}

/** Settings that belong together, under one heading. */
export function SettingsGroup({ title, action, className, children, ...hint }: SettingsGroupProps) {
  return (
    <section className="border-t border-line pt-5 first:border-t-0 first:pt-0">
      {title && (
        <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-2">
          <h3 className="min-w-0 font-semibold wrap-anywhere">{title}</h3>
          {action}
        </div>
      )}
      <SettingHint {...hint} />
      <div className={mergeClassNames(title && 'mt-3 [&>[data-slot=setting]:first-child]:-mt-2', className)}>{children}</div>
    </section>
  )
}
