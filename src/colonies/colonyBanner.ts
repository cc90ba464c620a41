import type { CSSProperties } from 'react'

const threeStops = /^from-\[(#[0-9a-f]{6})\] via-\[(#[0-9a-f]{6})\] to-\[(#[0-9a-f]{6})\]$/

/** A colony's colour as a background. Only the three-stop text of a banner gives one. */
export function bannerStyle(color = ''): CSSProperties | undefined {
  const stops = threeStops.exec(color)?.slice(1)
  return stops && { backgroundImage: `linear-gradient(to right, ${stops.join(', ')})` }
}
