import { useLayoutEffect } from 'react'
import { createLiveValue } from '@/core/liveValue'

const count = createLiveValue<number>(0)

/**
 * Whether a dialog or a drawer lies over the page, or a search hides its messages. Menus and small panels leave it to be read, and
 * so does what stands beside it.
 */
export const isCovered = (): boolean => count.read() > 0
export const watchCovers = count.watch

export function useCover(isOpen: boolean): void {
  useLayoutEffect(() => {
    if (!isOpen) return
    count.write((latest) => latest + 1)
    return () => count.write((latest) => latest - 1)
  }, [isOpen])
}
