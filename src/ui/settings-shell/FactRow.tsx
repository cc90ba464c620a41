import type { ReactNode } from 'react'

type FactRowProps = {
  label: ReactNode
  value: ReactNode
  /** At the right end: mostly the button that opens the form, or closes it. */
  action?: ReactNode
  /** The form, while it is open. */
  children?: ReactNode
}

/** Something that is known about a person or a thing, and can be changed under its value. */
export const FactRow = ({ label, value, action, children }: FactRowProps) => (
  <div data-slot="setting" className="@container py-1.5 text-sm">
    <div className="grid grid-cols-[minmax(0,1fr)_auto] items-center gap-x-4 @md:grid-cols-[10rem_minmax(0,1fr)_auto]">
      <span className="col-start-1 text-quiet @max-md:text-xs">{label}</span>
      <span className="col-start-1 min-w-0 font-medium wrap-anywhere @md:col-start-2">{value}</span>
      <span className="row-span-2 row-start-1 flex min-h-8 items-center @max-md:col-start-2 @md:col-start-3 @md:row-span-1">{action}</span>
      {children && <div className="col-span-full mt-2 mb-1.5 min-w-0 @md:col-span-2 @md:col-start-2">{children}</div>}
    </div>
  </div>
)
