import { readItem, writeItem } from '@/core/storage'
import { nameOfFailure } from '../devices/nameOfFailure'

/**
 * A browser talks in one of its tabs: the latest that joins a call takes over, whatever call the other one is in. With two,
 * what is said in one call would be heard in the other. `onTaken` hears where the call goes on. Answers the function that lets go.
 */
export function holdCall(channelId: string, onTaken: (channelId: string) => void): () => void {
  let letGo = () => {}
  const held = new Promise<void>((done) => {
    letGo = done
  })
  const isTaken = (failure: unknown) => nameOfFailure(failure) === 'AbortError'
  writeItem('quorvane_call_channel', channelId)
  navigator.locks
    ?.request('quorvane_call', { steal: true }, () => held)
    .catch((failure) => isTaken(failure) && onTaken(readItem('quorvane_call_channel')))
  return letGo
}
