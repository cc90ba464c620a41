import { useSyncExternalStore } from 'react'

/** Whether the device's own settings ask for something, such as `(prefers-contrast: more)`. */
export const useDeviceWish = (query: string): boolean =>
  useSyncExternalStore(
    (onChange) => {
      const wish = window.matchMedia?.(query)
      wish?.addEventListener?.('change', onChange)
      return () => wish?.removeEventListener?.('change', onChange)
    },
    () => window.matchMedia?.(query)?.matches ?? false,
  )
