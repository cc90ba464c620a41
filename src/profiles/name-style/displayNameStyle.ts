/*
 * Reads a stored name style and turns it into CSS for the name. Stored text is either a preset
 * word or JSON, and both end up as the same three strings: font id, effect id and color. Text that
 * is neither gives the plain style. Ids are not checked while reading; an unknown one gets its
 * fallback only when the CSS is made.
 */
import type { CSSProperties } from 'react'
import { entryOf, isRecord } from '@/core/shapes'
import { LIMITED_NAME_STYLE_FONT, NAME_STYLE_FONTS } from './nameStyles'

export type DisplayNameStyle = { fontId: string; effectId: string; color: string }

/**
 * Handed out as this very object, like the presets below, so callers must not change what they
 * receive.
 */
const plain: DisplayNameStyle = { fontId: 'sans', effectId: 'solid', color: '#ffffff' }

/**
 * Lookup is by exact word: 'cyber' is found, 'Cyber' is not and ends up plain.
 */
const presets = new Map<string, DisplayNameStyle>([
  ['cyber', { fontId: 'cyber', effectId: 'neon', color: '#06b6d4' }],
  ['retro', { fontId: 'serif', effectId: 'solid', color: '#f59e0b' }],
  ['gradient', { fontId: 'sans', effectId: 'gradient', color: '#14b8a6' }],
  ['mono', { fontId: 'mono', effectId: 'solid', color: '#10b981' }],
])

function readJson(text: string): DisplayNameStyle {
  try {
    const style: unknown = JSON.parse(text)
    const known = isRecord(style) ? style : {}
    // Each field is judged alone, and || sends an empty string to the default as well. So
    // {"fontId":"mono","color":"","effectId":7} gives mono, #ffffff and solid.
    const field = (name: keyof DisplayNameStyle) => (typeof known[name] === 'string' && known[name]) || plain[name]
    return { fontId: field('fontId'), effectId: field('effectId'), color: field('color') }
  } catch {
    // JSON.parse throws on broken text such as '{kaputt'.
    return plain
  }
}

/** A profile stores a preset's word, or what `serializeDisplayNameStyle` has written. */
export const parseDisplayNameStyle = (text = ''): DisplayNameStyle => (text.startsWith('{') ? readJson(text) : (presets.get(text) ?? plain))

/**
 * The result starts with '{', which is how the parser tells it from a preset word.
 */
export const serializeDisplayNameStyle = (style: DisplayNameStyle): string => JSON.stringify(style)

/**
 * Only neon uses the name's own color; the others are fixed.
 */
const shadows: Record<string, (color: string) => string> = {
  neon: (color) => `0 0 6px ${color}, 0 0 14px ${color}, 0 0 24px rgba(255,255,255,0.6)`,
  toon: () => '-1px -1px 0 #000, 1px -1px 0 #000, -1px 1px 0 #000, 1px 1px 0 #000, 0 3px 0 #000',
  pop: () => '2px 2px 0px #000, 4px 4px 0px rgba(0,0,0,0.4)',
  gummy: () => '0 1px 0 rgba(255,255,255,0.7), 0 -1px 0 rgba(0,0,0,0.5), 0 3px 6px rgba(0,0,0,0.6)',
  prism: () => '-2px 0 #00ffff, 2px 0 #ff00ff, 0 0 8px rgba(255,255,255,0.7)',
}

/**
 * The limited font can be found by its id, but the fallback below is taken from NAME_STYLE_FONTS,
 * so an unknown id never yields it.
 */
const fonts = [LIMITED_NAME_STYLE_FONT, ...NAME_STYLE_FONTS]

export function displayNameTextStyle({ fontId, effectId, color }: DisplayNameStyle): CSSProperties {
  const fontFamily = (fonts.find(({ id }) => id === fontId) ?? NAME_STYLE_FONTS[0])?.fontFamily
  // The gradient shows through transparent letters, so a shadow has to be off or it would be seen
  // through them too.
  if (effectId === 'gradient') {
    const backgroundImage = `linear-gradient(135deg, ${color}, #ffffff)`
    return {
      fontFamily,
      color,
      textShadow: 'none',
      backgroundImage,
      backgroundClip: 'text',
      WebkitBackgroundClip: 'text',
      WebkitTextFillColor: 'transparent',
    }
  }
  // Effects without an entry, 'solid' among them, get this soft dark shadow.
  const textShadow = entryOf(shadows, effectId)?.(color) ?? '0 1px 2px rgba(0,0,0,0.5)'
  return { fontFamily, color, textShadow }
}
