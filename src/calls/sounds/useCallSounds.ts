import { useEffect } from 'react'
import { useActivity } from '@/activities/useActivity'
import type { CallSession } from '../session/createCallSession'
import { playCallSound } from './playCallSound'
import { watchCallSounds, watchOwnSwitches } from './watchCallSounds'

export function useCallSounds(session: CallSession | null): void {
  const { selectedActivityAppId } = useActivity()
  const hasActivity = session !== null && selectedActivityAppId !== null
  useEffect(watchOwnSwitches, [])
  useEffect(() => (session ? watchCallSounds(session) : undefined), [session])
  useEffect(() => {
    if (!hasActivity) return
    playCallSound('activityLaunch')
    return () => playCallSound('activityEnd')
  }, [hasActivity])
}
