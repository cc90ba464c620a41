import dayjs from 'dayjs'
import { dayFormat } from '../days'

export type CalendarDay = {
  dayNumber: number
  dateStr: string
  /** False for the days of other months that fill the first and the last week. */
  isCurrentMonth: boolean
}

/** `month` is written like 2026-12. */
export const stepMonth = (month: string, step: -1 | 1): string => dayjs(`${month}-01`).add(step, 'month').format('YYYY-MM')

/** The whole weeks, from Monday on, that a month touches. */
export function calendarDays(month: string): CalendarDay[] {
  const first = dayjs(`${month}-01`)
  const leading = (first.day() + 6) % 7
  const weeks = Math.ceil((leading + first.daysInMonth()) / 7)
  return Array.from({ length: weeks * 7 }, (_, place) => {
    const day = first.add(place - leading, 'day')
    return { dayNumber: day.date(), dateStr: day.format(dayFormat), isCurrentMonth: day.month() === first.month() }
  })
}
