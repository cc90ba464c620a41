/** The right half, from the notch between the feelers down to the slit's pointed top. */
const rightHalf: [x: number, y: number][] = [
  [376, 1],
  [376, 46],
  [281, 140],
  [309, 169],
  [309, 347.5],
  [514.5, 147],
  [514.5, 191],
  [309, 394],
  [309, 438],
  [514.5, 233],
  [514.5, 280],
  [327.4, 467],
  [514.5, 654],
  [514.5, 701],
  [310, 498],
  [310, 718],
  [274, 753],
  [274, 180],
]

export const logoBox = { width: 516, height: 756 }

const mirrored = rightHalf.toReversed().map(([x, y]) => [logoBox.width - x, y])

/** One closed outline in the logo's box, the same on both sides of its axis. */
export const logoPath = `M${[[258, 116.6], ...rightHalf, [258, 163.1], ...mirrored].map((point) => point.join(' ')).join('L')}Z`
