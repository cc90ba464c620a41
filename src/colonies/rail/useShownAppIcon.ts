/*
 * Gives the id of the app icon to show, first from storage and then from window events. The stored
 * choice is read once on mount; after that a change or a preview event replaces it in state,
 * without writing anything back.
 */
import { useEffect, useState } from 'react'
import { retiredAppIcon } from '@/core/appIconChoice'
import { isRecord } from '@/core/shapes'
import { readItem } from '@/core/storage'
import { listen } from '@/core/windowEvents'

function chosenIcon(): string {
  const appearance: unknown = readItem('quorvane_user_settings')?.appearance
  const inSettings = isRecord(appearance) && typeof appearance.selectedAppIcon === 'string' ? appearance.selectedAppIcon : ''
  // The separate key goes before the settings. Empty and retired icons are passed over, so a
  // retired one there still lets the settings decide.
  return [readItem('quorvane_app_icon'), inSettings].find((icon) => icon && icon !== retiredAppIcon) ?? 'default'
}

/** The product's icon as this person has chosen it, or is just trying it. */
export function useShownAppIcon(): string {
  const [icon, setIcon] = useState(chosenIcon)
  useEffect(() => {
    const show = (detail?: { icon?: string }) => detail?.icon && setIcon(detail.icon)
    const stops = [listen('quorvane_app_icon_changed', show), listen('quorvane_app_icon_preview', show)]
    return () => stops.forEach((stop) => void stop())
  }, [])
  return icon
}
