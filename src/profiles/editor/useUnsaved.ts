import { createContext, useContext, useEffect } from 'react'
import { createLiveValue } from '@/core/liveValue'

/** How many parts of the editor hold something unsaved. */
export const UnsavedParts = createContext(createLiveValue<number>(0))

/** Whoever closes the editor while this holds is asked first. */
export function useUnsaved(isUnsaved: boolean): void {
  const { write } = useContext(UnsavedParts)
  useEffect(() => {
    if (!isUnsaved) return
    write((count) => count + 1)
    return () => write((count) => count - 1)
  }, [isUnsaved, write])
}
