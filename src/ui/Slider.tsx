/*
 * A slider with one thumb, which speaks in single numbers where the primitive speaks in lists. The
 * caller holds the value and hears of each step while the thumb moves.
 */
import { Slider as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'
import { mergeClassNames } from './mergeClassNames'

type SliderProps = Omit<
  ComponentProps<typeof Primitive.Root>,
  'value' | 'defaultValue' | 'onValueChange' | 'onValueCommit' | 'onChange'
> & {
  value: number
  /** The value in words or with its unit, for whoever hears it. */
  valueText?: string
  /** At every step. */
  onChange(value: number): void
}

/**
 * The three aria props are taken out of the rest because the thumb has the slider role: on the
 * root they would name an element without one.
 */
export function Slider({
  value,
  valueText,
  onChange,
  className,
  'aria-label': label,
  'aria-labelledby': labelId,
  'aria-describedby': hintId,
  ...props
}: SliderProps) {
  // A value of 40 goes in as [40]; a step to 41 comes back as [41] and reaches `onChange` as 41.
  // Should the list be empty, the present value is reported.
  return (
    <Primitive.Root
      data-slot="slider"
      value={[value]}
      onValueChange={([next = value]) => onChange(next)}
      className={mergeClassNames(
        'relative flex h-4 w-full cursor-pointer touch-none items-center select-none data-disabled:cursor-not-allowed data-disabled:opacity-50 pointer-coarse:-my-3.5 pointer-coarse:h-11',
        className,
      )}
      {...props}
    >
      <Primitive.Track className="relative h-1 flex-1 rounded-full bg-press">
        <Primitive.Range className="absolute h-full rounded-full bg-fill" />
      </Primitive.Track>
      <Primitive.Thumb
        data-slot="slider-thumb"
        aria-label={label}
        aria-labelledby={labelId}
        aria-describedby={hintId}
        aria-valuetext={valueText}
        className="relative block size-4 touch-target rounded-full border border-edge bg-white shadow-near"
      />
    </Primitive.Root>
  )
}
