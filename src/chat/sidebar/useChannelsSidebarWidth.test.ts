/*
 * Checks which stored widths are accepted, and that dragging shows the width at once but stores it
 * on release.
 */
import { act, fireEvent, renderHook } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { useChannelsSidebarWidth } from './useChannelsSidebarWidth'

const key = 'quorvane_channels_sidebar_width'

beforeEach(() => localStorage.clear())

// Both limits are themselves allowed; one pixel beyond either gives the usual 240, not the nearest
// limit.
test.each([
  ['300', 300],
  ['300px', 300],
  ['180', 180],
  ['480', 480],
  ['179', 240],
  ['481', 240],
  ['wide', 240],
  [null, 240],
])('a stored width of %s gives %i pixels', (stored, width) => {
  if (stored) localStorage.setItem(key, stored)
  expect(renderHook(useChannelsSidebarWidth).result.current.sidebarWidth).toBe(width)
})

test('the edge follows the mouse from the rail on, within limits, and the last place is kept', () => {
  const { result } = renderHook(useChannelsSidebarWidth)
  const start = () => act(() => result.current.handleSidebarResizeStart({ preventDefault() {} } as React.PointerEvent))
  const widths = (...places: number[]) =>
    places.map((clientX) => {
      fireEvent(window, new MouseEvent('pointermove', { clientX }))
      return result.current.sidebarWidth
    })
  start()
  // No rail is on the page, so its fixed width of 56 is taken off: 376 gives 320, 76 gives 20 and
  // is raised to 180, 2000 is cut to 480, 356 gives 300.
  expect(widths(376, 76, 2000, 356)).toEqual([320, 180, 480, 300])
  expect(localStorage.getItem(key)).toBeNull()
  fireEvent.pointerUp(window)
  expect(localStorage.getItem(key)).toBe('300')
  // After the release the mouse no longer moves the edge.
  expect(widths(400)).toEqual([300])

  act(() => result.current.handleSidebarResizeReset())
  expect([result.current.sidebarWidth, localStorage.getItem(key)]).toEqual([240, '240'])
})
