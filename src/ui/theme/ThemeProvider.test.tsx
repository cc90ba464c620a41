/*
 * Mounts the provider and reads the result from the root element: its classes, inline colours and
 * data attributes. The provider paints the base theme, while presets are applied by direct calls
 * that write to the root without React. Both meet in the state of `colorThemes`, which keeps the
 * painted colours, the saturation and the drawn base from one test to the next. Only storage,
 * style and classes are reset, so each test has to mount anew before it looks at a colour.
 */
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { announce, listen } from '@/core/windowEvents'
import { applyColorTheme, chooseColorTheme, reapplyStoredColorTheme } from './colorThemes'
import { ThemeProvider } from './ThemeProvider'
import { useTheme } from './useTheme'

const root = document.documentElement
const color = (name: string) => root.style.getPropertyValue(name)
const mint = { '--background': '#07201b', '--input': '#f4f4f5', '--primary-100': '211 98% 92%' }

/**
 * The result object stays the same and its `current` is replaced at each render, so the tests read
 * `theme.current` afresh for every call.
 */
const start = () => renderHook(useTheme, { wrapper: ThemeProvider }).result

/** The device's own setting, which a person may change while the page is open. */
function stubDevice(isLight: boolean) {
  // Every media query gets this one object, whatever it asks. It has to be in place before the
  // provider mounts.
  const query = Object.assign(new EventTarget(), { matches: isLight })
  vi.stubGlobal('matchMedia', () => query)
  return (light: boolean) => {
    query.matches = light
    query.dispatchEvent(new Event('change'))
  }
}

beforeEach(() => {
  localStorage.clear()
  root.removeAttribute('style')
  // A class that isn't the theme's own has to survive each change of theme.
  root.className = 'mine'
})
afterEach(() => {
  cleanup()
  vi.unstubAllGlobals()
})

// An unknown name such as `sepia` starts as dark, just as an empty storage does. Midnight keeps
// the class `dark` and differs in the second one.
test.each([
  [null, 'mine dark theme-dark', '#000000'],
  ['midnight', 'mine dark theme-midnight', '#313338'],
  ['light', 'mine light theme-light', '#ffffff'],
  ['sepia', 'mine dark theme-dark', '#000000'],
])('a stored theme of %s starts as %s', (stored, classes, background) => {
  if (stored) localStorage.setItem('quorvane_theme', stored)
  start()
  expect([root.className, color('--background')]).toEqual([classes, background])
})

test('the device decides while the theme is `system`, also when its setting changes', () => {
  localStorage.setItem('quorvane_theme', 'system')
  const setDevice = stubDevice(true)
  const theme = start()
  expect(root.className).toContain('theme-light')
  act(() => setDevice(false))
  expect(root.className).toContain('theme-dark')
  // `system` has no successor in the round, so the toggle lands on dark, and the device's next
  // change no longer matters.
  act(() => theme.current.toggleTheme())
  act(() => setDevice(true))
  expect([theme.current.theme, root.className]).toEqual(['dark', 'mine dark theme-dark'])
})

test('the toggle goes round and is kept', () => {
  const theme = start()
  const passed = [1, 2, 3].map(() => {
    // Each step needs its own `act`: `toggleTheme` goes on from the theme of its render, so three
    // calls on one render would all give midnight.
    act(() => theme.current.toggleTheme())
    return localStorage.getItem('quorvane_theme')
  })
  expect(passed).toEqual(['midnight', 'light', 'dark'])
})

test('a stored preset lies over the base theme, which keeps the rest; the browser’s own bar follows', () => {
  const bar = Object.assign(document.createElement('meta'), { name: 'theme-color' })
  document.head.append(bar)
  localStorage.setItem('quorvane_theme', 'light')
  localStorage.setItem('quorvane_color_theme', 'mint_breeze')
  start()
  expect(root.className).toContain('theme-light')
  for (const [name, value] of Object.entries(mint)) expect(color(name)).toBe(value)
  expect(bar.content).toBe(color('--sidebar-background'))
  applyColorTheme('crown_gold')
  expect(bar.content).toBe(color('--sidebar-background'))
  // The reset before each test doesn't touch the head, so the bar would stay for the next ones.
  bar.remove()
})

