/*
 * Holds the radio group behind the cards, rows and tiles, and leaves the drawing of each option to
 * its caller.
 */
import { RadioGroup } from 'radix-ui'
import type { ReactNode } from 'react'
import type { Choice, ChoiceProps } from './Choice'

type ChoiceGroupProps<V extends string> = ChoiceProps<V> & { renderOption(option: Choice<V>, isChosen: boolean): ReactNode }

export function ChoiceGroup<V extends string>({ label, options, value, onChange, className, renderOption }: ChoiceGroupProps<V>) {
  const choose = (chosen: string) => {
    // Radix hands back a plain string. Looking it up restores the type `V` without a cast, and a
    // value that isn't among the options changes nothing.
    const option = options.find((one) => one.value === chosen)
    if (option) onChange(option.value)
  }
  return (
    <div data-slot="setting" className="@container py-2">
      <RadioGroup.Root aria-label={label} value={value} onValueChange={choose} className={className}>
        {options.map((option) => renderOption(option, option.value === value))}
      </RadioGroup.Root>
    </div>
  )
}
