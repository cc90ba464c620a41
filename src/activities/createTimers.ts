/** Whoever asks again and again would fill the line of those who answer: nothing else that they do would reach anybody. */
const answersEvery = 1000

/** Timers by name: one that is set again starts anew. */
export function createTimers() {
  const timers = new Map<string, ReturnType<typeof setTimeout>>()
  const nextAnswers = new Map<string, number>()
  const cancel = (name: string) => clearTimeout(timers.get(name))
  const later = (name: string, wait: number, act: () => void) => {
    cancel(name)
    timers.set(name, setTimeout(act, wait))
  }
  return {
    cancel,
    later,
    /**
     * At once, or a second after the last answer of this name: then once for all that have come meanwhile. The pause comes on
     * top: somebody else may answer in it.
     */
    answer(name: string, act: () => void, pause = 0): void {
      const take = () => {
        nextAnswers.set(name, performance.now() + answersEvery)
        act()
      }
      const wait = pause + Math.max(0, (nextAnswers.get(name) ?? 0) - performance.now())
      if (wait > 0) later(name, wait, take)
      else take()
    },
    stop: () => [...timers.keys()].forEach(cancel),
  }
}
