/*
 * Goes through the rules for when a message makes a sound, one exception at a time.
 */
import { expect, test } from 'vitest'
import { isMessageHeard } from './isMessageHeard'

/**
 * With these two as they stand a message is heard, so what a row changes is what decides its
 * result.
 */
const sounds = { disableAllSounds: false, soundNewMessage: true, soundCurrentChannel: false }
const arrival = { isOwn: false, isRead: false, isCall: false, isMuted: false }

// A row holds its title, what differs in the arrival, what differs in the settings, and whether a
// sound is expected.
test.each([
  ['a message elsewhere', {}, {}, true],
  ['while new messages are silent', {}, { soundNewMessage: false }, false],
  ['in the channel that is being read', { isRead: true }, {}, false],
  ['there, when that was wanted', { isRead: true }, { soundCurrentChannel: true, soundNewMessage: false }, true],
  ['while all sounds are off', {}, { disableAllSounds: true }, false],
  ['in a muted channel', { isMuted: true }, {}, false],
  ['where only mentions are wanted', { level: 'mentions' }, {}, false],
  ['a mention there', { level: 'mentions', isCall: true }, {}, true],
  ['where nothing is wanted', { level: 'nothing', isCall: true }, {}, false],
  ['one’s own', { isOwn: true }, {}, false],
] as const)('%s', (_, arrived, chosen, isHeard) =>
  expect(isMessageHeard({ ...arrival, ...arrived }, { ...sounds, ...chosen })).toBe(isHeard),
)
