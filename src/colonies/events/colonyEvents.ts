import dayjs from 'dayjs'
import type { CalendarEvent, Colony } from '@/core/records'
import { showDate } from '@/ui/translation/dates'
import type { Translate } from '@/ui/translation/translate'
import { inviteLinkOf } from '../inviteLinkOf'
import './texts'

/** Older events name their colony only in words. */
export const isEventOf = ({ colonyId, hubName }: Pick<CalendarEvent, 'colonyId' | 'hubName'>, colony: Colony): boolean =>
  colonyId ? colonyId === colony.id : Boolean(hubName) && hubName.toLowerCase() === colony.name.toLowerCase()

export const eventCount = (count: number, t: Translate): string => t(count === 1 ? '{{count}} Event' : '{{count}} Events', { count })

export function eventTimeLabel(startTime: string, now: Date, t: Translate): string {
  const start = dayjs(startTime)
  const minutes = start.diff(now, 'minute')
  if (start.isAfter(now) && minutes < 60) return t('Starting in {{minutes}}m', { minutes })
  if (start.isSame(now, 'day')) return t('Today at {{time}}', { time: showDate(start, 'HH:mm', t) })
  return showDate(start, t('MMM D, YYYY [at] HH:mm'), t)
}

/** Also an invite to the colony, for whoever doesn't belong to it yet. */
export const eventLinkOf = (colony: Colony | undefined, eventId: string): string =>
  `${inviteLinkOf(colony)}&event=${encodeURIComponent(eventId)}`
