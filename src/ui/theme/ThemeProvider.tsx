import { type ReactNode, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { readItem, writeItem } from '@/core/storage'
import type { BaseTheme } from './baseThemePalettes'
import { applyBaseTheme } from './colorThemes'
import { ThemeContext } from './useTheme'

const known = new Set(['dark', 'midnight', 'light', 'system'])
const next = new Map([
  ['dark', 'midnight'],
  ['midnight', 'light'],
])

function readTheme(): string {
  const stored = readItem('quorvane_theme')
  return known.has(stored) ? stored : 'dark'
}

const deviceLight = () => window.matchMedia?.('(prefers-color-scheme: light)')
const readDevice = (): BaseTheme => (deviceLight()?.matches ? 'light' : 'dark')
function watchDevice(onChange: () => void) {
  const query = deviceLight()
  query?.addEventListener('change', onChange)
  return () => query?.removeEventListener('change', onChange)
}

function drawnTheme(theme: string, device: BaseTheme): BaseTheme {
  if (theme === 'system') return device
  return theme === 'midnight' || theme === 'light' ? theme : 'dark'
}

export function ThemeProvider({ children }: { children: ReactNode }) {
  const [theme, showTheme] = useState(readTheme)
  const device = useSyncExternalStore(watchDevice, readDevice)

  // Before the first paint, so that nobody sees another theme flash.
  useLayoutEffect(() => applyBaseTheme(drawnTheme(theme, device)), [theme, device])

  const setTheme = (name: string) => {
    showTheme(name)
    writeItem('quorvane_theme', name)
  }
  const toggleTheme = () => setTheme(next.get(theme) ?? 'dark')

  return <ThemeContext value={{ theme, setTheme, toggleTheme }}>{children}</ThemeContext>
}
