import { useInsertionEffect, useRef, useState } from 'react'

/** One function for good that does what the latest one does: for a context's operations, so that rows which hold one aren't drawn anew. */
export function useSteady<A extends unknown[], R>(latest: (...args: A) => R): (...args: A) => R {
  const current = useRef(latest)
  useInsertionEffect(() => {
    current.current = latest
  })
  const [steady] = useState(
    () =>
      (...args: A) =>
        current.current(...args),
  )
  return steady
}
