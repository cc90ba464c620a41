/** Timers by name: one that is set again starts anew. */
export function createTimers() {
  const timers = new Map<string, ReturnType<typeof setTimeout>>()
  const cancel = (name: string) => clearTimeout(timers.get(name))
  return {
    cancel,
    later(name: string, wait: number, act: () => void): void {
      cancel(name)
      timers.set(name, setTimeout(act, wait))
    },
    stop: () => [...timers.keys()].forEach(cancel),
  }
}
