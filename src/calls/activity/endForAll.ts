import { createLiveValue } from '@/core/liveValue'
import type { CallSession } from '../session/createCallSession'

/** What follows once somebody has agreed that the activity ends for everybody. Their call asks. */
export const agreedEnd = createLiveValue<(() => void) | null>(null)

/** Answers whether `end` has to wait for that: the others may lose a game or a playlist. */
export function endForAll(session: CallSession | null, appId: string | null, end: () => void): boolean {
  const isShared = Boolean(appId && appId !== 'screenshare' && session?.participants.read().length)
  if (isShared) agreedEnd.write(() => end)
  else end()
  return isShared
}
