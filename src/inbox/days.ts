import dayjs from 'dayjs'
import 'dayjs/locale/id'

export const dayFormat = 'YYYY-MM-DD'

const namesZone = /T.*(?:Z|[+-]\d\d:?\d\d)$/i

/**
 * A moment as clocks here show it. Plans are written down without a zone and mean the same clock time wherever they are
 * read, so their text is taken as it stands: as a date it would move where an hour is skipped. Older ones name a zone.
 */
export function localMoment(text: string): { day: string; time: string } {
  const local = namesZone.test(text) ? dayjs(text).format(`${dayFormat}THH:mm`) : text
  return { day: local.slice(0, 10), time: local.slice(11, 16) || '00:00' }
}

export const localDay = (text: string): string => localMoment(text).day