test('the default preset darkens a light page once, and never at a change of theme', () => {
  const theme = start()
  act(() => theme.current.setTheme('light'))
  act(() => applyColorTheme('default_dark'))
  expect(color('--background')).toBe('#000000')
  // The detour is needed: the theme is light already, and setting it again would run no effect and
  // repaint nothing.
  act(() => theme.current.setTheme('midnight'))
  act(() => theme.current.setTheme('light'))
  expect(color('--background')).toBe('#ffffff')
})

test('who leaves a preset for the theme that lay under it gets its colours back', () => {
  localStorage.setItem('quorvane_theme', 'light')
  const theme = start()
  chooseColorTheme('mint_breeze')
  act(() => {
    chooseColorTheme('default_dark')
    // No effect runs here, as the theme was light all along. The white comes from
    // `chooseColorTheme`, which paints the drawn base over the default preset.
    theme.current.setTheme('light')
  })
  expect([color('--background'), localStorage.getItem('quorvane_color_theme')]).toEqual(['#ffffff', 'default_dark'])
})

test('a preview is announced but never stored, and ends', () => {
  const heard: unknown[] = []
  // Listening starts before the mount, yet the mount isn't among what is heard: with nothing
  // stored the default preset is skipped, and only a preset is announced.
  const stop = listen('quorvane_color_theme_applied', (detail) => heard.push(detail))
  start()
  applyColorTheme('sakura_bloom')
  applyColorTheme('crown_gold', true)
  expect([color('--primary-foreground'), localStorage.getItem('quorvane_color_theme')]).toEqual(['0 0% 0%', 'sakura_bloom'])
  reapplyStoredColorTheme()
  expect(root.dataset.colorTheme).toBe('sakura_bloom')
  // An unknown id falls back to the first preset, so `default_dark` is what gets announced and
  // stored.
  applyColorTheme('unheard_of')
  stop()
  expect(heard).toEqual([
    { themeId: 'sakura_bloom', isPreview: false },
    { themeId: 'crown_gold', isPreview: true },
    { themeId: 'sakura_bloom', isPreview: false },
    { themeId: 'default_dark', isPreview: false },
  ])
})

test.each(['light', 'midnight', 'dark'])('after a preview over the %s theme everything is as it was', (base) => {
  localStorage.setItem('quorvane_theme', base)
  start()
  // Mounting with nothing stored doesn't write `data-color-theme`, but ending a preview does.
  // Going through it once beforehand keeps that from showing up as a difference.
  reapplyStoredColorTheme()
  const before = [root.getAttribute('style'), { ...root.dataset }]
  applyColorTheme('crown_gold', true)
  applyColorTheme('default_dark', true)
  reapplyStoredColorTheme()
  expect([root.getAttribute('style'), { ...root.dataset }]).toEqual(before)
})

test('what somebody wants to see differently stands on the root, and leaves no trace when it is as usual', () => {
  const wish = (accessibility: object) =>
    act(() => {
      localStorage.setItem('quorvane_user_settings', JSON.stringify({ accessibility }))
      announce('quorvane_settings_changed')
    })
  start()
  const usual = [root.getAttribute('style'), { ...root.dataset }]
  wish({ saturationLevel: 50, zoomLevel: 150, enableHighContrast: true, chatMessageDisplay: 'compact' })
  // A level of 50 becomes the factor 0.5, which a hex colour carries as `c * 0.5` in a formula
  // around it.
  expect([color('--primary'), color('--background')]).toEqual(['211 49% 48%', 'oklch(from #000000 l calc(c * 0.5) h)'])
  expect([root.style.fontSize, root.dataset.contrast, root.dataset.messages]).toEqual(['150%', 'more', 'compact'])
  // Neither value is usable, and the other two wishes are now absent. Comparing the whole style
  // attribute also catches a font size left behind.
  wish({ zoomLevel: 100_000, saturationLevel: 'none' })
  expect([root.getAttribute('style'), { ...root.dataset }]).toEqual(usual)
})

test('a browser that forbids storage still shows and changes the theme', () => {
  vi.spyOn(Storage.prototype, 'getItem').mockImplementation(() => {
    throw new Error('forbidden')
  })
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('forbidden')
  })
  const theme = start()
  // The theme is shown before it is written, and a failed write must not reach the caller.
  act(() => theme.current.setTheme('light'))
  expect(color('--background')).toBe('#ffffff')
})
