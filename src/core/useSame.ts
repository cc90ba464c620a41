import { useState } from 'react'
import { isEqual } from './mergeAnswer'

/** The earlier object for as long as the new one says the same: lists that are loaded again draw nothing anew. */
export function useSame<T>(value: T): T {
  const [kept, setKept] = useState(value)
  const isSame = isEqual(kept, value)
  if (!isSame) setKept(value)
  return isSame ? kept : value
}
