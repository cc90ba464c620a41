export type Tone = {
  wave: OscillatorType
  /** Hertz, one after the other: each 0.1 s after the last, or gliding from the first to the second. */
  notes: number[]
  isGliding?: true
  volume: number
  /** Seconds. */
  length: number
}

/** Sounds that need no file. */
export const soundEffects: Record<'airhorn' | 'quack' | 'tada' | 'bonk' | 'ding', Tone> = {
  airhorn: { wave: 'sawtooth', notes: [466.16], volume: 0.3, length: 0.5 },
  quack: { wave: 'triangle', notes: [300, 150], isGliding: true, volume: 0.3, length: 0.25 },
  tada: { wave: 'sine', notes: [523.25, 659.25, 783.99, 1046.5], volume: 0.25, length: 0.6 },
  bonk: { wave: 'sine', notes: [800, 80], isGliding: true, volume: 0.4, length: 0.2 },
  ding: { wave: 'sine', notes: [1200], volume: 0.3, length: 0.8 },
}

function toneSource(context: AudioContext, { wave, notes, isGliding, length }: Tone): OscillatorNode {
  const source = context.createOscillator()
  source.type = wave
  const [first = 0, second = 0] = notes
  for (const [at, note] of notes.entries()) source.frequency.setValueAtTime(note, context.currentTime + at * 0.1)
  if (isGliding) {
    source.frequency.cancelScheduledValues(context.currentTime)
    source.frequency.setValueAtTime(first, context.currentTime)
    source.frequency.exponentialRampToValueAtTime(second, context.currentTime + length)
  }
  return source
}

type Envelope = Pick<Tone, 'volume' | 'length'>

/** Plays what `makeSource` answers on this device, fading out. `through` stands between the source and the fading. */
export function playEffect(
  { volume, length }: Envelope,
  makeSource: (context: AudioContext) => AudioScheduledSourceNode,
  through?: (context: AudioContext) => AudioNode,
): void {
  try {
    const context = new AudioContext()
    const start = context.currentTime
    const gain = context.createGain()
    gain.gain.setValueAtTime(volume, start)
    gain.gain.exponentialRampToValueAtTime(0.01, start + length)
    gain.connect(context.destination)
    const source = makeSource(context)
    if (through) source.connect(through(context)).connect(gain)
    else source.connect(gain)
    source.onended = () => void context.close() // a browser has only a few of them
    source.start(start)
    source.stop(start + length)
  } catch (failure) {
    console.error('Audio synthesis failed:', failure)
  }
}

export const playTone = (tone: Tone): void => playEffect(tone, (context) => toneSource(context, tone))
