type Point = readonly [number, number]

type Shape = {
  type: string
  isDeleted: boolean
  width: number
  height: number
  points?: readonly Point[]
  strokeWidth: number
  backgroundColor: string
  fillStyle: string
}

/** For all fills of a board together: a thousand hatched boxes have about as much. More would stop the page for seconds. */
const mostWork = 250_000

/** Of those that the editor doesn't offer some take far longer, and others end it. */
const fillStyles = ['solid', 'hachure', 'cross-hatch', 'zigzag']

const distance = ([x, y]: Point, [otherX, otherY]: Point): number => Math.hypot(x - otherX, y - otherY)

/** The way around a shape; of a line only when it ends where it began, as the editor fills no other. */
function wayAround({ points, width, height }: Shape): number {
  if (!points) return 2 * Math.abs(width) + 2 * Math.abs(height)
  const [first, last] = [points[0], points.at(-1)]
  if (!first || !last || distance(first, last) > 8) return 0
  return points.reduce((way, point, index) => way + distance(points[index - 1] ?? point, point), 0)
}

/** The thinner a line, the closer stand the stripes of a hatching. A plain fill takes its time only in a long scrawl. */
function workOf(shape: Shape): number {
  const { type, isDeleted, points, strokeWidth, backgroundColor, fillStyle } = shape
  if (isDeleted || type === 'text' || backgroundColor === 'transparent') return 0
  if (fillStyle === 'solid') return points ? wayAround(shape) / 10 : 0
  return wayAround(shape) / strokeWidth
}

/** What would take too long to hatch gets a plain fill, and a scrawl for which that is too much gets none. What is `drawn` already stays as it is. */
export function easeFills<S extends Shape>(shapes: readonly S[], drawn: readonly S[] = []): S[] {
  const isDrawn = new Set(drawn)
  let work = shapes.reduce((sum, shape) => sum + (isDrawn.has(shape) ? workOf(shape) : 0), 0)
  const takeOn = (shape: S): boolean => {
    const more = workOf(shape)
    const fits = more === 0 || work + more <= mostWork
    if (fits) work += more
    return fits
  }
  return shapes.map((shape) => {
    if (isDrawn.has(shape)) return shape
    if (fillStyles.includes(shape.fillStyle) && takeOn(shape)) return shape
    const plain = { ...shape, fillStyle: 'solid' }
    return takeOn(plain) ? plain : { ...plain, backgroundColor: 'transparent' }
  })
}
