/*
 * Checks that an open list of calls clears the count shown elsewhere but keeps its own.
 */
import { renderHook } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import type { CallLogEntry } from '@/core/records'
import { useMissedAtLook, useNewlyMissed } from './missedCalls'

beforeEach(() => localStorage.clear())

/**
 * The minute follows a fixed zero, so it must be a single digit to give a valid time.
 */
const missed = (minute: number): CallLogEntry => ({
  ...{ id: `call_${minute}`, type: 'missed', isVideo: false, timestamp: `2026-12-25T03:0${minute}:00Z` },
  ...{ peerId: 'ayu', peerName: 'Ayu', peerAvatar: null },
})

test('missed calls are counted until somebody looks at them, where they look a little longer', () => {
  const badge = renderHook(useNewlyMissed, { initialProps: [missed(2), missed(1)] })
  expect(badge.result.current).toBe(2)
  const list = renderHook(useMissedAtLook, { initialProps: [missed(2), missed(1)] })
  expect([badge.result.current, list.result.current]).toEqual([0, 2])
  list.unmount()
  // The list stored minute 2 as seen, so only minute 3 is later.
  badge.rerender([missed(3), missed(2), missed(1)])
  expect(badge.result.current).toBe(1)
})
