import type { ReactNode } from 'react'
import { FormProblem } from '../FormProblem'
import { mergeClassNames } from '../mergeClassNames'

export type SettingRowProps = {
  label: ReactNode
  hint?: ReactNode
  /** Why the last change was put back. */
  problem?: string
}

type RowProps = SettingRowProps & {
  /** Of the control: pressing the label works it, and hint and problem (`<id>-hint`) describe it. */
  id?: string
  /** The control, at the right end. */
  children?: ReactNode
}

/** One setting: what it is, what it does, and its control. */
export function SettingRow({ label, hint, problem, id, children }: RowProps) {
  return (
    <div data-slot="setting" className={mergeClassNames('flex justify-between gap-6 py-2', hint ? 'items-start' : 'items-center')}>
      <div className="min-w-0">
        {id ? (
          <label htmlFor={id} className="block cursor-pointer text-sm">
            {label}
          </label>
        ) : (
          <p className="text-sm">{label}</p>
        )}
        <SettingNotes id={id} hint={hint} problem={problem} />
      </div>
      {children}
    </div>
  )
}

export const describedBy = (id: string, { hint, problem }: Pick<SettingRowProps, 'hint' | 'problem'>): string | undefined =>
  hint || problem ? `${id}-hint` : undefined

/** What stands under the name of a setting. */
export function SettingNotes({ id, hint, problem }: Pick<RowProps, 'id' | 'hint' | 'problem'>) {
  if (!hint && !problem) return null
  return (
    <div id={id && `${id}-hint`}>
      {hint && <p className="mt-0.5 max-w-prose text-xs/4.5 text-pretty text-quiet">{hint}</p>}
      <FormProblem isPlain text={problem} className="mt-0.5" />
    </div>
  )
}
