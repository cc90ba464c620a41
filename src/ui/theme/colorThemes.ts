import { readItem, writeItem } from '@/core/storage'
import { announce } from '@/core/windowEvents'
import { type BaseTheme, baseThemePalettes } from './baseThemePalettes'
import { type ColorThemePreset, colorThemePresets } from './colorThemePresets'
import { type Colors, writeColors } from './writeColors'

const baseClasses: Record<BaseTheme, string[]> = {
  dark: ['dark', 'theme-dark'],
  midnight: ['dark', 'theme-midnight'],
  light: ['light', 'theme-light'],
}

const defaultPreset = colorThemePresets[0]

export const getColorThemePreset = (id: string): ColorThemePreset => colorThemePresets.find((preset) => preset.id === id) ?? defaultPreset

export const getStoredColorTheme = (): string => getColorThemePreset(readItem('quorvane_color_theme')).id

let saturation = 1
let painted: Colors = baseThemePalettes.dark

function paint(colors: Colors): void {
  painted = { ...painted, ...colors }
  const root = document.documentElement
  writeColors(root, colors, saturation)
  // A phone paints its own bar in the page's colour.
  document.querySelector('meta[name="theme-color"]')?.setAttribute('content', root.style.getPropertyValue('--sidebar-background'))
}

/** From 0 for greys to 1. */
export function setSaturation(next: number): void {
  if (next === saturation) return
  saturation = next
  paint(painted)
}

/** One element keeps the theme's colours as they are, however pale the page is. */
export const writeFullColors = (element: HTMLElement): void => writeColors(element, painted)

/** Lays a preset over the base theme. A preview is not stored: `reapplyStoredColorTheme` ends it. */
export function applyColorTheme(themeId: string, isPreview = false): void {
  if (typeof document === 'undefined') return
  const { id, cssVars } = getColorThemePreset(themeId)
  paint(cssVars)
  document.documentElement.dataset.colorTheme = id
  if (!isPreview) writeItem('quorvane_color_theme', id)
  announce('quorvane_color_theme_applied', { themeId: id, isPreview })
}

let drawnBase: BaseTheme = 'dark'

/** As `applyColorTheme`, but the default preset gives the base theme back its own colours. */
export function chooseColorTheme(themeId: string): void {
  applyColorTheme(themeId)
  if (getStoredColorTheme() === defaultPreset.id) paint(baseThemePalettes[drawnBase])
}

/** Gives back what was there before a preview. */
export const reapplyStoredColorTheme = (): void => chooseColorTheme(getStoredColorTheme())

export function applyBaseTheme(theme: BaseTheme): void {
  drawnBase = theme
  const root = document.documentElement
  root.classList.remove(...Object.values(baseClasses).flat())
  root.classList.add(...baseClasses[theme])
  paint(baseThemePalettes[theme])
  const stored = getStoredColorTheme()
  // The default preset holds the dark colours: laid over the light theme it would undo it.
  if (stored !== defaultPreset.id) applyColorTheme(stored)
}
