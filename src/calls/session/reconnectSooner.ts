import type { AppSocket } from '@/core/socket/socket'

/** In a call somebody waits in silence. */
const inCall = { reconnectionDelay: 200, reconnectionDelayMax: 500, timeout: 4000 }

/** Tries a lost connection to the service again sooner than usual, until the answer is called. */
export function reconnectSooner({ io }: AppSocket): () => void {
  const usual = { reconnectionDelay: io.reconnectionDelay(), reconnectionDelayMax: io.reconnectionDelayMax(), timeout: io.timeout() }
  const setDelays = ({ reconnectionDelay, reconnectionDelayMax, timeout }: typeof usual) => {
    io.reconnectionDelay(reconnectionDelay)
    io.reconnectionDelayMax(reconnectionDelayMax)
    io.timeout(timeout)
  }
  setDelays(inCall)
  return () => setDelays(usual)
}
