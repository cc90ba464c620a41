/** After that long the people in a call may be others. */
const longest = 3 * 60_000

/**
 * Tells that this page comes back to its call after minutes: the computer has slept, or the line was dead. No timer runs while a
 * computer sleeps, and `performance.now()` may stand still, too.
 */
export function noticeAbsence(isInTouch: () => boolean, onBack: () => void) {
  let lastInTouch = Date.now()
  function look(): void {
    const now = Date.now()
    const wasAway = now - lastInTouch > longest
    if (wasAway || isInTouch()) lastInTouch = now
    if (wasAway) onBack()
  }
  const timer = setInterval(look, 10_000)
  return { look, end: () => clearInterval(timer) }
}
