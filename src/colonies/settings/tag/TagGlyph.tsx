import { findTagBadge } from './tagBadgeIcons'

type TagGlyphProps = { badge: string; color: string; className?: string }

/** Filled, with its lines drawn over the filling, so that a skull keeps its eyes. */
export function TagGlyph({ badge, color, className }: TagGlyphProps) {
  const { glyph: Glyph } = findTagBadge(badge)
  return <Glyph aria-hidden className={className} style={{ color }} fill="currentColor" fillOpacity={0.45} strokeWidth={2} />
}
