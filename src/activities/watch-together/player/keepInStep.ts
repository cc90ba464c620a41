const inStep = 0.08
const noticeable = 0.2
const far = 1
const restAfterSeek = 2000
const slowest = 0.25
const fastest = 2

type Pace = { rate: number; usualRate: number; sinceSeek: number }

/**
 * How a player that is `drift` seconds behind (ahead when negative) comes back: a little faster or slower, which nobody
 * hears, or by a seek, which makes it load. It answers the rate to play at.
 */
export function correction(drift: number, { rate, usualRate, sinceSeek }: Pace): number | 'seek' {
  const off = Math.abs(drift)
  const isCatchingUp = rate !== usualRate
  if (off < inStep || (off < noticeable && !isCatchingUp)) return usualRate
  if (off > far && sinceSeek > restAfterSeek) return 'seek'
  const step = Math.sign(drift) * (off > far / 2 ? 0.5 : 0.25)
  const next = Math.min(fastest, Math.max(slowest, usualRate + step))
  if (next === usualRate && off > noticeable) return sinceSeek > restAfterSeek ? 'seek' : usualRate
  return next
}

/** What a seek costs on this line, learned from the last one: the next one aims that much further. */
export const lateness = (known: number, drift: number): number => Math.min(1.5, Math.max(0, known + drift))
