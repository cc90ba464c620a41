import { useState } from 'react'

/** A dialog is drawn when it first opens; then it stays, to close as gently as it came. */
export function useWanted(isOpen: boolean): boolean {
  const [isWanted, setIsWanted] = useState(isOpen)
  if (isOpen && !isWanted) setIsWanted(true)
  return isWanted
}
