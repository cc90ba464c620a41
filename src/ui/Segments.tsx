/*
 * A radio group that looks like one bar of equal segments. The caller holds the choice: a press
 * goes through `choose` to `onChange`, and the mark moves when the new `value` comes back.
 */
import { RadioGroup } from 'radix-ui'
import type { ReactNode } from 'react'
import { mergeClassNames } from './mergeClassNames'

type SegmentsProps<V extends string> = {
  label: string
  /**
   * Each `value` is the key in the list as well, so two options must not share one.
   */
  options: readonly { value: V; title: string; icon?: ReactNode }[]
  value: V
  onChange(value: V): void
  className?: string
}

/** One of a few short choices, side by side. */
export function Segments<V extends string>({ label, options, value, onChange, className }: SegmentsProps<V>) {
  // The primitive hands back a plain string. Looking it up in the options gives it the type V
  // again without a cast; a string that no option has is dropped.
  const choose = (chosen: string) => {
    const option = options.find((one) => one.value === chosen)
    if (option) onChange(option.value)
  }
  return (
    <RadioGroup.Root
      aria-label={label}
      value={value}
      onValueChange={choose}
      className={mergeClassNames('flex h-9 rounded-lg bg-muted p-0.75 pointer-coarse:h-11', className)}
    >
      {options.map((option) => (
        <RadioGroup.Item
          key={option.value}
          value={option.value}
          className="flex min-w-0 flex-1 items-center justify-center gap-1.5 rounded-md px-2.5 text-sm font-medium whitespace-nowrap text-quiet transition-colors duration-120 hover:text-foreground data-[state=checked]:bg-background data-[state=checked]:text-foreground data-[state=checked]:shadow-rest data-[state=checked]:inset-ring data-[state=checked]:inset-ring-line [&>svg]:size-4 [&>svg]:shrink-0"
        >
          {option.icon}
          <span className="truncate">{option.title}</span>
        </RadioGroup.Item>
      ))}
    </RadioGroup.Root>
  )
}
