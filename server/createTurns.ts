import { setTimeout as sleep } from 'node:timers/promises'

const turnsAhead = 4000 // milliseconds
const price = 3 // of each moment in which nobody else is answered

/** Requests are answered one after the other. Whoever has taken more than a second or two of it waits in between: the others go first. */
export function createTurns() {
  const spentUntil = new Map<string, number>()
  return {
    async wait(userId: string): Promise<void> {
      const pause = () => (spentUntil.get(userId) ?? 0) - performance.now() - turnsAhead
      while (pause() > 0) await sleep(pause(), undefined, { ref: false }) // another request of theirs may have had its turn meanwhile
    },
    /** They have kept everybody waiting since this moment. */
    spend(userId: string, begun: number): void {
      spentUntil.set(userId, Math.max(spentUntil.get(userId) ?? begun, begun) + price * (performance.now() - begun))
    },
  }
}
