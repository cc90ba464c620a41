import { useEffect, useEffectEvent, useRef } from 'react'

/**
 * Loads at start and whenever the occasion changes; the empty one asks for nothing. `isCurrent` tells a late answer that
 * the occasion has passed.
 */
export function useLoad(occasion: string, load: (isCurrent: () => boolean) => Promise<void>): void {
  const latest = useRef('')
  const run = useEffectEvent(load)
  useEffect(() => {
    latest.current = occasion
    if (occasion) void run(() => latest.current === occasion)
  }, [occasion])
}

/** Names an occasion by what it depends on; without one of these there is none. */
export const occasionOf = (...parts: (string | number | undefined)[]): string =>
  parts.includes('') || parts.includes(undefined) ? '' : parts.join(' ')
