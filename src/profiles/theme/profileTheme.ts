const prefix = 'custom:'

export type ThemeColors = { primary: string; accent: string }

/** What the editor offers while somebody has chosen no colours of their own. */
const usual: ThemeColors = { primary: '#3b37af', accent: '#ad3e3a' }

export const customTheme = ({ primary, accent }: ThemeColors): string => `${prefix}${primary},${accent}`

export function themeColors(theme: string): ThemeColors {
  const [primary, accent] = theme.startsWith(prefix) ? theme.slice(prefix.length).split(',') : []
  return { primary: primary || usual.primary, accent: accent || usual.accent }
}

/** Nothing for a named theme: it leaves the card as it is. */
export function themeGradient(theme: string): string | undefined {
  if (theme.startsWith(prefix)) return `linear-gradient(to bottom, ${theme.slice(prefix.length)})`
  return theme.startsWith('linear-gradient') ? theme : undefined
}
