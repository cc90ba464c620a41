/*
 * An on/off switch that works with or without a state from its caller. It works out the state
 * itself and passes it to the primitive, since the icon in the thumb depends on it too. Size,
 * shape and colour are looked up in tables and can be combined freely.
 */
import { Switch as Primitive } from 'radix-ui'
import { type ComponentProps, type ReactNode, useState } from 'react'
import { mergeClassNames } from './mergeClassNames'

/**
 * The thumb's way must fit the track: its width less borders, padding and thumb. For `lg` that is
 * 56 - 4 - 8 - 20 = 24px, which is translate-x-6; for `sm` it is 32 - 4 - 12 = 16px,
 * translate-x-4. Change one number and the others have to follow.
 */
const sizes = {
  sm: { track: 'h-4 w-8', thumb: 'size-3 data-[state=checked]:translate-x-4' },
  default: { track: 'h-4.5 w-8', thumb: 'size-3.5 data-[state=checked]:translate-x-3.5' },
  lg: { track: 'h-7 w-14 px-1', thumb: 'size-5 data-[state=checked]:translate-x-6' },
  xl: { track: 'h-8 w-16 px-1', thumb: 'size-6 data-[state=checked]:translate-x-7' },
}

const shapes = {
  default: { track: 'rounded-full', thumb: 'rounded-full' },
  square: { track: 'rounded-md', thumb: 'rounded-sm' },
}

/**
 * `secondary` colours the thumb from the track; its selector is more specific than the thumb's own
 * white and so wins over it.
 */
export const switchColorClasses = {
  default: 'data-[state=checked]:bg-fill data-[state=checked]:inset-ring-0',
  secondary: 'data-[state=checked]:bg-secondary [&[data-state=checked]>span]:bg-foreground',
}

type SwitchProps = ComponentProps<typeof Primitive.Root> & {
  checkedIcon?: ReactNode
  /**
   * Without it, `checkedIcon` shows in both states.
   */
  uncheckedIcon?: ReactNode
  variant?: keyof typeof shapes
  size?: keyof typeof sizes
  color?: keyof typeof switchColorClasses
}

export function Switch({
  checked,
  defaultChecked = false,
  onCheckedChange,
  checkedIcon,
  uncheckedIcon,
  variant = 'default',
  size = 'default',
  color = 'default',
  className,
  ...props
}: SwitchProps) {
  const [isSwitchChecked, setSwitchChecked] = useState(defaultChecked)
  // `false` from the caller counts as a given state; only a missing one falls back to the state
  // kept here.
  const isChecked = checked ?? isSwitchChecked

  // With a given `checked` it merely reports: the switch stays as it is until the caller passes
  // the new value.
  function toggle(value: boolean) {
    if (checked === undefined) setSwitchChecked(value)
    onCheckedChange?.(value)
  }

  return (
    <Primitive.Root
      data-slot="switch"
      checked={isChecked}
      onCheckedChange={toggle}
      className={mergeClassNames(
        'relative inline-flex shrink-0 cursor-pointer touch-target items-center border-2 border-transparent bg-field bg-clip-border inset-ring inset-ring-edge transition-colors duration-120',
        'disabled:cursor-not-allowed disabled:opacity-50',
        switchColorClasses[color],
        sizes[size].track,
        shapes[variant].track,
        className,
      )}
      {...props}
    >
      <Primitive.Thumb
        data-slot="switch-thumb"
        className={mergeClassNames(
          'pointer-events-none grid place-items-center bg-edge text-background shadow-near transition duration-120 data-[state=checked]:bg-white data-[state=checked]:text-fill',
          sizes[size].thumb,
          shapes[variant].thumb,
        )}
      >
        {isChecked ? checkedIcon : (uncheckedIcon ?? checkedIcon)}
      </Primitive.Thumb>
    </Primitive.Root>
  )
}
