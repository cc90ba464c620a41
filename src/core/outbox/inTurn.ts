const turns = new Map<string, Promise<unknown>>()

/**
 * Runs jobs of one name one after another. Locks reach across the tabs of a browser; pages without a secure address don't
 * have them and take turns by themselves.
 */
export function inTurn<T>(name: string, job: () => Promise<T>): Promise<T> {
  if (globalThis.navigator?.locks) return navigator.locks.request(`quorvane_outbox_${name}`, job)
  const turn = (turns.get(name) ?? Promise.resolve()).then(job)
  turns.set(
    name,
    turn.catch(() => {}), // whoever asked for the job hears of its failure; the next one has its turn all the same
  )
  return turn
}
