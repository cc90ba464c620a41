/*
 * Runs `recordVoice` against a fake recorder, a fake microphone and fake timers. Each test decides
 * when the browser's question is answered, which lets it close or finish the recording before or
 * after that moment.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { recordVoice } from './recordVoice'

class FakeRecorder {
  state = 'inactive'
  mimeType = ''
  ondataavailable: (event: { data: Blob }) => void = () => {}
  onstop = () => {}
  start() {
    this.state = 'recording'
  }
  /**
   * The state changes at once, while the last slice and `onstop` come later, as in a browser. That
   * gap is what `finish` has to wait out.
   */
  stop() {
    this.state = 'inactive'
    setTimeout(() => {
      this.ondataavailable({ data: new Blob(['abc']) })
      this.onstop()
    })
  }
}

const stopTrack = vi.fn()
const stream = { getTracks: () => [{ stop: stopTrack }] }
let grant: (stream: unknown) => void
let refuse: (reason: unknown) => void
const heard = { onSecond: vi.fn(), onFailure: vi.fn() }

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('MediaRecorder', FakeRecorder)
  // Hands the promise's two ends to the tests. `recordVoice` asks before it returns, so both are
  // set by the next line of a test.
  const getUserMedia = () => new Promise((resolve, reject) => ([grant, refuse] = [resolve, reject]))
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia } })
  vi.clearAllMocks()
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

test('a microphone that is granted after the recorder has closed goes off again', async () => {
  const recording = recordVoice(heard)
  recording.close()
  expect(stopTrack).not.toHaveBeenCalled()
  grant(stream)
  // Long enough for three ticks, had a timer been started.
  await vi.advanceTimersByTimeAsync(3_000)
  expect(stopTrack).toHaveBeenCalledOnce()
  expect(heard.onSecond).not.toHaveBeenCalled()
})

test('a note has its last slice and its length, and the microphone is free', async () => {
  const recording = recordVoice(heard)
  grant(stream)
  // Ticks come at 1, 2 and 3 seconds; the begun fourth doesn't count.
  await vi.advanceTimersByTimeAsync(3_900)
  const finishing = recording.finish()
  recording.close() // the composer takes the recorder away while it finishes
  await vi.advanceTimersByTimeAsync(0)
  const note = await finishing
  expect(note?.seconds).toBe(3)
  // The 3 bytes are the "abc" that arrives only after the stop.
  expect(note?.recording).toMatchObject({ size: 3, type: 'audio/webm' })
  expect(stopTrack).toHaveBeenCalled()
})

test('nothing is sent before the microphone is granted, and a refusal is told', async () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {})
  const recording = recordVoice(heard)
  // There is no recorder before the grant, so this answers without waiting for the microphone.
  expect(await recording.finish()).toBeUndefined()
  refuse(new DOMException('no'))
  await vi.advanceTimersByTimeAsync(0)
  expect(heard.onFailure).toHaveBeenCalledWith('refused')
  expect(complain).toHaveBeenCalled()
})
