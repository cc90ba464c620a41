import { useEffect, useRef } from 'react'

/**
 * For whoever closes or empties a form once the service has answered: by then the person may have closed it, and be writing
 * in it anew. Called as the request begins, this answers what tells later whether it is still open, and was all the time. Of a form
 * that opens in several places, `isOpen` names the one.
 */
export function useOpening(isOpen: boolean | string = true): () => () => boolean {
  const opening = useRef<object | undefined>({}) // none once it has closed
  useEffect(() => {
    if (!isOpen) return
    opening.current = {}
    return () => {
      opening.current = undefined
    }
  }, [isOpen])
  return () => {
    const { current } = opening
    return () => current !== undefined && opening.current === current
  }
}
