/*
 * Checks that a text already on the screen changes when the language or the form of the time does,
 * without being mounted again. A small clock, rendered inside the real provider, shows one fixed
 * moment, so that month name and time of day each reveal which setting was used. Both tests clear
 * the storage first, since the provider takes its first language from there.
 */
import { act, cleanup, render, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import { setTimeFormat } from '@/core/timeFormat'
import { showDate } from './dates'
import { I18nProvider } from './I18nProvider'
import { useTranslation } from './useTranslation'

// Testing Library cleans up by itself only where `afterEach` is global; here it is imported. A
// clock left from one test would otherwise still be on the page in the next.
afterEach(cleanup)

/**
 * The moment has no time zone, so it is read as local time and shows 13:33 on whatever machine the
 * test runs.
 */
function Clock() {
  const { t } = useTranslation()
  return <time>{showDate('2026-03-05T13:33:00', 'D MMMM, HH:mm', t)}</time>
}

test('a language chosen in another tab is read here at once', async () => {
  localStorage.clear()
  render(<Clock />, { wrapper: I18nProvider })
  localStorage.setItem('quorvane_locale', 'en')
  // A browser sends `storage` only to the other tabs, never to the one that wrote, so the test
  // sends the event itself. `void` keeps its boolean result from `act`.
  act(() => void window.dispatchEvent(new StorageEvent('storage', { key: 'quorvane_locale' })))
  // Has to wait: the provider shows the new language only after its texts have been awaited.
  expect(await screen.findByText('5 March, 1:33 PM')).toBeTruthy()
  await waitFor(() => expect(document.documentElement.lang).toBe('en'))
})

test('times of day that stand on the screen follow the chosen form at once', () => {
  // The test before leaves `en` in the storage; without clearing it, this clock would start in
  // English.
  localStorage.clear()
  render(<Clock />, { wrapper: I18nProvider })
  expect(screen.getByText('5 Maret, 13:33')).toBeTruthy()
  // The form is set outside of React's own events, so `act` makes sure the clock has rendered
  // again before the next line looks.
  act(() => setTimeFormat('12h'))
  expect(screen.getByText('5 Maret, 1:33 PM')).toBeTruthy()
})
