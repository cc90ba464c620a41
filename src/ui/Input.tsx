import type { ComponentProps } from 'react'
import { mergeClassNames } from './mergeClassNames'

/** What every field that takes text looks like. Larger letters on touch screens keep phones from zooming in. */
export const fieldClasses = [
  'w-full min-w-0 rounded-lg border border-border bg-field text-sm text-foreground shadow-rest transition-colors duration-120 pointer-coarse:text-[16px]',
  'placeholder:text-quiet focus-visible:outline-offset-[-1px] aria-invalid:border-danger-text aria-invalid:outline-danger-text',
  'disabled:cursor-not-allowed disabled:opacity-50',
]

/** Else browsers take years like 12027, which nobody means and the service refuses. */
const lastDays: Partial<Record<string, string>> = { date: '9999-12-31', 'datetime-local': '9999-12-31T23:59' }

type InputProps = ComponentProps<'input'> & { thin?: boolean }

export function Input({ thin = false, className, ...props }: InputProps) {
  return (
    <input
      data-slot="input"
      max={lastDays[props.type ?? '']}
      className={mergeClassNames(
        fieldClasses,
        'px-2.5 text-ellipsis pointer-coarse:h-11 file:border-0 file:bg-transparent file:text-sm file:font-medium file:text-foreground',
        thin ? 'h-8' : 'h-9',
        className,
      )}
      {...props}
    />
  )
}
