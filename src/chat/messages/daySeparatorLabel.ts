import dayjs from 'dayjs'
import { showDate } from '@/ui/translation/dates'
import type { Translate } from '@/ui/translation/translate'

/** "Hari ini", "Kemarin", or the date, such as 5 March 2025. */
export function daySeparatorLabel(date: string, today: string, t: Translate): string {
  const day = dayjs(date)
  if (day.isSame(today, 'day')) return t('Hari ini')
  return day.isSame(dayjs(today).subtract(1, 'day'), 'day') ? t('Kemarin') : showDate(date, 'D MMMM YYYY', t)
}
