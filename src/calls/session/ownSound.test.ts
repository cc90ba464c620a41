/*
 * Walks one visit to a running stage through its steps: an earlier choice, the mute on entry, own
 * presses, speaking up, and the restore for the next call. The rows share module state, and the
 * restore at the end of one clears it for the next.
 */
import { expect, test } from 'vitest'
import { isMicrophoneMuted, muteForThisCall, restoreMicrophone, setMicrophoneMuted, speakUp } from './ownSound'

test.each([
  ['is heard', false, [], { there: false, next: false }],
  ['stays muted as before', true, [], { there: true, next: true }],
  ['speaks on after trying their microphone, also if they were muted before', true, [false], { there: false, next: true }],
  ['stays silent after turning it off again, also in the next call', false, [false, true], { there: true, next: true }],
  ['is heard after turning it off and on, also in the next call', false, [false, true, false], { there: false, next: false }],
])('whoever begins a stage from within %s', (_what, wasMuted, presses, isMuted) => {
  setMicrophoneMuted(wasMuted)
  muteForThisCall()
  // In the third row the press false opens the microphone now, but false || true keeps the saved
  // value at true.
  presses.forEach(setMicrophoneMuted)
  speakUp()
  expect(isMicrophoneMuted.read()).toBe(isMuted.there)
  restoreMicrophone()
  expect(isMicrophoneMuted.read()).toBe(isMuted.next)
})
