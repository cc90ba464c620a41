import type { CSSProperties } from 'react'
import { isHexColor } from '@/core/isHexColor'
import { entryOf, isRecord } from '@/core/shapes'
import { LIMITED_NAME_STYLE_FONT, NAME_STYLE_FONTS } from './nameStyles'

export type DisplayNameStyle = { fontId: string; effectId: string; color: string }

const plain: DisplayNameStyle = { fontId: 'sans', effectId: 'solid', color: '#ffffff' }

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
    const field = (name: keyof DisplayNameStyle) => (typeof known[name] === 'string' && known[name]) || plain[name]
    return { fontId: field('fontId'), effectId: field('effectId'), color: field('color') }
  } catch {
    return plain
  }
}

/** A profile stores a preset's word, or what `serializeDisplayNameStyle` has written. */
export const parseDisplayNameStyle = (text = ''): DisplayNameStyle => (text.startsWith('{') ? readJson(text) : (presets.get(text) ?? plain))

export const serializeDisplayNameStyle = (style: DisplayNameStyle): string => JSON.stringify(style)

/** As light or dark as the ground asks for. White says nothing: there the text's own colour stays. */
const inkOf = (color: string): string | undefined =>
  isHexColor(color) && !/^#f+$/i.test(color) ? `oklch(from ${color} clamp(var(--ink-least), l, var(--ink-most)) c h)` : undefined

/** The same ink further round the circle of colours. Green is the brightest there, and has to be read on a tinted card, too. */
const turned = (ink: string, degrees: number) =>
  `oklch(from ${ink} min(max(l, 0.45), var(--ink-most) - 0.05) max(c, 0.14) calc(h + ${degrees}))`

type Effect = (ink: string, name: string) => CSSProperties

/** Ends where its line does: Firefox would paint the letters beyond, too. */
const cut: CSSProperties = {
  display: 'inline-block',
  maxWidth: '100%',
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  verticalAlign: 'top',
  lineHeight: 'inherit',
}

/** Colours that shine through the letters. They would leave nothing of an emoji but its outline. */
const blend = (name: string, ...colors: string[]): CSSProperties =>
  /[\p{Emoji_Presentation}\p{Extended_Pictographic}]/u.test(name)
    ? {}
    : {
        ...cut,
        backgroundImage: `linear-gradient(100deg, ${colors.join(', ')})`,
        backgroundClip: 'text',
        WebkitTextFillColor: 'transparent',
        textShadow: 'none', // it would lie over the letters
      }
const gradient: Effect = (ink, name) => blend(name, `${ink} 15%`, `color-mix(in oklab, ${ink} 25%, var(--foreground))`)
const prism: Effect = (ink, name) => blend(name, ink, turned(ink, 70), turned(ink, 150), turned(ink, 230))

const pale = (ink: string, share: number) => `color-mix(in srgb, ${ink} ${share}%, transparent)`
const glow = (ink: string, share: number) => `oklch(from ${ink} 0.78 c h / ${share}%)`

/** On a card there is room around the letters. */
const effects: Record<string, Effect> = {
  gradient,
  neon: (ink) => ({ textShadow: `0 0 0.3em ${glow(ink, 70)}, 0 0 0.8em ${glow(ink, 60)}, 0 0 1.6em ${glow(ink, 40)}` }),
  toon: (ink) => ({ textShadow: `0 1px 0 ${pale(ink, 60)}, 0 2px 0 ${pale(ink, 45)}, 0 3px 0 ${pale(ink, 30)}` }),
  pop: (ink) => ({ textShadow: `0.1em 0.1em 0 ${pale(ink, 45)}, 0.2em 0.2em 0 ${pale(ink, 20)}` }),
  gummy: () => ({ textShadow: '0 1px 0 rgb(255 255 255 / 0.5), 0 -1px 0 rgb(0 0 0 / 0.3), 0 3px 5px rgb(0 0 0 / 0.35)' }),
  prism,
}

/** In a line of text whatever reaches further than this is cut off. */
const lineEffects: Record<string, Effect> = {
  gradient,
  neon: (ink) => ({ textShadow: `0 0 0.25em ${glow(ink, 60)}` }),
  pop: (ink) => ({ textShadow: `0.07em 0.07em 0 ${pale(ink, 45)}` }),
  prism,
}

const fonts = [LIMITED_NAME_STYLE_FONT, ...NAME_STYLE_FONTS]

/** How a name is drawn on its owner's card, or, more calmly, in a line of text, which gets no higher by it. */
export function displayNameTextStyle({ fontId, effectId, color }: DisplayNameStyle, name: string, isInLine = false): CSSProperties {
  const font = fonts.find(({ id }) => id === fontId) ?? NAME_STYLE_FONTS[0]
  const ink = inkOf(color)
  return {
    fontFamily: font?.fontFamily,
    color: ink,
    lineHeight: 0,
    ...entryOf(isInLine ? lineEffects : effects, effectId)?.(ink ?? 'currentcolor', name),
  }
}

/** Nothing for whoever has chosen nothing. */
export function styleInLine(text: string, name: string): CSSProperties | undefined {
  const style = parseDisplayNameStyle(text)
  const isPlain = style.fontId === plain.fontId && style.effectId === plain.effectId && style.color === plain.color
  return isPlain ? undefined : displayNameTextStyle(style, name, true)
}
