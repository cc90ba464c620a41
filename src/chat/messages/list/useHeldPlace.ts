import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react'

const holdsByItself = () => window.CSS?.supports?.('overflow-anchor', 'auto')

/**
 * For browsers that hold no place themselves. Their frame counts from its end: what changes further up moves nothing, and what
 * changes further down is made up for here.
 */
export function useHeldPlace(frame: RefObject<HTMLElement | null>): void {
  const putBack = useRef<() => void>(null)
  useLayoutEffect(() => putBack.current?.()) // as soon as rows have come: the browser tells of their height only later

  useEffect(() => {
    const element = frame.current
    if (!element?.firstElementChild || holdsByItself()) return
    let held: { row: Element; top: number; scrollTop: number } | undefined
    let written: number | undefined // our own correction is no wish of the reader's

    function note() {
      const { top: edge = 0, bottom = 0 } = element?.getBoundingClientRect() ?? {}
      const row = [...(element?.querySelectorAll('article') ?? [])].find((one) => one.getBoundingClientRect().bottom > edge)
      const top = row?.getBoundingClientRect().top ?? 0
      const isInSight = row && top < bottom // the reader may be where no rows stand yet
      held = isInSight ? { row, top, scrollTop: element?.scrollTop ?? 0 } : undefined
    }
    /** By the reader: the browser tells of it only later. */
    function scrolledSince({ scrollTop }: { scrollTop: number }): number {
      if (!element) return 0
      const isAtStart = element.scrollHeight - element.clientHeight + element.scrollTop < 1
      const scrolled = element.scrollTop - scrollTop
      return isAtStart ? Math.min(0, scrolled) : scrolled // at the start the browser itself follows a list that gets shorter
    }
    function restore() {
      const isAtEnd = !element || element.scrollTop === 0
      const moved = held?.row.isConnected && !isAtEnd ? held.row.getBoundingClientRect().top - held.top + scrolledSince(held) : 0
      if (element && Math.abs(moved) >= 1) {
        element.scrollTop += moved
        written = element.scrollTop
      }
      note()
    }
    function onScroll(event: Event) {
      if (event.target !== element) return
      if (element?.scrollTop === written) event.stopPropagation()
      else note()
      written = undefined
    }

    putBack.current = restore
    const observer = new ResizeObserver(restore)
    observer.observe(element)
    observer.observe(element.firstElementChild)
    window.addEventListener('scroll', onScroll, true) // before the list answers to it with other rows
    return () => {
      putBack.current = null
      observer.disconnect()
      window.removeEventListener('scroll', onScroll, true)
    }
  }, [frame])
}
