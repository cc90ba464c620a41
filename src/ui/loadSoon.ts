import { untilLoaded } from './untilLoaded'

/** Safari knows no idle moments; a second after the start is one. */
const whenIdle = (job: () => void): void => {
  if (typeof window.requestIdleCallback === 'function') window.requestIdleCallback(job, { timeout: 4000 })
  else setTimeout(job, 1000)
}

/** Parts that somebody waits for have a slow line to themselves; the others follow, one after another. */
let wanted: Promise<unknown> = Promise.resolve()
let others: Promise<unknown> = Promise.resolve()

/**
 * What the first screen can do without, and the next step needs: it is loaded as soon as the page has nothing else to do, or when
 * the answered function is called, so that nobody waits for it.
 */
export function loadSoon<T>(load: () => Promise<T>): () => Promise<T> {
  const loadNow = () => {
    const loading = untilLoaded(load)
    wanted = Promise.all([wanted, loading])
    return loading
  }
  const loadInTurn = () => {
    others = others.then(() => wanted).then(() => untilLoaded(load))
  }
  if (document.readyState === 'complete') whenIdle(loadInTurn)
  else window.addEventListener('load', () => whenIdle(loadInTurn), { once: true })
  return loadNow
}
