/*
 * Drives the call sounds with hand-written live values and fake timers, and compares the names of
 * the sounds that were asked for. The steps build on each other: the watcher remembers what it saw
 * last, so their order matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createLiveValue } from '@/core/liveValue'
import { playCallSoundPreview } from '@/core/playCallSoundPreview'
import { changeCallChoices } from '../devices/callChoices'
import type { CallSession } from '../session/createCallSession'
import type { Participant } from '../session/createParticipants'
import { watchCallSounds } from './watchCallSounds'

vi.mock('@/core/playCallSoundPreview', () => ({ playCallSoundPreview: vi.fn() }))

const heard = () => {
  // 1000 ms is well past the 300 ms the watcher waits to settle. The splice empties the record, so
  // the next look finds new sounds alone.
  vi.advanceTimersByTime(1000)
  return vi
    .mocked(playCallSoundPreview)
    .mock.calls.splice(0)
    .map(([sound]) => sound)
}
const person = (userId: string, socketId = userId, isScreenSharing = false) =>
  ({ userId, socketId, mediaState: { hasVideo: false, hasAudio: true, isScreenSharing } }) as Participant

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a call is heard coming and going, but not a lost connection that comes back', () => {
  const participants = createLiveValue<Participant[]>([])
  const isJoined = createLiveValue<boolean>(false)
  const media = createLiveValue({ microphone: null, camera: null, screen: null, problems: {} })
  const stop = watchCallSounds({ participants, isJoined, media } as unknown as CallSession)
  expect(heard()).toEqual([])

  participants.write([person('ayu')])
  isJoined.write(true)
  expect(heard()).toEqual(['voiceConnected'])
  participants.write([person('ayu'), person('bima'), person('sari')])
  expect(heard()).toEqual(['userJoin'])

  isJoined.write(false)
  participants.write([])
  expect(heard()).toEqual([])
  isJoined.write(true)
  // Ayu has a new socketId but the same userId, and people are compared by userId, so nobody seems
  // to have come.
  participants.write([person('ayu', 'new'), person('bima'), person('sari')])
  expect(heard()).toEqual([])

  // Sari is gone and the shared screens go from 0 to 1: two changes, two sounds.
  participants.write([person('ayu', 'new', true), person('bima')])
  expect(heard()).toEqual(['userLeave', 'streamStart'])
  changeCallChoices({ silentSounds: ['userLeave'] })
  participants.write([person('ayu', 'new', true)])
  expect(heard()).toEqual([])
  // Stopping plays its sound at once, without the timer.
  stop()
  expect(heard()).toEqual(['voiceDisconnected'])
})
