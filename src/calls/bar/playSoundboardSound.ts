type Tone = {
  wave: OscillatorType
  /** Hertz, one after the other: each 0.1 s after the last, or gliding from the first to the second. */
  notes: number[]
  isGliding?: true
  volume: number
  /** Seconds. */
  length: number
}

const chime: Tone = { wave: 'sine', notes: [587.33, 880], volume: 0.2, length: 0.35 }
const tones: Record<string, Tone> = {
  airhorn: { wave: 'sawtooth', notes: [466.16], volume: 0.3, length: 0.5 },
  quack: { wave: 'triangle', notes: [300, 150], isGliding: true, volume: 0.3, length: 0.25 },
  tada: { wave: 'sine', notes: [523.25, 659.25, 783.99, 1046.5], volume: 0.25, length: 0.6 },
  bonk: { wave: 'sine', notes: [800, 80], isGliding: true, volume: 0.4, length: 0.2 },
  cricket: { wave: 'sine', notes: [4500], volume: 0.15, length: 0.4 },
  chime,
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

const applause = { volume: 0.2, length: 0.8 }

function applauseSource(context: AudioContext): AudioBufferSourceNode {
  const buffer = context.createBuffer(1, applause.length * context.sampleRate, context.sampleRate)
  const samples = buffer.getChannelData(0)
  for (let at = 0; at < samples.length; at++) samples[at] = Math.random() * 2 - 1
  const source = context.createBufferSource()
  source.buffer = buffer
  return source
}

/** Plays one effect on this device. */
export function playSoundboardSound(soundId: string): void {
  try {
    const context = new AudioContext()
    const tone = tones[soundId] ?? chime
    const { volume, length } = soundId === 'applause' ? applause : tone
    const start = context.currentTime
    const gain = context.createGain()
    gain.gain.setValueAtTime(volume, start)
    gain.gain.exponentialRampToValueAtTime(0.01, start + length)
    gain.connect(context.destination)
    const source = soundId === 'applause' ? applauseSource(context) : toneSource(context, tone)
    if (soundId === 'applause') {
      const filter = context.createBiquadFilter()
      filter.type = 'bandpass'
      filter.frequency.value = 1000
      source.connect(filter).connect(gain)
    } else source.connect(gain)
    source.onended = () => void context.close() // a browser has only a few of them
    source.start(start)
    source.stop(start + length)
  } catch (failure) {
    console.error('Audio synthesis failed:', failure)
  }
}
