/** Frequencies in hertz, times in seconds. */
export type Signal = {
  from: number
  to?: number
  /** When `to` is reached. */
  turn?: number
  /** How it gets there; without it, in one step. */
  glide?: 'exponential' | 'linear'
  volume: number
  length: number
}

/** Fails where the browser can make no sound. */
export function playSignal({ from, to = from, turn = 0, glide, volume, length }: Signal): void {
  const context = new AudioContext()
  const source = context.createOscillator()
  const gain = context.createGain()
  const start = context.currentTime
  source.frequency.setValueAtTime(from, start)
  if (glide === 'exponential') source.frequency.exponentialRampToValueAtTime(to, start + turn)
  else if (glide === 'linear') source.frequency.linearRampToValueAtTime(to, start + turn)
  else if (to !== from) source.frequency.setValueAtTime(to, start + turn)
  gain.gain.setValueAtTime(volume, start)
  gain.gain.linearRampToValueAtTime(0, start + length)
  source.connect(gain).connect(context.destination)
  source.onended = () => void context.close() // a browser has only a few of them
  source.start()
  source.stop(start + length)
}
