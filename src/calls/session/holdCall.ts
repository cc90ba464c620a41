import { createLiveValue, type LiveValue } from '@/core/liveValue'
import { readItem, writeItem } from '@/core/storage'
import { latest } from '@/ui/noteTyping'
import { nameOfFailure } from '../devices/nameOfFailure'

/** The channel in which this person talks now, in another tab; null until it is known here. */
export type CallElsewhere = LiveValue<string | null>

/** What one tab stores reaches the others a little later than the word that it has taken over. */
const storageDelay = 300

function findCallElsewhere(): CallElsewhere {
  const place: CallElsewhere = createLiveValue<string | null>(null)
  setTimeout(() => place.write(readItem('quorvane_call_channel')), storageDelay)
  return place
}

/** Whether this person is in a call, in whatever tab of this browser. */
export async function isCallHeld(): Promise<boolean> {
  const locks = await navigator.locks?.query()
  return locks?.held?.some(({ name }) => name === 'quorvane_call') ?? false
}

function isUntouchedAfter(...types: NavigationTimingType[]): boolean {
  const [navigation] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  return latest.press === 0 && navigation !== undefined && types.includes(navigation.type)
}

/** Nobody has pressed anything here since the browser loaded this page once more. */
export const isLoadedAnew = () => isUntouchedAfter('reload', 'back_forward')

/** Nor has anybody asked for it: a browser may begin with the tabs of last time, hours later. */
export const isBroughtBack = () => isUntouchedAfter('back_forward')

/**
 * A browser talks in one of its tabs: the latest that joins a call takes over, whatever call the other one is in. With two,
 * what is said in one call would be heard in the other. `onTaken` hears where the call goes on. Answers the function that lets go.
 */
export function holdCall(channelId: string, onTaken: (continuedIn: CallElsewhere) => void): () => void {
  let letGo = () => {}
  const held = new Promise<void>((done) => {
    letGo = done
  })
  const isTaken = (failure: unknown) => nameOfFailure(failure) === 'AbortError'
  writeItem('quorvane_call_channel', channelId)
  navigator.locks
    ?.request('quorvane_call', { steal: true }, () => held)
    .catch((failure) => isTaken(failure) && onTaken(findCallElsewhere()))
  return letGo
}
