import { type RefObject, useEffect, useState } from 'react'
import { findVisibleSections } from './findVisibleSections'

/** Follows which sections of the page are in view. `page` restarts it, from the top. */
export function useVisibleSections(container: RefObject<HTMLElement | null>, page: string, ids: string[]) {
  const [visibleIds, setVisibleIds] = useState<string[]>([])
  const idList = ids.join(' ')

  // biome-ignore lint/correctness/useExhaustiveDependencies: another page begins at its top
  useEffect(() => {
    container.current?.scrollTo({ top: 0 })
  }, [page, container])

  // biome-ignore lint/correctness/useExhaustiveDependencies: another page holds other elements under the same ids
  useEffect(() => {
    const element = container.current
    if (!element || !idList) {
      setVisibleIds([])
      return
    }
    const look = () => setVisibleIds(findVisibleSections(element, idList.split(' ')))
    let frame = 0
    const lookSoon = () => {
      frame ||= requestAnimationFrame(() => {
        frame = 0
        look()
      })
    }

    look()
    const pageLoads = new MutationObserver(lookSoon)
    pageLoads.observe(element, { childList: true, subtree: true })
    element.addEventListener('scroll', lookSoon, { passive: true })
    window.addEventListener('resize', lookSoon, { passive: true })
    return () => {
      cancelAnimationFrame(frame)
      pageLoads.disconnect()
      element.removeEventListener('scroll', lookSoon)
      window.removeEventListener('resize', lookSoon)
    }
  }, [page, idList, container])

  return [visibleIds, setVisibleIds] as const
}
