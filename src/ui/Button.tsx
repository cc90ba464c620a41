/*
 * Draws a button, or lends its look to a child, and can switch it off in two ways.
 * `buttonVariants` turns `variant` and `size` into class names. A plain disabled button gets the
 * native `disabled`, while a loading one, or a disabled child under `asChild`, is marked
 * `aria-disabled` and has its clicks swallowed. `withLabel` wraps the text so that it can shorten,
 * and `Slot.Slottable` tells the Slot which part is the caller's child, since the spinner may
 * stand beside it.
 */
import { LoaderCircle } from 'lucide-react'
import { Slot } from 'radix-ui'
import { Children, type ComponentProps, type MouseEvent, type ReactNode } from 'react'
import { createVariants, type VariantProps } from './createVariants'
import { mergeClassNames } from './mergeClassNames'

/**
 * The `teal` and `blue` variants both take their classes from here, so a change shows in both
 * families.
 */
const accented = {
  solid: 'bg-fill font-semibold text-primary-foreground shadow-rest hover:bg-fill-hover',
  secondary: 'border border-border bg-raised text-secondary-foreground hover:border-primary hover:bg-muted hover:text-link',
  outline: 'border border-primary/60 text-link hover:bg-tint',
  ghost: 'text-quiet hover:bg-sidebar-accent hover:text-link',
}

/**
 * `has-[>.truncate]:max-w-full` belongs to the span that `withLabel` adds: without a limit to the
 * button's width the label would have nothing to be cut off by.
 */
export const buttonVariants = createVariants(
  [
    'relative inline-flex shrink-0 cursor-pointer items-center justify-center gap-2 rounded-lg text-sm font-medium whitespace-nowrap select-none',
    'touch-target transition-colors duration-120 active:not-disabled:scale-[.98] has-[>.truncate]:max-w-full',
    'disabled:pointer-events-none disabled:opacity-50 aria-disabled:pointer-events-none aria-disabled:opacity-50',
    'aria-invalid:border-danger-text aria-invalid:outline-danger-text',
    "[&_svg]:pointer-events-none [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-4",
  ],
  {
    variants: {
      variant: {
        default: 'bg-fill font-semibold text-primary-foreground hover:bg-fill-hover',
        custom: '',
        basic: 'text-link hover:bg-press',
        secondary: 'bg-raised text-secondary-foreground hover:bg-raised-hover',
        destructive: 'bg-danger-fill font-semibold text-white outline-danger-text hover:bg-danger-fill-hover',
        outline: 'border border-border bg-background text-foreground hover:bg-press aria-expanded:bg-press',
        accent: 'bg-accent text-accent-foreground hover:bg-accent-hover',
        ghost: 'text-foreground hover:bg-press aria-expanded:bg-press',
        link: 'text-link underline-offset-3 hover:underline',
        transparent: 'text-link',
        teal: accented.solid,
        tealSecondary: accented.secondary,
        tealOutline: accented.outline,
        tealGhost: accented.ghost,
        blue: accented.solid,
        blueSecondary: accented.secondary,
        blueOutline: accented.outline,
        blueGhost: accented.ghost,
      },
      size: {
        default: 'h-9 px-3.5 has-[>svg]:px-3',
        xs: "h-6 gap-1 rounded-md px-2 text-xs has-[>svg]:px-1.5 [&_svg:not([class*='size-'])]:size-3",
        sm: 'h-8 gap-1.5 px-3 has-[>svg]:px-2.5',
        lg: 'h-10 px-4.5 has-[>svg]:px-4',
        xl: 'h-11 px-6 has-[>svg]:px-5',
        icon: 'size-9',
        'icon-xs': "size-6 rounded-md [&_svg:not([class*='size-'])]:size-3",
        'icon-sm': 'size-8',
        'icon-lg': 'size-10',
      },
    },
    defaultVariants: { variant: 'default', size: 'default' },
  },
)

export type ButtonVariant = NonNullable<VariantProps<typeof buttonVariants>['variant']>

export type ButtonProps = ComponentProps<'button'> &
  VariantProps<typeof buttonVariants> & {
    /** Lends the button's look and behaviour to its single child, for example a link. */
    asChild?: boolean
    /**
     * Shows a spinner and hides the icons that follow it as direct children, so that two never
     * stand side by side.
     */
    loading?: boolean
  }

/**
 * Runs in the capture phase, before a child's own click handler. `preventDefault` keeps a link
 * from navigating and a form from being sent, also by Enter, which browsers turn into a click on
 * the submit button.
 */
function swallow(event: MouseEvent) {
  event.preventDefault()
  event.stopPropagation()
}

const isText = (child: ReactNode) => typeof child === 'string' || typeof child === 'number'

/** A label that is longer than its button ends in dots: as bare text it would run over both edges. */
function withLabel(children: ReactNode): ReactNode {
  const parts = Children.toArray(children)
  // With an icon, 'Hapus ' and 3 as children, `start` is 1 and `end` is 3: the icon stays, and one
  // span reads 'Hapus 3'.
  const start = parts.findIndex(isText)
  const end = parts.findLastIndex(isText) + 1
  const text = parts.slice(start, end)
  // Children without text, with only blank text, or with an element between two texts come back
  // untouched. So does the single element of `asChild`, which the Slot needs as it is.
  if (start < 0 || !text.every(isText) || !text.join('').trim()) return children
  return [
    ...parts.slice(0, start),
    <span key="label" className="truncate">
      {text.join('')}
    </span>,
    ...parts.slice(end),
  ]
}

export function Button({ variant, size, asChild = false, loading = false, disabled = false, className, children, ...props }: ButtonProps) {
  const Element = asChild ? Slot.Root : 'button'
  // A link knows no `disabled`, and it would take the focus from whoever waits: these are announced as off, and clicks go nowhere.
  const isHeldOff = loading || (asChild && disabled)
  // Spread after `props`, so that a caller's `onClickCapture` can't replace `swallow`. A button
  // both loading and disabled takes the first branch and has no native `disabled`.
  const off = isHeldOff ? { 'aria-disabled': true, onClickCapture: swallow } : !asChild && { disabled }
  return (
    <Element
      data-slot="button"
      aria-busy={loading || undefined}
      {...props}
      {...off}
      className={mergeClassNames(buttonVariants({ variant, size }), loading && '[&>svg~svg]:hidden', className)}
    >
      {loading && <LoaderCircle className="size-4 animate-spin" aria-hidden />}
      <Slot.Slottable>{withLabel(children)}</Slot.Slottable>
    </Element>
  )
}
