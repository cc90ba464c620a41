import { type RefObject, useEffect } from 'react'

const holdsByItself = () => window.CSS?.supports?.('overflow-anchor', 'auto')

/**
 * For browsers that hold no place themselves. Their frame counts from its end: what changes further up moves nothing, and what
 * changes further down is made up for here.
 */
export function useHeldPlace(frame: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const element = frame.current
    if (!element?.firstElementChild || holdsByItself()) return
    let held: { row: Element; top: number } | undefined

    function note() {
      const edge = element?.getBoundingClientRect().top ?? 0
      const row = [...(element?.querySelectorAll('article') ?? [])].find((one) => one.getBoundingClientRect().bottom > edge)
      held = row && { row, top: row.getBoundingClientRect().top }
    }
    function restore() {
      const isAtEnd = !element || element.scrollTop === 0
      if (held?.row.isConnected && !isAtEnd) element.scrollTop += held.row.getBoundingClientRect().top - held.top
      note()
    }

    const observer = new ResizeObserver(restore)
    observer.observe(element)
    observer.observe(element.firstElementChild)
    window.addEventListener('scroll', note, true) // before the list answers to it with other rows
    return () => {
      observer.disconnect()
      window.removeEventListener('scroll', note, true)
    }
  }, [frame])
}
