import { Search } from 'lucide-react'
import type { ComponentProps } from 'react'
import { Input } from './Input'
import { mergeClassNames } from './mergeClassNames'

/** Finds something in the list below it. The placeholder is its name, too. */
export function SearchInput({ className, ...props }: ComponentProps<typeof Input>) {
  return (
    <div className="relative min-w-0 flex-1">
      <Search aria-hidden className="pointer-events-none absolute inset-y-0 left-2.5 my-auto size-4 text-quiet" strokeWidth={1.75} />
      <Input aria-label={props.placeholder} className={mergeClassNames('pl-8.5', className)} {...props} />
    </div>
  )
}
