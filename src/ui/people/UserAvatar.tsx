/*
 * Draws somebody's face: a picture, an emoji, or initials when neither can be shown. `UserAvatar`
 * settles the shape and the picture first, then hands the inside to `Picture` or to one of two
 * initials components, which fill the box and take over its corners. A picture that fails to load
 * reports back through `onError`, and the next render falls through to the initials. The presence
 * dot and the decoration are laid over the result, and a tooltip is wrapped around it only when
 * there is text for one.
 */
import { useState } from 'react'
import { getHubInitials } from '@/core/getHubInitials'
import type { KnownText } from '@/core/KnownText'
import type { Member } from '@/core/records'
import { mergeClassNames } from '../mergeClassNames'
import { Tooltip } from '../Tooltip'
import { useTranslation } from '../texts'
import { AvatarDecorationOverlay } from './AvatarDecorationOverlay'
import { avatarGradient } from './avatarGradient'
import { getUserInitials } from './getUserInitials'
import { isPictureAddress } from './isPictureAddress'

export type PresenceStatus = Member['status']

type UserAvatarProps = {
  name?: string
  /** Accepted so that a whole person can be spread in; not shown. */
  email?: string
  /** An app's face may be an emoji. */
  imageUrl?: string | null
  /** Pixels, at a zoom of 100 %. */
  size?: number
  status?: PresenceStatus
  className?: string
  /**
   * A `status` alone draws nothing: both have to be given.
   */
  showStatus?: boolean
  /** What they wear around their face. */
  decoration?: string
  tooltipText?: string
  variant?: 'squircle'
  /**
   * Changes only initials: they take the link colour on a transparent ground. A picture keeps its
   * ground.
   */
  isActive?: boolean
}

const dots: Record<string, string> = { online: 'bg-emerald-500', idle: 'bg-amber-500', dnd: 'bg-rose-500', offline: 'bg-zinc-500' }
/** What a list says nowhere else. */
const words: Partial<Record<PresenceStatus, KnownText>> = { idle: 'Sedang pergi', dnd: 'Jangan Ganggu' }
/**
 * Looked for anywhere in `className`, so a variant such as `md:rounded-xl` makes a square, too,
 * while `rounded-full` and `rounded-md` leave the face round.
 */
const roundedClasses = ['rounded-[', 'rounded-xl', 'rounded-2xl', 'rounded-lg']
/**
 * Pieces of addresses, not whole ones: `/x/logo.svg?1` is caught by its middle. Whoever has such a
 * picture gets initials.
 */
const logoPictures = ['logo.png', 'logo.svg', 'brand-assets']

/** Grows with the letters around it. */
const zoomed = (pixels: number) => `${pixels / 16}rem`

const containsAny = (text: string, pieces: string[]) => pieces.some((piece) => text.includes(piece))

type InitialsProps = { name: string; size: number; isActive: boolean }

function SquareInitials({ name, size, isActive }: InitialsProps) {
  // Three letters need smaller type than two, but none goes below 11 pixels: at a size of 24, `24
  // * 0.3` is floored to 7 and raised to 11, which is 0.6875rem.
  const initials = getHubInitials(name)
  return (
    <span
      className={mergeClassNames(
        'grid size-full place-items-center rounded-[inherit] font-semibold whitespace-nowrap',
        isActive ? 'text-link' : 'border border-sidebar-border text-foreground',
      )}
      style={{ fontSize: zoomed(Math.max(11, Math.floor(size * (initials.length > 2 ? 0.3 : 0.38)))) }}
    >
      {initials}
    </span>
  )
}

/**
 * When active, both the gradient and the veil go, so that the link colour stands on the bare
 * ground.
 */
function RoundInitials({ name, size, isActive }: InitialsProps) {
  return (
    <span className={mergeClassNames('size-full rounded-[inherit]', !isActive && avatarGradient(name))}>
      {/* The veil lets white text be read on every gradient. */}
      <span
        className={mergeClassNames(
          'grid size-full place-items-center rounded-[inherit] font-bold tracking-tight',
          isActive ? 'text-link' : 'bg-black/20 text-white',
        )}
        style={{ fontSize: zoomed(Math.max(10, Math.floor(size * 0.38))) }}
      >
        {getUserInitials(name)}
      </span>
    </span>
  )
}

