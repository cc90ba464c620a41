import dayjs from 'dayjs'
import type { Translate } from '@/ui/translation/translate'

const asWritten: Translate = (text) => text

/** "Hari ini, 07.40", "Kemarin, 23.59", else the day and the time. What is no date is shown as it came. */
export function formatNotificationDate(value: string | null | undefined, t = asWritten, locale?: string): string {
  const date = new Date(value ?? '')
  if (!value || Number.isNaN(date.getTime())) return value ?? ''
  const time = date.toLocaleTimeString(locale, { hour: '2-digit', minute: '2-digit' })
  const today = dayjs()
  if (today.isSame(date, 'day')) return `${t('Hari ini')}, ${time}`
  if (today.subtract(1, 'day').isSame(date, 'day')) return `${t('Kemarin')}, ${time}`
  return `${date.toLocaleDateString(locale, { day: 'numeric', month: 'short', year: 'numeric' })}, ${time}`
}
