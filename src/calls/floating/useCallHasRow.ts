import { createLiveValue, useLiveValue } from '@/core/liveValue'
import { useDeviceMode } from '@/ui/useDeviceMode'

/** True while people write in the corner over which the call would float. */
export const isCornerTaken = createLiveValue<boolean>(false)

/** Whether the call that goes on has a row of its own above the page, where it covers nothing. */
export function useCallHasRow(): boolean {
  const { isMobile } = useDeviceMode()
  return useLiveValue(isCornerTaken) || isMobile
}
