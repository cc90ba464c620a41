import type { ReactNode } from 'react'
import { FormProblem } from '../FormProblem'
import { mergeClassNames } from '../mergeClassNames'
import { type HintProps, SettingHint } from './SettingHint'

export type SettingRowProps = HintProps & {
  label: ReactNode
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
export function SettingRow({ label, hint, isKept, problem, id, children }: RowProps) {
  return (
    <div data-slot="setting" className={mergeClassNames('flex items-center justify-between gap-6 py-2', (hint || isKept) && 'items-start')}>
      <div className="min-w-0">
        {id ? (
          <label htmlFor={id} className="block cursor-pointer text-sm">
            {label}
          </label>
        ) : (
          <p className="text-sm">{label}</p>
        )}
        <SettingNotes id={id} hint={hint} isKept={isKept} problem={problem} />
      </div>
      {children}
    </div>
  )
}

export const describedBy = (id: string, { hint, isKept, problem }: Omit<SettingRowProps, 'label'>): string | undefined =>
  hint || isKept || problem ? `${id}-hint` : undefined

/** What stands under the name of a setting. */
export function SettingNotes({ id, hint, isKept, problem }: Omit<RowProps, 'label'>) {
  if (!hint && !isKept && !problem) return null
  return (
    <div id={id && `${id}-hint`}>
      <SettingHint hint={hint} isKept={isKept} />
      <FormProblem isPlain text={problem} className="mt-0.5" />
    </div>
  )
}
