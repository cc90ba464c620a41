import { type ComponentType, lazy } from 'react'
import { untilLoaded } from './untilLoaded'

/** Safari knows no idle moments; a second after the start is one. */
const whenIdle = (job: () => void): void => {
  if (typeof window.requestIdleCallback === 'function') window.requestIdleCallback(job, { timeout: 4000 })
  else setTimeout(job, 1000)
}

/**
 * A part that the first screen can do without. It is loaded when it is first shown, or as soon as the page has nothing else
 * to do, so that nobody waits for it.
 */
export function loadLater<P extends object>(load: () => Promise<ComponentType<P>>) {
  const loadModule = async () => ({ default: await untilLoaded(load) })
  if (document.readyState === 'complete') whenIdle(loadModule)
  else window.addEventListener('load', () => whenIdle(loadModule), { once: true })
  return lazy(loadModule)
}
