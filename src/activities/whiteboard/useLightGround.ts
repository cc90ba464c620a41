import { useSyncExternalStore } from 'react'

const isLight = () => document.documentElement.dataset.ground === 'light'
function watch(onChange: () => void) {
  const observer = new MutationObserver(onChange)
  observer.observe(document.documentElement, { attributeFilter: ['data-ground'] })
  return () => observer.disconnect()
}

/** Foreign parts know only a light and a dark look; the page's colours decide which fits. */
export const useLightGround = (): boolean => useSyncExternalStore(watch, isLight)
