import { untilLoaded } from '../untilLoaded'

/** Whatever is drawn in black has no colour of its own, be it an emoji of a text font or the box in place of a missing one. */
function drawsInColour(emoji: string): boolean {
  const canvas = document.createElement('canvas').getContext('2d')
  if (!canvas) return true
  canvas.font = '16px sans-serif'
  canvas.fillText(emoji, 0, 16)
  const { data } = canvas.getImageData(0, 0, 16, 20)
  return data.some((value, place) => place % 4 < 3 && value > 0)
}

/** Many a Linux has no coloured emoji. The browser then fetches those parts of our font whose emoji are on the page. */
export function ensureColouredEmoji(): void {
  if (!drawsInColour('😀')) void untilLoaded(() => import('./emojiFont'), 0)
}
