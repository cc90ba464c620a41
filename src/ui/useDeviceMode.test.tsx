/*
 * Checks the widths at which the device mode changes, the delay after resizing and the values used
 * without a window. Fake timers and a stubbed `innerWidth` stand in for a real window being
 * dragged.
 */
import { act, cleanup, renderHook } from '@testing-library/react'
import { renderToString } from 'react-dom/server'
import { afterEach, expect, test, vi } from 'vitest'
import { getDeviceMode, useDeviceMode } from './useDeviceMode'

afterEach(() => {
  cleanup()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test.each([
  [767, 'mobile'],
  [768, 'tablet'],
  [1023, 'tablet'],
  [1024, 'desktop'],
  [1600, 'desktop'],
])('a window of %i px is a %s', (width, mode) => expect(getDeviceMode(width)).toBe(mode))

function resize(width: number) {
  vi.stubGlobal('innerWidth', width)
  window.dispatchEvent(new Event('resize'))
}

test('a burst of resizes is one change, 50 ms after the last', () => {
  vi.useFakeTimers()
  vi.stubGlobal('innerWidth', 1440)
  const { result, unmount } = renderHook(useDeviceMode)
  // The second resize, at 40 ms, restarts the delay: nothing has changed at 89 ms, though the
  // first would have been due at 50, and the change comes at 90.
  act(() => {
    resize(900)
    vi.advanceTimersByTime(40)
    resize(400)
    vi.advanceTimersByTime(49)
  })
  expect(result.current).toMatchObject({ deviceMode: 'desktop', width: 1440 })
  act(() => vi.advanceTimersByTime(1))
  expect(result.current).toMatchObject({ deviceMode: 'mobile', isMobile: true, isDesktop: false, width: 400 })
  // Leaves a timer pending, which unmounting has to clear.
  resize(1440)
  unmount()
  expect(vi.getTimerCount()).toBe(0)
})

const Device = () => JSON.stringify(useDeviceMode())

test('without a window it is a desktop', () => {
  vi.stubGlobal('window', undefined)
  // React escapes quotes in rendered text, so they are restored before parsing.
  const device = JSON.parse(renderToString(<Device />).replaceAll('&quot;', '"'))
  expect(device).toEqual({ deviceMode: 'desktop', isMobile: false, isTablet: false, isDesktop: true, width: 1280, height: 800 })
})
