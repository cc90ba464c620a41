import dayjs from 'dayjs'
import { showDate } from '@/ui/translation/dates'
import type { Translate } from '@/ui/translation/translate'

/** "Hari ini, 07:40", "Kemarin, 23:59", else the day and the time. What is no date is shown as it came. */
export function formatNotificationDate(value: string | null | undefined, t: Translate): string {
  const time = showDate(value, 'HH:mm', t)
  if (!time) return value ?? ''
  const today = dayjs()
  if (today.isSame(value, 'day')) return `${t('Hari ini')}, ${time}`
  if (today.subtract(1, 'day').isSame(value, 'day')) return `${t('Kemarin')}, ${time}`
  return `${showDate(value, 'D MMM YYYY', t)}, ${time}`
}
