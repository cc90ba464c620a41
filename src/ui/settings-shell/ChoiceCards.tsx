/*
 * Draws a choice as a grid of cards, each with an optional picture, a title, an optional hint and
 * a mark for the chosen one. `ChoiceGroup` holds the radio group and calls `renderOption` for each
 * option; the cards give only the looks. The key is set here, since the group adds none.
 */
import { Circle, CircleCheck } from 'lucide-react'
import { RadioGroup } from 'radix-ui'
import { mergeClassNames } from '../mergeClassNames'
import type { ChoiceProps } from './Choice'
import { ChoiceGroup } from './ChoiceGroup'

/** A choice that needs a word of explanation, or a picture. */
export function ChoiceCards<V extends string>({ className, ...group }: ChoiceProps<V>) {
  // Four options stand two by two, three in one row, and five as three and two. The widths are
  // those of the container that `ChoiceGroup` sets up, not of the window; below them the cards
  // stand in one column.
  const isEven = group.options.length % 2 === 0
  return (
    <ChoiceGroup
      {...group}
      className={mergeClassNames('grid gap-2', isEven ? '@md:grid-cols-2' : '@xl:grid-cols-3', className)}
      renderOption={({ value, title, hint, preview, disabled }, isChosen) => (
        <RadioGroup.Item
          key={value}
          value={value}
          disabled={disabled}
          className="flex min-w-0 flex-col gap-3 rounded-xl border border-line p-3 text-left transition-colors hover:bg-hover disabled:cursor-not-allowed disabled:opacity-50 data-[state=checked]:border-link data-[state=checked]:bg-tint"
        >
          {preview && (
            <span aria-hidden className="w-full">
              {preview}
            </span>
          )}
          <span className="flex w-full items-start justify-between gap-2">
            <span className="min-w-0">
              <span className="block text-sm font-semibold">{title}</span>
              {hint && <span className="block text-xs/4.5 text-pretty text-quiet">{hint}</span>}
            </span>
            {isChosen ? (
              <CircleCheck aria-hidden className="mt-0.5 size-4 shrink-0 text-link" />
            ) : (
              <Circle aria-hidden className="mt-0.5 size-4 shrink-0 text-edge" />
            )}
          </span>
        </RadioGroup.Item>
      )}
    />
  )
}
