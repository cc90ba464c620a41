/*
 * Joins the theme, the stored color preset and the app icon into one set of current values and
 * choosers for the appearance settings. A base theme counts as chosen only while the preset is
 * 'default_dark', so the base and preset values are both worked out from that one check. The
 * choosers first change what this device shows and then hand the same choice to `change`.
 */
import { useSyncExternalStore } from 'react'
import { currentAppIcon } from '@/core/appIconChoice'
import { writeItem } from '@/core/storage'
import { announce, listen } from '@/core/windowEvents'
import type { SettingsOf } from '@/ui/settings-shell/useSettingsGroup'
import { chooseColorTheme, getStoredColorTheme } from '@/ui/theme/colorThemes'
import { useTheme } from '@/ui/theme/useTheme'
import { baseThemes, tileOf } from './baseThemes'

const noPreset = 'default_dark'

/**
 * Kept outside the hook so that its identity is stable; a new function on each render would make
 * useSyncExternalStore subscribe again.
 */
const watchColorTheme = (onChange: () => void) => listen('quorvane_color_theme_applied', onChange)

export function showAppIcon(icon: string): void {
  writeItem('quorvane_app_icon', icon)
  announce('quorvane_app_icon_changed', { icon })
}

/** What this device shows, and how to choose something else, here and on the other devices. */
export function useAppearance({ values, change }: SettingsOf<'appearance'>) {
  const { theme, setTheme } = useTheme()
  const preset = useSyncExternalStore(watchColorTheme, getStoredColorTheme)
  // On base with theme 'light', colorTheme is '' and no preset is marked; with 'dark' it is
  // 'default_dark'.
  const isOnBase = preset === noPreset

  const chooseBase = (id: string) => {
    const chosen = baseThemes.find((tile) => tile.id === id)?.theme ?? 'dark'
    chooseColorTheme(noPreset) // it would hide the theme
    setTheme(chosen)
    change({ selectedDefaultTheme: id, theme: chosen, selectedColorTheme: noPreset, sameAsDeviceTheme: chosen === 'system' })
  }

  return {
    baseTheme: isOnBase ? tileOf(theme, values.selectedDefaultTheme) : '',
    chooseBase,
    followsDevice: isOnBase && theme === 'system',
    followDevice(isOn: boolean) {
      const isLight = document.documentElement.classList.contains('light')
      // Switching off keeps the brightness now on screen: a light page becomes 'light', another
      // becomes 'navy'.
      chooseBase(isOn ? 'system' : isLight ? 'light' : 'navy')
    },

    colorTheme: isOnBase && theme !== 'dark' ? '' : preset,
    chooseColorTheme(id: string) {
      if (id === noPreset) return chooseBase('navy')
      chooseColorTheme(id)
      change({ selectedColorTheme: id })
    },

    appIcon: currentAppIcon(values.selectedAppIcon),
    chooseAppIcon(icon: string) {
      showAppIcon(icon)
      change({ selectedAppIcon: icon })
    },
  }
}
