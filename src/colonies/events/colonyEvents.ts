import dayjs from 'dayjs'
import 'dayjs/locale/id'
import type { CalendarEvent, Colony } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'
import { inviteLinkOf } from '../inviteLinkOf'

/** Older events name their colony only in words. */
export const isEventOf = ({ colonyId, hubName }: Pick<CalendarEvent, 'colonyId' | 'hubName'>, colony: Colony): boolean =>
  colonyId === colony.id || (Boolean(hubName) && hubName.toLowerCase() === colony.name.toLowerCase())

export const eventCount = (count: number, t: Translate): string => t(count === 1 ? '{{count}} Event' : '{{count}} Events', { count })

export function eventTimeLabel(startTime: string, now: Date, t: Translate, locale: string): string {
  const start = dayjs(startTime).locale(locale)
  const minutes = start.diff(now, 'minute')
  if (start.isAfter(now) && minutes < 60) return t('Starting in {{minutes}}m', { minutes })
  return start.isSame(now, 'day') ? t('Today at {{time}}', { time: start.format('HH:mm') }) : start.format(t('MMM D, YYYY [at] HH:mm'))
}

/** Also an invite to the colony, for whoever doesn't belong to it yet. */
export const eventLinkOf = (colony: Colony | undefined, eventId: string): string =>
  `${inviteLinkOf(colony)}&event=${encodeURIComponent(eventId)}`
