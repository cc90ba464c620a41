import { useLayoutEffect } from 'react'
import { useUserSettings } from '@/core/services/useUserSettings'
import { setSaturation } from './colorThemes'
import { useDeviceWish } from './useDeviceWish'

/** A stored number may be anything: an unreadable page could not be set right again. */
const within = (value: unknown, least: number, most: number, usual: number): number =>
  typeof value === 'number' && value >= least && value <= most ? value : usual

/**
 * Puts on the root how this person wants to see the page; `styles/wishes.css` obeys. What is as usual leaves no trace there.
 */
export function useDisplayWishes(): void {
  const wishes = useUserSettings('accessibility')
  const { showUserAvatars, showEmojiReactions } = useUserSettings('appearance')
  const wantsLessMotion = useDeviceWish('(prefers-reduced-motion: reduce)')
  const wantsMoreContrast = useDeviceWish('(prefers-contrast: more)')

  useLayoutEffect(() => {
    const root = document.documentElement
    const saturation = within(wishes.saturationLevel, 0, 100, 100) / 100
    const attributes = {
      density: wishes.uiDensity,
      messages: wishes.chatMessageDisplay,
      'role-colors': wishes.roleColorsDisplay,
      motion: (wishes.enableReducedMotion || (wishes.syncReducedMotionComputer && wantsLessMotion)) && 'less',
      contrast: (wishes.enableHighContrast || (wishes.syncContrastSettings && wantsMoreContrast)) && 'more',
      links: wishes.alwaysUnderlineLinks && 'underlined',
      switches: wishes.showOnOffIndicators && 'marked',
      faces: !(wishes.showUserAvatars && showUserAvatars) && 'none',
      reactions: !showEmojiReactions && 'none',
      saturation: saturation < 1 && (wishes.applySaturationCustomColors ? 'all' : 'own'),
    }
    for (const [name, wish] of Object.entries(attributes)) {
      if (wish && wish !== 'default' && wish !== 'names') root.setAttribute(`data-${name}`, wish)
      else root.removeAttribute(`data-${name}`)
    }

    const textSize = within(wishes.chatFontSize, 12, 24, 16)
    const space = within(wishes.spaceMessageGroups, 0, 24, 16)
    const zoom = within(wishes.zoomLevel, 50, 200, 100)
    const measures = {
      '--message-size': textSize !== 16 && `${(0.9375 * textSize) / 16}rem`,
      // Half of the usual space is the padding of the rows; the rest lies between them.
      '--message-gap': space !== 16 && `${Math.max(0, space - 8)}px`,
      '--message-pad': space < 8 && `${space / 2}px`,
      '--saturation': saturation < 1 && String(saturation),
      'font-size': zoom !== 100 && `${zoom}%`,
    }
    for (const [name, measure] of Object.entries(measures)) {
      if (measure) root.style.setProperty(name, measure)
      else root.style.removeProperty(name)
    }
    setSaturation(saturation)
  }, [wishes, showUserAvatars, showEmojiReactions, wantsLessMotion, wantsMoreContrast])
}
