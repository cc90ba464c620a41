import dayjs, { type ConfigType } from 'dayjs'
import 'dayjs/locale/id'
import relativeTime from 'dayjs/plugin/relativeTime'
import '../texts'
import type { Translate } from './translate'

dayjs.extend(relativeTime)

// `t('id')` answers the code of the reader's language, wherever texts can be translated.

/**
 * A date as `form` says, such as "5 Maret 2026" for "D MMMM YYYY"; nothing for what is no date. "HH:mm" becomes the time as
 * the reader wants it.
 */
export function showDate(date: ConfigType, form: string, t: Translate): string {
  const shown = dayjs(date ?? null)
  return shown.isValid() ? shown.locale(t('id')).format(form.replace('HH:mm', t('HH:mm'))) : ''
}

/** Some times come in words of the service's own: those are shown as they are. */
export const isMoment = (time: string): boolean => /^\d{4}-\d\d-\d\dT/.test(time)

/** Such as `showDate`, or those words. */
export const showDateOrWords = (time: string, form: string, t: Translate): string => (isMoment(time) ? showDate(time, form, t) : time)

/** How long ago something happened; a missing date is the present moment. */
export const timeAgo = (date: string | null | undefined, t: Translate): string =>
  dayjs(date || undefined)
    .locale(t('id'))
    .fromNow()

export const showNumber = (count: number, t: Translate): string => count.toLocaleString(t('id'))
