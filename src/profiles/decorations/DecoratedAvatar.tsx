/*
 * Draws a round avatar, or the logo in its place, with an optional status dot and a decoration on
 * top. One size name selects matching classes for the circle, the logo and the dot from a table,
 * and className can then change the outer circle alone.
 */
import { AppLogo } from '@/ui/brand/AppLogo'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { AvatarDecorationOverlay } from '@/ui/people/AvatarDecorationOverlay'

/**
 * md, lg and xl grow at the sm: breakpoint, so a className that fixes their size must give both,
 * as in 'size-8 sm:size-8'. With 'size-8' alone, md would still become size-10 on wide screens.
 */
const decoratedAvatarSizes = {
  xs: { avatar: 'size-6', logo: 'size-3.5', dot: 'size-2 -right-0.5 -bottom-0.5 ring-1' },
  sm: { avatar: 'size-7', logo: 'size-4', dot: 'size-2.5 -right-0.5 -bottom-0.5 ring-[1.5px]' },
  md: { avatar: 'size-9 sm:size-10', logo: 'size-5 sm:size-5.5', dot: 'size-3 -right-0.5 -bottom-0.5 ring-2' },
  lg: { avatar: 'size-12 sm:size-14', logo: 'size-6.5 sm:size-7', dot: 'size-3.5 -right-0.5 -bottom-0.5 ring-2' },
  xl: { avatar: 'size-20 sm:size-24', logo: 'size-10 sm:size-12', dot: 'size-5 -right-1 -bottom-1 ring-2' },
}

type DecoratedAvatarProps = {
  size?: keyof typeof decoratedAvatarSizes
  /** Without it the logo shows. */
  avatarUrl?: string | null
  useGradientLogo?: boolean
  alt?: string
  statusDot?: boolean
  /**
   * Has an effect only together with statusDot.
   */
  statusColor?: string
  decorationId?: string
  /** A size given here wins. */
  className?: string
}

/** A face with what it wears, as the editor and its pickers show it. */
export function DecoratedAvatar({
  size = 'md',
  avatarUrl,
  useGradientLogo = false,
  alt = 'Quorvane Mannequin',
  statusDot = false,
  statusColor = '#23a55a',
  decorationId,
  className,
}: DecoratedAvatarProps) {
  const { avatar, logo, dot } = decoratedAvatarSizes[size]
  // Dot and decoration sit beside the inner circle, not in it, because its overflow-hidden would
  // crop what reaches past the edge.
  return (
    <span className={mergeClassNames('relative block shrink-0 rounded-full shadow-rest select-none', avatar, className)}>
      <span className="grid size-full place-items-center overflow-hidden rounded-full border border-line bg-press text-muted-foreground/60">
        {avatarUrl ? (
          <img src={avatarUrl} alt={alt} draggable={false} className="size-full object-cover" />
        ) : (
          <AppLogo useGradient={useGradientLogo} className={logo} />
        )}
      </span>
      {statusDot && (
        <span
          className={mergeClassNames('pointer-events-none absolute rounded-full ring-(--face-ring,var(--background))', dot)}
          style={{ backgroundColor: statusColor }}
        />
      )}
      <AvatarDecorationOverlay decorationId={decorationId} />
    </span>
  )
}
