import { nameOfFailure } from '../devices/nameOfFailure'

/**
 * A browser is in a call with one of its tabs: the latest that joins takes it over. With two, the others would hear this person
 * twice. Answers the function that lets go.
 */
export function holdCall(channelId: string, onTaken: () => void): () => void {
  let letGo = () => {}
  const held = new Promise<void>((done) => {
    letGo = done
  })
  const isTaken = (failure: unknown) => nameOfFailure(failure) === 'AbortError'
  navigator.locks?.request(`quorvane_call_${channelId}`, { steal: true }, () => held).catch((failure) => isTaken(failure) && onTaken())
  return letGo
}
