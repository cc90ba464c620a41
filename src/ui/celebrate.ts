type Burst = { particleCount: number; spread: number; height: number }

/** A burst of confetti, `height` of the way down the screen. It is a gift, nothing depends on it. */
export async function celebrate({ particleCount, spread, height }: Burst): Promise<void> {
  try {
    const { default: confetti } = await import('canvas-confetti')
    await confetti({ particleCount, spread, origin: { y: height }, disableForReducedMotion: true })
  } catch {
    // What was celebrated is done all the same.
  }
}
