import type { When } from './script'

export const minute = 60_000
export const day = 24 * 60 * minute

/** The people of the demo communities live in Jakarta. */
const zone = 7 * 60 * minute

/** When somebody wrote, seen from the first start. */
export function moment(when: When, now: number): string {
  if (when.endsWith('m')) return new Date(now - Number.parseInt(when, 10) * minute).toISOString()
  const [days, time = ''] = when.split(' ')
  return new Date(Date.parse(`${localTime(now - Number(days) * day, time)}Z`) - zone).toISOString()
}

/** A time of the day as people there write it, without a zone. */
export const localTime = (date: number, time: string): string => `${new Date(date + zone).toISOString().slice(0, 10)}T${time}:00`
