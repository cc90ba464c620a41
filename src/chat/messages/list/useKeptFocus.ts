import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react'

/** Whoever has reached or pressed a row stays in the list when it leaves the page: the keys that scroll go on working. */
export function useKeptFocus(frame: RefObject<HTMLElement | null>): void {
  const stand = useRef<Element>(null)

  useEffect(() => {
    const note = ({ target }: FocusEvent) => {
      stand.current = target instanceof Element && frame.current?.contains(target) ? (target.closest('article') ?? target) : null
    }
    document.addEventListener('focusin', note)
    return () => document.removeEventListener('focusin', note)
  }, [frame])

  useLayoutEffect(() => {
    if (!stand.current || stand.current.isConnected) return
    stand.current = null
    if (document.activeElement === document.body) frame.current?.focus({ preventScroll: true })
  })
}
