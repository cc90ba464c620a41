import { useEffect, useEffectEvent, useRef } from 'react'
import { forgetAnswers } from './http'

/**
 * Loads at start and whenever the occasion changes; the empty one asks for nothing. `isCurrent` tells a late answer that
 * the occasion has passed, or that something has happened since it was asked for, which it may not know. Whoever changes
 * by events what is loaded here says so with the function that this answers: what is underway is then asked for once more.
 */
export function useLoad(occasion: string, load: (isCurrent: () => boolean) => Promise<void>): () => void {
  const latest = useRef({ occasion: '', changes: 0, hasAsked: false })
  const run = useEffectEvent(load)
  useEffect(() => {
    latest.current.occasion = occasion
    const isLatest = () => latest.current.occasion === occasion
    const ask = async (): Promise<void> => {
      if (latest.current.hasAsked) forgetAnswers() // what has happened since may be why
      latest.current.hasAsked = true
      const { changes } = latest.current
      const hasChanged = () => latest.current.changes !== changes
      await run(() => isLatest() && !hasChanged())
      if (isLatest() && hasChanged()) await ask()
    }
    if (occasion) void ask()
  }, [occasion])

  return () => {
    latest.current.changes += 1
  }
}

/** Names an occasion by what it depends on; without one of these there is none. */
export const occasionOf = (...parts: (string | number | undefined)[]): string =>
  parts.includes('') || parts.includes(undefined) ? '' : parts.join(' ')
