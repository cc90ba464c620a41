/*
 * Draws a bordered box whose variant and selection change only its classes.
 */
import type { ComponentProps } from 'react'
import { createVariants, type VariantProps } from './createVariants'
import { mergeClassNames } from './mergeClassNames'

export const cardVariants = createVariants('rounded-xl border border-line bg-background text-foreground', {
  variants: {
    variant: {
      default: 'shadow-rest',
      interactive: 'flex cursor-pointer flex-col justify-between transition-colors duration-200 hover:border-edge',
    },
    isSelected: { true: 'border-edge', false: '' },
  },
  defaultVariants: { variant: 'default', isSelected: false },
})

type CardProps = ComponentProps<'div'> & VariantProps<typeof cardVariants>

/**
 * `interactive` gives the look of something clickable, but the element stays a `div`: a role,
 * focus and key handling have to come in through `props`.
 */
export function Card({ variant, isSelected, className, ...props }: CardProps) {
  return <div data-slot="card" className={mergeClassNames(cardVariants({ variant, isSelected }), className)} {...props} />
}
