import dayjs from 'dayjs'
import type { Translate } from '@/ui/translation/translate'

const asWritten: Translate = (text) => text

type Formats = { time: Intl.DateTimeFormat; day: Intl.DateTimeFormat }

/** Made once for each language: they cost more than everything else in a row. */
const made = new Map<string | undefined, Formats>()

function formatsFor(locale?: string): Formats {
  const formats = made.get(locale) ?? {
    time: new Intl.DateTimeFormat(locale, { hour: '2-digit', minute: '2-digit' }),
    day: new Intl.DateTimeFormat(locale, { day: 'numeric', month: 'short', year: 'numeric' }),
  }
  made.set(locale, formats)
  return formats
}

/** "Hari ini, 07.40", "Kemarin, 23.59", else the day and the time. What is no date is shown as it came. */
export function formatNotificationDate(value: string | null | undefined, t = asWritten, locale?: string): string {
  const date = new Date(value ?? '')
  if (!value || Number.isNaN(date.getTime())) return value ?? ''
  const formats = formatsFor(locale)
  const time = formats.time.format(date)
  const today = dayjs()
  if (today.isSame(date, 'day')) return `${t('Hari ini')}, ${time}`
  if (today.subtract(1, 'day').isSame(date, 'day')) return `${t('Kemarin')}, ${time}`
  return `${formats.day.format(date)}, ${time}`
}
