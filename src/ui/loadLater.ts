import { type ComponentType, lazy } from 'react'
import { loadSoon } from './loadSoon'

/** A part that the first screen can do without: it is loaded when it is first shown, or in the first quiet moment before. */
export function loadLater<P extends object>(load: () => Promise<ComponentType<P>>) {
  const loadNow = loadSoon(load)
  return lazy(async () => ({ default: await loadNow() }))
}
