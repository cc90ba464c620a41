const askFirst = (event: BeforeUnloadEvent) => event.preventDefault()
let reasons = 0

/** Whether something would be lost if the page went now. */
export const isPageKept = (): boolean => reasons > 0

/** Until the answered function is called, the browser asks whoever reloads or closes the page. */
export function keepPage(): () => void {
  reasons += 1
  window.addEventListener('beforeunload', askFirst)
  return () => {
    reasons -= 1
    if (reasons === 0) window.removeEventListener('beforeunload', askFirst)
  }
}

/** Whoever leaves before the work is done would lose it. */
export async function keepingPage<T>(work: Promise<T>): Promise<T> {
  const letGo = keepPage()
  try {
    return await work
  } finally {
    letGo()
  }
}
