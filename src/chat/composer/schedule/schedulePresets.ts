/*
 * Turns the present moment into a few ready-made later ones. A preset moves to its day and hour,
 * and `momentOf` then cuts off the minutes, so the presets needn't do it.
 */
import dayjs, { type Dayjs } from 'dayjs'
import type { KnownText } from '@/core/KnownText'

/**
 * dayjs counts Sunday as 0: from there (1 - 0 + 7) % 7 is 1 day, from Tuesday 6.
 */
const monday = 1

/** On a Monday the one a week later. */
const nextMonday = (now: Dayjs): Dayjs => now.add((monday - now.day() + 7) % 7 || 7, 'day')

export const schedulePresets: { id: string; label: KnownText; momentFrom(now: Dayjs): Dayjs }[] = [
  { id: 'tomorrow-9am', label: 'Tomorrow at 9:00am', momentFrom: (now) => now.add(1, 'day').hour(9) },
  { id: 'tomorrow-1pm', label: 'Tomorrow at 1:00pm', momentFrom: (now) => now.add(1, 'day').hour(13) },
  { id: 'monday-9am', label: 'Monday at 9:00am', momentFrom: (now) => nextMonday(now).hour(9) },
]

export function momentOf({ momentFrom }: (typeof schedulePresets)[number], now: Date | number = Date.now()): Date {
  return momentFrom(dayjs(now)).startOf('hour').toDate()
}
