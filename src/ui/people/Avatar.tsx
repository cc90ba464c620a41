/*
 * Dresses the three Radix avatar parts. The root shares its size with the parts inside it through
 * `data-size` and the group name `avatar`, so a fallback adapts without a prop of its own.
 */
import { Avatar as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'
import { mergeClassNames } from '../mergeClassNames'

/**
 * The keys are also written to `data-size`, where the fallback's classes look for `sm`; renaming
 * that key would leave its text too large.
 */
const sizes = { default: 'size-8', sm: 'size-6', lg: 'size-10' }

type AvatarProps = ComponentProps<typeof Primitive.Root> & { size?: keyof typeof sizes }

/** A plain round box for lists that bring their own fallback; people are drawn by `UserAvatar`. */
export function Avatar({ size = 'default', className, ...props }: AvatarProps) {
  return (
    <Primitive.Root
      data-slot="avatar"
      data-size={size}
      className={mergeClassNames('group/avatar relative flex shrink-0 overflow-hidden rounded-full select-none', sizes[size], className)}
      {...props}
    />
  )
}

/**
 * Has to stand inside `Avatar`: Radix shows the picture only once it has loaded and passes that
 * state through the root.
 */
export function AvatarImage({ className, ...props }: ComponentProps<typeof Primitive.Image>) {
  return <Primitive.Image data-slot="avatar-image" className={mergeClassNames('aspect-square size-full', className)} {...props} />
}

/**
 * Shown as long as the picture isn't, so both can be given side by side.
 */
export function AvatarFallback({ className, ...props }: ComponentProps<typeof Primitive.Fallback>) {
  return (
    <Primitive.Fallback
      data-slot="avatar-fallback"
      className={mergeClassNames(
        'flex size-full items-center justify-center rounded-full bg-muted text-sm text-quiet group-data-[size=sm]/avatar:text-xs',
        className,
      )}
      {...props}
    />
  )
}
