import { useEffect, useState } from 'react'

/** Counts how often somebody has come back to the page: what the service tells nobody of is loaded anew then. */
export function useReturns(): number {
  const [count, setCount] = useState(0)
  useEffect(() => {
    const onFocus = () => setCount((earlier) => earlier + 1)
    window.addEventListener('focus', onFocus)
    return () => window.removeEventListener('focus', onFocus)
  }, [])
  return count
}
