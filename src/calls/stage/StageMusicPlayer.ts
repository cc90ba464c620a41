/**
 * Synthesises a loop of four chords, given as frequencies in hertz, with the Web Audio API.
 * Starting plays one at once and sets a timer for the rest; stopping clears it and closes the
 * context. Callers share one instance.
 */
const chords = [
  [261.63, 329.63, 392, 493.88],
  [220, 261.63, 329.63, 392],
  [174.61, 220, 261.63, 329.63],
  [196, 246.94, 293.66, 392],
]
const chordLength = 4

/** Quiet chords while people wait. They play on this device alone. */
export class StageMusicPlayer {
  /**
   * Doubles as the running flag: while it is set, a second start does nothing, so two loops cannot
   * overlap.
   */
  private context: AudioContext | null = null
  private timer: ReturnType<typeof setInterval> | undefined

  start(): void {
    if (this.context) return
    try {
      const context = new AudioContext()
      this.context = context
      let at = 0
      const playNext = () => playChord(context, chords[at++ % chords.length] ?? [])
      playNext()
      this.timer = setInterval(playNext, chordLength * 1000)
    } catch {
      // Without sound synthesis there is no music.
    }
  }

  stop(): void {
    clearInterval(this.timer)
    void this.context?.close().catch(() => undefined)
    this.context = null
  }
}

function playChord(context: AudioContext, notes: number[]): void {
  const start = context.currentTime
  for (const note of notes) {
    const source = context.createOscillator()
    const gain = context.createGain()
    source.frequency.value = note
    // An exponential ramp cannot start from or reach zero, hence the tiny values. The fade ends at
    // 3.8 seconds, before the source stops at 4.
    gain.gain.setValueAtTime(0.001, start)
    gain.gain.exponentialRampToValueAtTime(0.015, start + 1.2)
    gain.gain.exponentialRampToValueAtTime(0.0001, start + 3.8)
    source.connect(gain).connect(context.destination)
    source.start(start)
    source.stop(start + chordLength)
  }
}

export const stageMusic = new StageMusicPlayer()
