import dayjs from 'dayjs'
import { showDate } from '@/ui/translation/dates'
import type { Translate } from '@/ui/translation/translate'

/** "Hari ini", "Kemarin", or the date, such as 5 March 2025. */
export function daySeparatorLabel(date: string | null | undefined, t: Translate): string {
  const day = dayjs(date ?? undefined)
  const today = dayjs()
  if (!date || day.isSame(today, 'day')) return t('Hari ini')
  return day.isSame(today.subtract(1, 'day'), 'day') ? t('Kemarin') : showDate(date, 'D MMMM YYYY', t)
}