type PictureProps = { picture: string; name: string; size: number; onError(): void }

function Picture({ picture, name, size, onError }: PictureProps) {
  if (isPictureAddress(picture)) {
    return (
      <img
        src={picture}
        alt={name}
        draggable={false}
        className="size-full rounded-[inherit] object-cover text-transparent" // Firefox writes the name there while it loads
        onError={onError}
      />
    )
  }
  // An emoji is text and can't fail to load, so `onError` has no use here. At a size of 36 it is
  // drawn at `floor(19.8)`, 19 pixels.
  return (
    <span className="grid size-full place-items-center leading-none" style={{ fontSize: zoomed(Math.floor(size * 0.55)) }}>
      {picture}
    </span>
  )
}

function PresenceDot({ status, size, isSquare }: { status: PresenceStatus; size: number; isSquare: boolean }) {
  // Undefined for `online` and `offline`: their dots stay without hidden text.
  const word = words[status]
  return (
    <span
      data-slot="presence-dot"
      data-status={status}
      className={mergeClassNames(
        'absolute z-10 rounded-full ring-2 ring-(--face-ring,var(--background))',
        size >= 36 ? 'size-3' : 'size-2.5',
        isSquare ? '-right-0.5 -bottom-0.5' : 'right-0 bottom-0',
        dots[status],
      )}
    >
      {word && <HiddenWord word={word} />}
    </span>
  )
}

/**
 * A component of its own, so that the translation hook runs only for a dot that has a word.
 */
function HiddenWord({ word }: { word: KnownText }) {
  const { t } = useTranslation()
  return <span className="sr-only">{t(word)}</span>
}

/**
 * A person's picture, else the initials. On another ground than the page, `--face-ring` names the colour around the dot.
 * Screen readers pass over the face, as the name stands beside it; where it stands alone, `tooltipText` says who it is.
 */
export function UserAvatar({
  name = '',
  imageUrl,
  size = 36,
  status,
  className = '',
  showStatus = false,
  decoration,
  tooltipText,
  variant,
  isActive = false,
}: UserAvatarProps) {
  // The address that failed, not a mere flag: a new `imageUrl` differs from it and is tried at
  // once, with nothing to reset. The failed one isn't tried again as long as it is remembered.
  const [failedUrl, setFailedUrl] = useState<string>()
  const isSquare = variant === 'squircle' || containsAny(className, roundedClasses)
  const picture = imageUrl && imageUrl !== failedUrl && !containsAny(imageUrl, logoPictures) ? imageUrl : null
  // Needs its capital letter: JSX would take a lower-case name for an HTML tag.
  const Initials = isSquare ? SquareInitials : RoundInitials
  const side = zoomed(size)

  // The dot and the decoration are siblings of the clipped span, not children: its
  // `overflow-hidden` would cut off what reaches beyond the face, and its `aria-hidden` would
  // silence the dot's word.
  const avatar = (
    <span
      data-slot="user-avatar"
      {...(tooltipText && { role: 'img', 'aria-label': tooltipText })}
      className={mergeClassNames(
        'relative block aspect-square shrink-0 select-none',
        isSquare ? 'rounded-tile' : 'rounded-full',
        tooltipText && 'cursor-pointer',
        className,
      )}
      style={{ width: side, height: side, minWidth: side, minHeight: side }}
    >
      <span
        aria-hidden
        className={mergeClassNames(
          'flex size-full overflow-hidden rounded-[inherit]',
          picture || !isActive ? 'bg-sidebar-accent' : 'bg-transparent',
        )}
      >
        {picture ? (
          <Picture picture={picture} name={name} size={size} onError={() => setFailedUrl(picture)} />
        ) : (
          <Initials name={name} size={size} isActive={isActive} />
        )}
      </span>
      {showStatus && status && <PresenceDot status={status} size={size} isSquare={isSquare} />}
      <AvatarDecorationOverlay decorationId={decoration} />
    </span>
  )

  if (!tooltipText) return avatar
  return (
    <Tooltip label={tooltipText} delay={300}>
      {avatar}
    </Tooltip>
  )
}
