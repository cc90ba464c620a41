/*
 * Checks which pairs of app and channel count as the same activity; an empty or undefined channel
 * is unknown and rules nothing out.
 */
import { expect, test } from 'vitest'
import { type Activity, isActivityOpenHere } from './isActivityOpenHere'

/**
 * The cast allows a fixture with just the two fields that the function reads.
 */
const invitation = (appId: string, channelId: string) => ({ appId, channelId }) as Activity

test.each([
  ['youtube', 'c1', 'watch-together', 'c1', true],
  ['watch-together', 'c1', 'youtube', undefined, true],
  ['chess', 'c1', 'chess', 'c2', false],
  ['chess', '', 'chess', 'c2', true],
  ['chess', 'c1', 'whiteboard', 'c1', false],
  ['chess', 'c1', undefined, 'c1', false],
])('an invitation to %s in "%s", with %s open in "%s"', (appId, channelId, activeAppId, callChannelId, isOpen) =>
  expect(isActivityOpenHere(invitation(appId, channelId), activeAppId, callChannelId)).toBe(isOpen),
)
