import dayjs from 'dayjs'
import 'dayjs/locale/id'
import relativeTime from 'dayjs/plugin/relativeTime'

dayjs.extend(relativeTime)

/** How long ago something happened, in the reader's language; a missing date is the present moment. */
export const timeAgo = (date: string | null | undefined, locale: string): string =>
  dayjs(date || undefined)
    .locale(locale === 'en' ? 'en' : 'id')
    .fromNow()
