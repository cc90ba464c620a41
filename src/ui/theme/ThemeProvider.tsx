/*
 * Keeps the name of the chosen theme, hands it to the page through a context and has its colours
 * painted on the root. The name is read from storage once, at the mount; later changes go through
 * `setTheme`, which shows and stores them. `Paint` turns the name and the device's wish into one
 * of three base themes and applies it in a layout effect, before the browser draws.
 */
import { type ReactNode, useLayoutEffect, useState } from 'react'
import { readItem, writeItem } from '@/core/storage'
import type { BaseTheme } from './baseThemePalettes'
import { applyBaseTheme } from './colorThemes'
import { useDeviceWish } from './useDeviceWish'
import { useDisplayWishes } from './useDisplayWishes'
import { ThemeContext } from './useTheme'

const known = new Set(['dark', 'midnight', 'light', 'system'])
/**
 * Light and `system` are left out, so the toggle falls back to dark from either.
 */
const next = new Map([
  ['dark', 'midnight'],
  ['midnight', 'light'],
])

function readTheme(): string {
  const stored = readItem('quorvane_theme')
  return known.has(stored) ? stored : 'dark'
}

function drawnTheme(theme: string, device: BaseTheme): BaseTheme {
  if (theme === 'system') return device
  return theme === 'midnight' || theme === 'light' ? theme : 'dark'
}

/**
 * Stands before the page, so that its effects run first: nobody sees another theme flash, and what the page measures then needn't
 * be laid out again.
 */
function Paint({ theme }: { theme: string }) {
  const device = useDeviceWish('(prefers-color-scheme: light)') ? 'light' : 'dark'
  useDisplayWishes()
  useLayoutEffect(() => applyBaseTheme(drawnTheme(theme, device)), [theme, device])
  return null
}

export function ThemeProvider({ children }: { children: ReactNode }) {
  const [theme, showTheme] = useState(readTheme)
  const setTheme = (name: string) => {
    showTheme(name)
    writeItem('quorvane_theme', name)
  }
  const toggleTheme = () => setTheme(next.get(theme) ?? 'dark')

  return (
    <ThemeContext value={{ theme, setTheme, toggleTheme }}>
      <Paint theme={theme} />
      {children}
    </ThemeContext>
  )
}
