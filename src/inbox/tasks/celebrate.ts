/** A burst of confetti. It is a gift, nothing depends on it. */
export async function celebrate(): Promise<void> {
  try {
    const { default: confetti } = await import('canvas-confetti')
    await confetti({ particleCount: 50, spread: 60, origin: { y: 0.8 }, disableForReducedMotion: true })
  } catch {
    // The task is done all the same.
  }
}
