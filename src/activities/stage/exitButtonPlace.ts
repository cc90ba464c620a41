export type Point = { x: number; y: number }

const edge = 44
const margin = 16
const furthestPress = 5

const clamp = (value: number, most: number): number => Math.max(margin, Math.min(value, most))
const right = (): number => Math.max(margin, window.innerWidth - edge - margin)
const bottom = (): number => Math.max(margin, window.innerHeight - edge - margin)

export const startPoint = (): Point => ({ x: right(), y: 80 })

/** A press whose finger trembles is still a press. */
export const isDrag = (dx: number, dy: number): boolean => Math.hypot(dx, dy) > furthestPress

export const within = ({ x, y }: Point): Point => ({ x: clamp(x, right()), y: clamp(y, bottom()) })

/** To the nearer side of the window, at a height that it has. */
export const snapToSide = ({ x, y }: Point): Point => ({
  x: x + edge / 2 < window.innerWidth / 2 ? margin : right(),
  y: clamp(y, bottom()),
})
