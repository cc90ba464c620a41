const count = 48

export const segments = Array.from({ length: count }, (_, at) => at)

/** How many of the meter's segments a level of 0 to 100 lights: in silence one, so that people see that it is on. */
export const litSegments = (level: number): number => segments.filter((at) => level >= (at / count) * 100).length

export function segmentColor(at: number): string {
  if (at <= 24) return 'bg-ok'
  return at <= 36 ? 'bg-warn' : 'bg-danger'
}
