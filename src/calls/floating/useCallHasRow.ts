import { useEffect } from 'react'
import { createLiveValue, useLiveValue } from '@/core/liveValue'
import { useDeviceMode } from '@/ui/useDeviceMode'

const isCornerTaken = createLiveValue<boolean>(false)

/** For what people write in just where the call would float. */
export function useTakenCorner(): void {
  useEffect(() => {
    isCornerTaken.write(true)
    return () => isCornerTaken.write(false)
  }, [])
}

/** Whether the call that goes on has a row of its own above the page, where it covers nothing. */
export function useCallHasRow(): boolean {
  const { isMobile } = useDeviceMode()
  return useLiveValue(isCornerTaken) || isMobile
}
