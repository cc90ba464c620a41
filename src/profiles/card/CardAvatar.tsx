/*
 * Draws the round face of the profile card in layers: picture or initials with the effect on top,
 * then the dot and the decoration. The first two sit in a span that clips to the circle; dot and
 * decoration stand outside it, or their edges would be cut off.
 */
import { mergeClassNames } from '@/ui/mergeClassNames'
import { AvatarDecorationOverlay } from '@/ui/people/AvatarDecorationOverlay'
import { PROFILE_FRAMES } from './profileLooks'

/**
 * Without a picture the first two characters of the name are shown: 'Bima' gives 'Bi', in capitals
 * by CSS, and an empty name gives 'U'. The spread splits by code point, so a simple emoji is not
 * cut in half. An unknown frame adds no ring.
 */
type CardAvatarProps = { name: string; picture?: string | null; decoration: string; frame: string; effect: string }

/** The face on a profile card with all that can be put on it. */
export const CardAvatar = ({ name, picture, decoration, frame, effect }: CardAvatarProps) => (
  <span className="relative block size-18 shrink-0 rounded-full sm:size-20">
    <span
      className={mergeClassNames(
        'relative grid size-full place-items-center overflow-hidden rounded-full bg-tint text-xl font-bold text-link uppercase',
        PROFILE_FRAMES.find(({ id }) => id === frame)?.ring,
      )}
    >
      {picture ? <img src={picture} alt={name} className="size-full object-cover" /> : <span>{[...name].slice(0, 2).join('') || 'U'}</span>}
      <Effect id={effect} />
    </span>
    <span className="absolute right-0.5 bottom-0.5 size-4 rounded-full bg-emerald-500 ring-3 ring-card" />
    <AvatarDecorationOverlay decorationId={decoration} />
  </span>
)

/**
 * An id that is not listed, a picture's address included, draws nothing.
 */
function Effect({ id }: { id: string }) {
  if (id === 'teal_sparkles') return <span className="absolute animate-bounce text-sm">✨</span>
  if (id === 'fireflies') return <span className="absolute animate-pulse text-sm">🌟</span>
  if (id === 'aurora_glow') return <span className="absolute inset-0 animate-pulse bg-sidebar-primary/20 backdrop-blur-[1px]" />
  return null
}
