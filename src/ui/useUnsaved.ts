import { createContext, useContext, useEffect } from 'react'
import { keepPage } from '@/core/keepingPage'
import { createLiveValue } from '@/core/liveValue'

/** How many parts of an editor hold something unsaved, for one that asks before it closes. */
export const UnsavedParts = createContext(createLiveValue<number>(0))

/** While this holds, the browser asks whoever reloads or closes the page, and the editor around it whoever closes that. */
export function useUnsaved(isUnsaved: boolean): void {
  const { write } = useContext(UnsavedParts)
  useEffect(() => {
    if (!isUnsaved) return
    const letGo = keepPage()
    write((count) => count + 1)
    return () => {
      letGo()
      write((count) => count - 1)
    }
  }, [isUnsaved, write])
}
