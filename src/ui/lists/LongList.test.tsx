/*
 * Replaces the browser's IntersectionObserver with one whose callback the test keeps in `tell`, so
 * that it decides itself when the list's end comes near.
 */
import { act, render, screen } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { LongList } from './LongList'

afterEach(() => vi.unstubAllGlobals())

test('the next rows come also when a busy page tells late that their place has come near', () => {
  let tell = (_sightings: { isIntersecting: boolean }[]) => {}
  class Observer {
    constructor(callback: typeof tell) {
      tell = callback
    }
    observe() {}
    disconnect() {}
  }
  vi.stubGlobal('IntersectionObserver', Observer)
  const items = Array.from({ length: 45 }, (_, place) => ({ id: String(place) }))
  render(<LongList items={items}>{({ id }) => <li>{id}</li>}</LongList>)
  expect(screen.getAllByRole('listitem')).toHaveLength(40)
  // The first sighting is negative, so looking at that one alone would add nothing. The limit
  // rises from 40 to 50, and the 45 items end it.
  act(() => tell([{ isIntersecting: false }, { isIntersecting: true }]))
  expect(screen.getAllByRole('listitem')).toHaveLength(45)
})
