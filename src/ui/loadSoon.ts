import { whenIdle } from '@/core/whenIdle'
import { untilLoaded } from './untilLoaded'

/** Parts that somebody waits for have a slow line to themselves; the others follow, one after another. */
let wanted: Promise<unknown> = Promise.resolve()
let others: Promise<unknown> = Promise.resolve()

/**
 * What the first screen can do without, and the next step needs: it is loaded as soon as the page has nothing else to do, or when
 * the answered function is called, so that nobody waits for it.
 */
export function loadSoon<T>(load: () => Promise<T>, keep: (part: T) => void = () => {}): () => Promise<T> {
  const loadWhole = async (askedAt?: number) => {
    const part = await untilLoaded(load, askedAt)
    keep(part)
    return part
  }
  const loadNow = () => {
    const loading = loadWhole()
    wanted = Promise.all([wanted, loading])
    return loading
  }
  const loadInTurn = () => {
    others = others.then(() => wanted).then(() => loadWhole(0))
  }
  if (document.readyState === 'complete') whenIdle(loadInTurn)
  else window.addEventListener('load', () => whenIdle(loadInTurn), { once: true })
  return loadNow
}
