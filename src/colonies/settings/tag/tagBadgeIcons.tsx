/*
 * Lists the badges a colony tag can carry and finds one by its id. A tag stores just the id, so
 * changing an id here makes tags that hold the old one fall back to the sword.
 */
import {
  Coffee,
  Crown,
  Droplet,
  Flame,
  FlaskRound,
  Gamepad2,
  Gem,
  Ghost,
  Heart,
  Key,
  Leaf,
  Moon,
  PawPrint,
  Rocket,
  Shield,
  Skull,
  Star,
  Sword,
  Zap,
} from 'lucide-react'
import type { ComponentType, SVGProps } from 'react'
import type { KnownText } from '@/core/KnownText'

/**
 * Plain SVG props are the common ground on which the library's icons and the hand-drawn mushroom
 * can stand in for each other.
 */
type Glyph = ComponentType<SVGProps<SVGSVGElement>>
type TagBadge = { id: string; name: KnownText; glyph: Glyph }

/** A dome cap with three spots cut out, on its stem. */
function Mushroom(props: SVGProps<SVGSVGElement>) {
  // Two half circles of radius 1 around the given point: spot(7, 8) starts at 6,8, runs to 8,8 and
  // back. The evenodd rule turns these circles into holes.
  const spot = (x: number, y: number) => `M${x - 1} ${y}a1 1 0 1 0 2 0a1 1 0 1 0-2 0z`
  // fillOpacity follows the spread props and so overrides the 0.45 that TagGlyph passes; the size
  // stands before them and can be overridden.
  return (
    <svg viewBox="0 0 24 24" width={24} height={24} {...props} aria-hidden fillOpacity={1}>
      <path fillRule="evenodd" d={`M12 2C6 2 2 7 2 14h20C22 7 18 2 12 2z${spot(7, 8)}${spot(12, 6)}${spot(17, 8)}`} />
      <path d="M8 14h8v6a2 2 0 0 1-2 2h-4a2 2 0 0 1-2-2z" />
    </svg>
  )
}

const sword: TagBadge = { id: 'sword', name: 'Sword', glyph: Sword }

/**
 * The order counts: the badge choice shows the first ten until it is expanded.
 */
export const tagBadgeIcons: TagBadge[] = [
  { id: 'leaf', name: 'Leaf', glyph: Leaf },
  sword,
  { id: 'heart', name: 'Heart', glyph: Heart },
  { id: 'flame', name: 'Flame', glyph: Flame },
  { id: 'droplet', name: 'Droplet', glyph: Droplet },
  { id: 'skull', name: 'Skull', glyph: Skull },
  { id: 'moon', name: 'Moon', glyph: Moon },
  { id: 'bolt', name: 'Lightning', glyph: Zap },
  { id: 'gem', name: 'Gem', glyph: Gem },
  { id: 'mushroom', name: 'Mushroom', glyph: Mushroom },
  { id: 'shield', name: 'Shield', glyph: Shield },
  { id: 'star', name: 'Star', glyph: Star },
  { id: 'crown', name: 'Crown', glyph: Crown },
  { id: 'gamepad', name: 'Gamepad', glyph: Gamepad2 },
  { id: 'potion', name: 'Potion', glyph: FlaskRound },
  { id: 'ghost', name: 'Ghost', glyph: Ghost },
  { id: 'paw', name: 'Paw', glyph: PawPrint },
  { id: 'coffee', name: 'Coffee', glyph: Coffee },
  { id: 'rocket', name: 'Rocket', glyph: Rocket },
  { id: 'key', name: 'Key', glyph: Key },
]

export const findTagBadge = (id: string): TagBadge => tagBadgeIcons.find((badge) => badge.id === id) ?? sword
