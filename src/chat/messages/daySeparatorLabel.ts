import dayjs from 'dayjs'

/** "Hari ini", "Kemarin", or the date, such as 5 March 2025. */
export function daySeparatorLabel(date?: string | null): string {
  const day = dayjs(date ?? undefined)
  const today = dayjs()
  if (!date || day.isSame(today, 'day')) return 'Hari ini'
  return day.isSame(today.subtract(1, 'day'), 'day') ? 'Kemarin' : day.format('D MMMM YYYY')
}
