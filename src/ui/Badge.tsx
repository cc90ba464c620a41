/*
 * Draws a small label in one of several colour variants, as a `span` or, with `asChild`, as the
 * child it is given. `badgeVariants` turns the variant into class names, which `mergeClassNames`
 * then joins with the caller's own.
 */
import { Slot } from 'radix-ui'
import type { ComponentProps } from 'react'
import { createVariants, type VariantProps } from './createVariants'
import { mergeClassNames } from './mergeClassNames'

/**
 * The `[a&]` and `[button&]` classes apply only where the badge itself is a link or a button. A
 * plain `span` therefore shows no hover colour and gets no larger touch target.
 */
export const badgeVariants = createVariants(
  [
    'relative inline-flex h-5.5 w-fit shrink-0 items-center justify-center gap-1 rounded-full border border-transparent px-2 text-xs font-medium whitespace-nowrap',
    'transition-colors duration-120 [a&]:touch-target [button&]:touch-target aria-invalid:border-danger-text aria-invalid:outline-danger-text [&>svg]:pointer-events-none [&>svg]:size-3',
  ],
  {
    variants: {
      variant: {
        default: 'bg-fill text-primary-foreground [a&]:hover:bg-fill-hover',
        secondary: 'bg-raised text-secondary-foreground [a&]:hover:bg-raised-hover',
        destructive: 'border-danger-text/30 bg-danger-tint text-danger-text',
        success: 'border-ok-text/30 bg-ok-tint text-ok-text',
        warning: 'border-warn-text/30 bg-warn-tint text-warn-text',
        info: 'border-link/30 bg-tint text-link',
        accent: 'border-border bg-accent text-accent-foreground',
        outline: 'border-border text-foreground [a&]:hover:bg-accent [a&]:hover:text-accent-foreground',
        ghost: 'text-foreground [a&]:hover:bg-accent [a&]:hover:text-accent-foreground',
        link: 'text-link underline-offset-3 [a&]:hover:underline',
        inverted: 'bg-tint text-link',
      },
    },
    defaultVariants: { variant: 'default' },
  },
)

type BadgeProps = ComponentProps<'span'> & VariantProps<typeof badgeVariants> & { asChild?: boolean }

export function Badge({ variant = 'default', asChild = false, className, ...props }: BadgeProps) {
  // `Slot.Root` draws no element of its own but hands its props to its child, so `asChild` needs
  // exactly one element as child.
  const Element = asChild ? Slot.Root : 'span'
  return <Element data-slot="badge" data-variant={variant} className={mergeClassNames(badgeVariants({ variant }), className)} {...props} />
}
