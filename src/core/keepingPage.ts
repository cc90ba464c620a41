const askFirst = (event: BeforeUnloadEvent) => event.preventDefault()
let running = 0

/** Whoever reloads or closes the page before the work is done would lose it, so the browser asks them first. */
export async function keepingPage<T>(work: Promise<T>): Promise<T> {
  running += 1
  window.addEventListener('beforeunload', askFirst)
  try {
    return await work
  } finally {
    running -= 1
    if (running === 0) window.removeEventListener('beforeunload', askFirst)
  }
}
