import { isHexColor } from '@/core/isHexColor'

const prefix = 'custom:'

export type ThemeColors = { primary: string; accent: string }

/** What the editor offers while somebody has chosen no colours of their own. */
const usual: ThemeColors = { primary: '#3b37af', accent: '#ad3e3a' }

export const customTheme = ({ primary, accent }: ThemeColors): string => `${prefix}${primary},${accent}`

export function themeColors(theme: string): ThemeColors {
  const [primary = '', accent = ''] = theme.startsWith(prefix) ? theme.slice(prefix.length).split(',') : []
  return { primary: isHexColor(primary) ? primary : usual.primary, accent: isHexColor(accent) ? accent : usual.accent }
}

/** Under a veil, and light enough for dark text, or dark enough for a light one. */
const asGround = (color: string) =>
  `color-mix(in srgb, var(--card) 66%, light-dark(oklch(from ${color} max(l, 0.86) c h), oklch(from ${color} min(l, 0.4) c h)))`

/** The two colours of a card. Nothing for a named theme: it leaves the card as it is. */
export function themeGround(theme: string): string | undefined {
  if (!theme.startsWith(prefix)) return undefined
  const { primary, accent } = themeColors(theme)
  return `linear-gradient(${asGround(primary)}, ${asGround(accent)})`
}
