import { useEffect } from 'react'
import { createLiveValue, useLiveValue } from '@/core/liveValue'
import { useDeviceMode } from '@/ui/useDeviceMode'

/** A thread may stand beside the chat of a stage. */
const takers = createLiveValue<number>(0)

/** For what people write in just where the call would float. */
export function useTakenCorner(): void {
  useEffect(() => {
    takers.write((count) => count + 1)
    return () => takers.write((count) => count - 1)
  }, [])
}

/** Whether the call that goes on has a row of its own above the page, where it covers nothing. */
export function useCallHasRow(): boolean {
  const { isMobile } = useDeviceMode()
  return useLiveValue(takers) > 0 || isMobile
}
