import type { ReactNode } from 'react'
import { type HintProps, SettingHint } from './SettingHint'

type SettingsSectionProps = HintProps & {
  /** The menu's entry of this id leads here. */
  id?: string
  title: ReactNode
  /** Stands at the right end of the title. */
  action?: ReactNode
  children?: ReactNode
}

/** A part of a long page. Groups within it stand apart by space alone. */
export const SettingsSection = ({ id, title, action, children, ...hint }: SettingsSectionProps) => (
  <section id={id} className="border-t border-line pt-6 not-first:mt-6 first:border-t-0 first:pt-0">
    <div className="flex flex-wrap items-start justify-between gap-x-4 gap-y-3">
      <div className="min-w-0 flex-1 basis-60">
        <h3 className="text-lg font-bold wrap-anywhere">{title}</h3>
        <SettingHint {...hint} className="text-sm" />
      </div>
      {action}
    </div>
    <div className="mt-2 [&>section]:border-t-0 [&>section]:pt-0 [&>section]:not-first:mt-5 [&>section]:first:mt-3">{children}</div>
  </section>
)
