/**
 * Converts colours between hex text and hue, saturation and value, and holds the ready-made
 * swatches. The way back is not exact, since hues are rounded to whole degrees and channels to
 * whole numbers. The swatches must be lower case, because the picker compares them with a
 * lower-cased colour.
 */
export const THEME_SWATCHES = ['#27272a', '#ffffff', '#4338ca', '#0f766e', '#15803d'] as const

/** Hue in degrees from 0 to 360, saturation and value from 0 to 1. */
export type Hsv = [hue: number, saturation: number, value: number]

/**
 * Each channel is the value less a share that depends on its place on the colour circle. For (0,
 * 1, 1) the places are 5, 3 and 1, the shares 0, 1 and 1, and so the result is 255, 0, 0. The
 * remainder by 6 makes 360 equal to 0.
 */
export function hsvToRgb(hue: number, saturation: number, value: number): [number, number, number] {
  const channel = (n: number) => {
    const k = (n + hue / 60) % 6
    return Math.round(255 * (value - value * saturation * Math.max(Math.min(k, 4 - k, 1), 0)))
  }
  return [channel(5), channel(3), channel(1)]
}

export const rgbToHex = (...channels: [r: number, g: number, b: number]): string =>
  `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`

export const hsvToHex = (color: Hsv): string => rgbToHex(...hsvToRgb(...color))

const unreadable: Hsv = [240, 0.7, 0.7]

export function hexToHsv(color: string): Hsv {
  const digits = color.replace('#', '')
  // Short codes are doubled digit by digit: abc becomes aabbcc.
  const number = Number.parseInt(digits.length === 3 ? digits.replace(/./g, '$&$&') : digits, 16)
  if (Number.isNaN(number)) return unreadable
  const [red, green, blue] = [16, 8, 0].map((shift) => ((number >> shift) & 255) / 255) as [number, number, number]
  const max = Math.max(red, green, blue)
  const delta = max - Math.min(red, green, blue)
  // Black has no saturation; the check keeps 0 from being divided by 0.
  return [Math.round(60 * sixth(red, green, blue, max, delta)), max === 0 ? 0 : delta / max, max]
}

/** In which sixth of the colour circle, and how far into it. */
function sixth(red: number, green: number, blue: number, max: number, delta: number): number {
  if (delta === 0) return 0
  // Just below red the quotient is negative, and adding 6 keeps the hue from going under 0:
  // #ff0001 gives about 5.996, which rounds to 360 degrees.
  if (max === red) return (green - blue) / delta + (green < blue ? 6 : 0)
  return max === green ? (blue - red) / delta + 2 : (red - green) / delta + 4
}
