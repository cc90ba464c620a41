/*
 * Renders the hook afresh for one input after another and looks at whether it called for the
 * colonies. The base input is one for which the rail does turn, so a case that changes a single
 * part shows that this part alone holds it back.
 */
import { cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Friend } from '@/core/records'
import { useFirstRailMode } from './useFirstRailMode'

type Input = Parameters<typeof useFirstRailMode>[0]

const newcomer: Omit<Input, 'showColoniesInRail'> = {
  isAwaitingLists: false,
  arrival: 'here',
  contacts: [],
  dmChannels: [],
  colonies: [
    { id: 'quorvane', name: 'Quorvane' },
    { id: 'hub_1', name: 'Pendaki' },
  ],
}

// A rail mode left in the storage would hold the hook back in a later test.
beforeEach(() => localStorage.clear())
afterEach(cleanup)

const turns = (part: Partial<Input>) => {
  const showColoniesInRail = vi.fn()
  renderHook(() => useFirstRailMode({ ...newcomer, showColoniesInRail, ...part }))
  return showColoniesInRail.mock.calls.length > 0
}

test('the rail turns to the colonies for somebody who knows nobody, once that is certain', () => {
  expect(turns({})).toBe(true)
  expect(turns({ isAwaitingLists: true })).toBe(false)
  expect(turns({ arrival: 'failed' })).toBe(false)
  expect(turns({ contacts: [{ id: 'budi' } as Friend] })).toBe(false)
  expect(turns({ dmChannels: [{ id: 'gdm-1', name: 'Tim' }] })).toBe(false)
  // What is left is the home colony, which does not count as one the person has come into.
  expect(turns({ colonies: newcomer.colonies.slice(0, 1) })).toBe(false)
  localStorage.setItem('quorvane_rail_mode', 'friends')
  expect(turns({})).toBe(false)
})
