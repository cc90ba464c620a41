/*
 * Ties the sounds of a call to a mounted component, and adds those of an activity.
 */
import { useEffect } from 'react'
import { useActivity } from '@/activities/useActivity'
import type { CallSession } from '../session/createCallSession'
import { playCallSound } from './playCallSound'
import { watchCallSounds } from './watchCallSounds'

export function useCallSounds(session: CallSession): void {
  const { selectedActivityAppId } = useActivity()
  const hasActivity = selectedActivityAppId !== null
  useEffect(() => watchCallSounds(session), [session])
  useEffect(() => {
    if (!hasActivity) return
    playCallSound('activityLaunch')
    // Also runs on unmount. Going from one activity straight to another keeps hasActivity true and
    // makes no sound.
    return () => playCallSound('activityEnd')
  }, [hasActivity])
}
