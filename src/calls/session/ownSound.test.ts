import { expect, test } from 'vitest'
import { isMicrophoneMuted, muteForThisCall, restoreMicrophone, setMicrophoneMuted, speakUp } from './ownSound'

test.each([
  ['is heard', false, [], false],
  ['stays muted as before', true, [], true],
  ['speaks on after trying their microphone, also if they were muted before', true, [false], false],
  ['stays silent after turning it off again', false, [false, true], true],
])('whoever begins a stage from within %s', (_what, wasMuted, presses, isMuted) => {
  setMicrophoneMuted(wasMuted)
  muteForThisCall()
  presses.forEach(setMicrophoneMuted)
  speakUp()
  expect(isMicrophoneMuted.read()).toBe(isMuted)
  restoreMicrophone()
  expect(isMicrophoneMuted.read()).toBe(wasMuted)
})
