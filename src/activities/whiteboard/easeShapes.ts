type Point = readonly [number, number]

type Shape = {
  type: string
  isDeleted: boolean
  width: number
  height: number
  points?: readonly Point[]
  strokeWidth: number
  strokeStyle: string
  backgroundColor: string
  fillStyle: string
}

/** For all hatchings and dashes of a board together: a thousand hatched boxes have about as much. More would stop the page for seconds. */
const mostWork = 250_000

/** Of those that the editor doesn't offer some take far longer, and others end it. */
const fillStyles = ['solid', 'hachure', 'cross-hatch', 'zigzag']

/** From one dot of a thin line to the next; all others stand further apart. */
const dotEvery = 8

const distance = ([x, y]: Point, [otherX, otherY]: Point): number => Math.hypot(x - otherX, y - otherY)

const lengthOf = ({ points, width, height }: Shape): number =>
  points
    ? points.reduce((way, point, index) => way + distance(points[index - 1] ?? point, point), 0)
    : 2 * Math.abs(width) + 2 * Math.abs(height)

/** The editor fills a line only when it ends where it began. */
function hasFill({ points, backgroundColor }: Shape): boolean {
  const [first, last] = [points?.[0], points?.at(-1)]
  return backgroundColor !== 'transparent' && (!points || (!!first && !!last && distance(first, last) <= 8))
}

/** The thinner a line, the closer stand the stripes of a hatching. A plain fill takes its time only in a long scrawl. */
function workOf(shape: Shape): number {
  const { type, isDeleted, points, strokeWidth, strokeStyle, fillStyle } = shape
  if (isDeleted || type === 'text') return 0
  const hasDashes = strokeStyle !== 'solid' && type !== 'freedraw' // what is drawn by hand never has any
  const isFilled = hasFill(shape)
  if (!hasDashes && !isFilled) return 0 // unmeasured: a board has thousands of such strokes
  const length = lengthOf(shape)
  const dashes = hasDashes ? length / dotEvery : 0
  if (!isFilled) return dashes
  if (fillStyle === 'solid') return dashes + (points ? length / 10 : 0)
  return dashes + length / strokeWidth
}

/**
 * What would take too long to hatch or to dash gets a plain fill and a plain line, and a scrawl for which that is too much gets
 * no fill. What is `drawn` already stays as it is.
 */
export function easeShapes<S extends Shape>(shapes: readonly S[], drawn: readonly S[] = []): S[] {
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
    const plain = { ...shape, fillStyle: 'solid', strokeStyle: 'solid' }
    return takeOn(plain) ? plain : { ...plain, backgroundColor: 'transparent' }
  })
}
