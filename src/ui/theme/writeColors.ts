type Colors = Record<'--background' | '--primary-foreground', string> & Record<string, string>
type Ground = 'dark' | 'grey' | 'light'

function groundOf(background: string): Ground {
  const channels = [1, 3, 5].map((at) => Number.parseInt(background.slice(at, at + 2), 16))
  const brightness = channels.reduce((sum, channel) => sum + channel, 0) / 3
  if (brightness > 150) return 'light'
  return brightness > 40 ? 'grey' : 'dark'
}

/**
 * The colour roles of the style sheet follow the variables by themselves, except for what no style can work out: how light
 * the ground is and whether black text stands on the primary colour.
 */
export const describeColors = (colors: Colors): { ground: Ground; ink: 'dark' | 'light' } => ({
  ground: groundOf(colors['--background']),
  ink: colors['--primary-foreground'].endsWith(' 0%') ? 'dark' : 'light',
})

export function writeColors(element: HTMLElement, colors: Colors): void {
  for (const [name, value] of Object.entries(colors)) element.style.setProperty(name, value)
  Object.assign(element.dataset, describeColors(colors))
}
