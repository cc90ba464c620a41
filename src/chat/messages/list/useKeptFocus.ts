import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react'

/** Who goes through the list by keyboard stays in it when the row that they stand on leaves the page. */
export function useKeptFocus(frame: RefObject<HTMLElement | null>): void {
  const stand = useRef<Element>(null)

  useEffect(() => {
    const note = ({ target }: FocusEvent) => {
      const isHere = target instanceof Element && frame.current?.contains(target) && target.matches(':focus-visible')
      stand.current = isHere ? target : null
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
