/*
 * Compares the appearance settings with those seen before and applies the fields that differ to
 * this device. The effect keeps the previous settings in a ref, and the effect event does the
 * comparing, so a theme changed locally does not start a run by itself.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { currentAppIcon } from '@/core/appIconChoice'
import type { AllUserSettings } from '@/core/services/defaultUserSettings'
import { useUserSettings } from '@/core/services/useUserSettings'
import { readItem } from '@/core/storage'
import { chooseColorTheme, getStoredColorTheme } from '@/ui/theme/colorThemes'
import { useTheme } from '@/ui/theme/useTheme'
import { showAppIcon } from './useAppearance'

type Look = AllUserSettings['appearance']

/** What was chosen on another device shows here, too; what the service refuses to keep goes back. */
export function useFollowedLook(userId?: string): void {
  const { theme, setTheme } = useTheme()
  const look = useUserSettings('appearance')
  const last = useRef<{ userId?: string; look: Look }>({ look })

  const follow = useEffectEvent((before: Look) => {
    const hasChanged = (key: keyof Look) => look[key] !== before[key]
    if (look.syncThemeDevices) {
      const { selectedColorTheme: preset } = look
      // A choice made here comes back as a changed setting too; comparing with the stored preset
      // avoids applying it twice.
      if (hasChanged('selectedColorTheme') && preset !== getStoredColorTheme()) chooseColorTheme(preset)
      if (hasChanged('theme') && look.theme !== theme) setTheme(look.theme)
    }
    const icon = currentAppIcon(look.selectedAppIcon)
    // The icon follows even when syncThemeDevices is off.
    if (hasChanged('selectedAppIcon') && icon !== (readItem('quorvane_app_icon') || 'default')) showAppIcon(icon)
  })
  useEffect(() => {
    const before = last.current
    last.current = { userId, look }
    // The first run, or a run after the account changed, only records a starting point, so one
    // account's settings are not compared with another's.
    if (userId && before.userId === userId) follow(before.look)
  }, [userId, look])
}
