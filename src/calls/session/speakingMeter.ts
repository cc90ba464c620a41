import { createLiveValue, type LiveValue } from '@/core/liveValue'

export type SpeakingMeter = ReturnType<typeof createSpeakingMeter>

type Heard = { track: MediaStreamTrack; analyser: AnalyserNode; source: MediaStreamAudioSourceNode; loudAt: number }
const loudness = 18 // mean of the frequency bins, each 0 to 255
const pause = 200
/** Between two words somebody still speaks: a ring that flickers would tire the eye and the page. */
const breath = 1_000

/** Tells who speaks. One audio context hears everybody; each ring listens to its own value. */
export function createSpeakingMeter() {
  const values = new Map<string, LiveValue<boolean>>()
  const heard = new Map<string, Heard>()
  let context: AudioContext | undefined
  let timer: ReturnType<typeof setInterval> | undefined
  const bins = new Uint8Array(128)

  function isSpeaking(id: string): LiveValue<boolean> {
    const value = values.get(id) ?? createLiveValue<boolean>(false)
    values.set(id, value)
    return value
  }

  function read(): void {
    const now = performance.now()
    for (const [id, voice] of heard) {
      voice.analyser.getByteFrequencyData(bins)
      let sum = 0
      for (const bin of bins) sum += bin
      if (sum / bins.length > loudness) voice.loudAt = now
      isSpeaking(id).write(now - voice.loudAt < breath)
    }
  }

  // A page that nobody has touched yet may not make sound: its context sleeps.
  const wake = () => void context?.resume().catch(() => undefined) // it may be closed meanwhile

  function forget(id: string): void {
    heard.get(id)?.source.disconnect()
    heard.delete(id)
    isSpeaking(id).write(false)
  }

  return {
    isSpeaking,
    forget,
    listenTo(id: string, track: MediaStreamTrack): void {
      if (heard.get(id)?.track === track) return
      forget(id)
      try {
        if (!context) {
          context = new AudioContext()
          document.addEventListener('click', wake, true)
          timer = setInterval(read, pause)
        }
        const analyser = context.createAnalyser()
        analyser.fftSize = 256
        const source = context.createMediaStreamSource(new MediaStream([track]))
        source.connect(analyser)
        heard.set(id, { track, analyser, source, loudAt: Number.NEGATIVE_INFINITY })
      } catch (failure) {
        console.warn('Audio analyser setup failed:', failure)
      }
    },
    close(): void {
      clearInterval(timer)
      document.removeEventListener('click', wake, true)
      for (const id of [...heard.keys()]) forget(id)
      void context?.close().catch(() => undefined)
    },
  }
}
