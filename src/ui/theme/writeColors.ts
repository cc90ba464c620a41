export type Colors = Record<'--background' | '--accent' | '--primary-foreground', string> & Record<string, string>

const channelsOf = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16))

function groundOf(background: string): 'dark' | 'grey' | 'light' {
  const brightest = Math.max(...channelsOf(background))
  if (brightest > 150) return 'light'
  return brightest > 45 ? 'grey' : 'dark'
}

/**
 * The colour roles of the style sheet follow the variables by themselves, except for what no style can work out: how light
 * the ground is, whether black text stands on the primary colour, and whether the accent is more than a shade of the ground.
 */
export function describeColors(colors: Colors) {
  const ground = groundOf(colors['--background'])
  const isVivid = ground !== 'light' && Math.max(...channelsOf(colors['--accent'])) > 80
  return { ground, ink: colors['--primary-foreground'].endsWith(' 0%') ? 'dark' : 'light', accent: isVivid ? 'vivid' : 'calm' }
}

/** Paler by that share; the accents are written as bare HSL triples. */
function fade(color: string, saturation: number): string {
  if (saturation === 1) return color
  if (/^[\d.]+ /.test(color)) return color.replace(/[\d.]+(?=%)/, (share) => String(Number(share) * saturation))
  return `oklch(from ${color} l calc(c * ${saturation}) h)`
}

export function writeColors(element: HTMLElement, colors: Colors, saturation = 1): void {
  for (const [name, value] of Object.entries(colors)) element.style.setProperty(name, fade(value, saturation))
  Object.assign(element.dataset, describeColors(colors))
}
