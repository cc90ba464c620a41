/*
 * Captures the microphone, measures its loudness once per animation frame and writes the result to
 * a live value, so that a moving meter needs no React state. One ref holds the running test,
 * another a counter that rises with every start, stop and unmount. A start remembers its number
 * and compares it after the wait for the browser.
 */
import { useEffect, useRef, useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { createLiveValue } from '@/core/liveValue'
import { captureMicrophone, stopTracks } from './capture'
import { captureProblem } from './captureProblem'
import { voiceSettings } from './voiceSettings'

type Test = { stop(): void }

/**
 * Takes over the stream: whoever holds the returned `stop` must call it, or the frames, the
 * microphone and the audio context go on.
 */
function measure(stream: MediaStream, inputVolume: number, onLevel: (level: number) => void): Test {
  const context = new AudioContext()
  const analyser = context.createAnalyser()
  analyser.fftSize = 256
  context.createMediaStreamSource(stream).connect(analyser)
  const bins = new Uint8Array(analyser.frequencyBinCount)
  let frame = 0
  const read = () => {
    analyser.getByteFrequencyData(bins)
    const mean = bins.reduce((sum, bin) => sum + bin, 0) / bins.length
    // Bins run from 0 to 255, and a mean of 128 already counts as full. A mean of 64 gives 50 at
    // volume 100 and 25 at volume 50; anything louder ends at 100.
    onLevel(Math.round(Math.min(100, (mean / 128) * inputVolume)))
    frame = requestAnimationFrame(read)
  }
  read()
  return {
    stop() {
      cancelAnimationFrame(frame)
      stopTracks(stream)
      void context.close().catch(() => undefined)
    },
  }
}

/** Lets people see that their microphone hears them. The level changes with every frame: whatever draws it reads the live value. */
export function useMicrophoneTest() {
  const [micVolumeLevel] = useState(() => createLiveValue<number>(0))
  const [isMicTesting, setIsMicTesting] = useState(false)
  const [problem, setProblem] = useState<KnownText | null>(null)
  const test = useRef<Test | null>(null)
  const latest = useRef(0) // a test that was stopped while the browser still asked must not begin

  const startMicTest = async (): Promise<void> => {
    stopMicTest()
    // Taken after `stopMicTest`, which raises the counter itself; taken before, this start would
    // count as outdated.
    const run = latest.current
    setProblem(null)
    try {
      const stream = await captureMicrophone()
      // The stream has arrived too late for anybody to hold it, so its tracks must end here.
      if (run !== latest.current) return stopTracks(stream)
      test.current = measure(stream, voiceSettings.read().inputVolume, micVolumeLevel.write)
      setIsMicTesting(true)
    } catch (failure) {
      console.error('Error starting mic test:', failure)
      if (run === latest.current) setProblem(captureProblem(failure, 'microphone'))
    }
  }

  const stopMicTest = () => {
    latest.current += 1
    test.current?.stop()
    test.current = null
    micVolumeLevel.write(0)
    setIsMicTesting(false)
  }

  useEffect(
    () => () => {
      latest.current += 1
      test.current?.stop()
    },
    [],
  )

  return { isMicTesting, micVolumeLevel, startMicTest, stopMicTest, problem }
}
