import dayjs, { type Dayjs } from 'dayjs'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'
import type { CalendarEvent } from '@/core/records'
import { clockName, isTimeZone } from '@/core/timeZone'
import { showDate } from './translation/dates'
import type { Translate } from './translation/translate'

dayjs.extend(utc)
dayjs.extend(timezone)

type Planned = Pick<CalendarEvent, 'startTime' | 'timeZone'>
type ClockTime = { day: string; time: string }

const namesZone = /T.*(?:Z|[+-]\d\d:?\d\d)$/i
const clockForm = 'YYYY-MM-DDTHH:mm'
const westernIndonesia = -7 * 60

/**
 * A moment as clocks here show it. Text without a zone means the same clock time wherever it is read, so it is taken as it
 * stands: as a date it would move where an hour is skipped.
 */
export function localMoment(text: string): ClockTime {
  const local = namesZone.test(text) ? dayjs(text).format(clockForm) : text
  return { day: local.slice(0, 10), time: local.slice(11, 16) || '00:00' }
}

const moments = new Map<string, number | undefined>()

/** At the edge of what dates can say, none has a zone: reading it there raises. */
const isClockTime = (text: string): boolean => /^\d{4}-/.test(text) && !namesZone.test(text)

/** Nothing without a known zone. Reading one takes long, and lists ask for the same events again and again. */
function knownMoment({ startTime, timeZone = '' }: Planned): number | undefined {
  const key = `${startTime} ${timeZone}`
  if (!moments.has(key)) {
    const moment = isTimeZone(timeZone) && isClockTime(startTime) ? dayjs.tz(startTime, timeZone).valueOf() : Number.NaN
    moments.set(key, Number.isNaN(moment) ? undefined : moment)
  }
  return moments.get(key)
}

/** When an event begins. An older one has no zone: it begins when the clocks here show its hour. */
export const eventStart = (event: Planned): Dayjs => dayjs(knownMoment(event) ?? event.startTime)

/** The same as the clocks here show it. */
export function localStart(event: Planned): ClockTime {
  const moment = knownMoment(event)
  return localMoment(moment === undefined ? event.startTime : dayjs(moment).format(clockForm))
}

/** The same as it was written down, and what those clocks are called. Clocks here may only be called by their own name. */
export function plannedStart(event: Planned): ClockTime & { clock: string } {
  const moment = knownMoment(event)
  if (event.timeZone && moment !== undefined) return { ...localMoment(event.startTime), clock: clockName(event.timeZone, moment) }
  return { ...localMoment(event.startTime), clock: new Date().getTimezoneOffset() === westernIndonesia ? 'WIB' : '' }
}

/** The hour here as it is shown, followed by the name of its clocks, or by the hour and name of those where it was planned. */
export function withPlannedHour(shown: string, event: Planned, t: Translate): string {
  const { day, time, clock } = plannedStart(event)
  const here = localStart(event)
  if (day === here.day && time === here.time) return `${shown} ${clock}`.trim()
  return `${shown} (${showDate(`${day}T${time}`, 'HH:mm', t)} ${clock})`
}

export const withClockName = (label: string, clock: string): string => (clock ? `${label} (${clock})` : label)
