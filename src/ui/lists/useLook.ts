import { useEffect, useEffectEvent } from 'react'

/** Somebody opens the page: what the service tells nobody of is loaded now. */
export function useLook(onLook: () => void): void {
  const look = useEffectEvent(onLook)
  useEffect(() => {
    look() // what it answers, a promise perhaps, is no clean-up
  }, [])
}
