/*
 * Draws a choice as a grid of square pictures, with a ring and a tick on the chosen one and its
 * name beneath unless `isBare`. As with the cards, `ChoiceGroup` keeps the value and passes each
 * option through `renderOption`. An option's `hint` isn't drawn here.
 */
import { Check } from 'lucide-react'
import { RadioGroup } from 'radix-ui'
import { mergeClassNames } from '../mergeClassNames'
import type { ChoiceProps } from './Choice'
import { ChoiceGroup } from './ChoiceGroup'

type ChoiceTilesProps<V extends string> = ChoiceProps<V> & {
  /** The names show only as hints, where the pictures speak for themselves. */
  isBare?: boolean
}

/** A choice by sight: each option is a picture that fills its tile. */
export function ChoiceTiles<V extends string>({ isBare = false, className, ...group }: ChoiceTilesProps<V>) {
  // The columns are as many as fit at 3.75rem or more, and empty ones keep their place, so that a
  // few tiles don't grow to fill the row. `aria-label` names a tile the same way with or without
  // visible text; `title` is set only for bare tiles, where the name can't be read otherwise.
  return (
    <ChoiceGroup
      {...group}
      className={mergeClassNames('grid grid-cols-[repeat(auto-fill,minmax(3.75rem,1fr))] gap-2.5', className)}
      renderOption={({ value, title, preview, disabled }, isChosen) => (
        <RadioGroup.Item
          key={value}
          value={value}
          title={isBare ? title : undefined}
          aria-label={title}
          disabled={disabled}
          className="group min-w-0 rounded-xl outline-offset-4 disabled:cursor-not-allowed disabled:opacity-50"
        >
          <span className="relative block aspect-square overflow-hidden rounded-xl ring-offset-2 ring-offset-background group-data-[state=checked]:ring-2 group-data-[state=checked]:ring-link after:absolute after:inset-0 after:rounded-xl after:inset-ring after:inset-ring-border">
            {preview}
            {isChosen && (
              <span className="absolute inset-0 z-1 m-auto grid size-5 place-items-center rounded-full bg-fill text-white">
                <Check aria-hidden className="size-3" strokeWidth={3} />
              </span>
            )}
          </span>
          {!isBare && (
            <span className="mt-1.5 block truncate text-center text-xs text-quiet group-data-[state=checked]:font-semibold group-data-[state=checked]:text-foreground">
              {title}
            </span>
          )}
        </RadioGroup.Item>
      )}
    />
  )
}
