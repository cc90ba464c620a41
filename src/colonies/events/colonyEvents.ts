/*
 * Decides which events belong to a colony and words their count, start time and link. These are
 * plain functions without state: the current time and the translator come from the caller.
 */
import type { CalendarEvent, Colony } from '@/core/records'
import { eventStart, withPlannedHour } from '@/ui/eventStart'
import { showDate } from '@/ui/translation/dates'
import type { Translate } from '@/ui/translation/translate'
import { inviteLinkOf } from '../inviteLinkOf'
import './texts'

/** A task is its maker's alone. Older events name their colony only in words. */
export const isEventOf = ({ type, colonyId, hubName }: Pick<CalendarEvent, 'type' | 'colonyId' | 'hubName'>, colony: Colony): boolean =>
  type !== 'task' && (colonyId ? colonyId === colony.id : Boolean(hubName) && hubName.toLowerCase() === colony.name.toLowerCase())

/**
 * Exactly 1 takes the singular; 0 reads '0 Events' in English.
 */
export const eventCount = (count: number, t: Translate): string => t(count === 1 ? '{{count}} Event' : '{{count}} Events', { count })

/**
 * The difference is cut to whole minutes, so a start 30 seconds ago also gives 0; isAfter keeps it
 * from reading as upcoming. At 10:00, a start at 10:59 reads 59m, while 11:00 gives 60 and falls
 * through to today's label.
 */
export function eventTimeLabel(event: Pick<CalendarEvent, 'startTime' | 'timeZone'>, now: Date, t: Translate): string {
  const start = eventStart(event)
  const minutes = start.diff(now, 'minute')
  if (start.isAfter(now) && minutes < 60) return t('Starting in {{minutes}}m', { minutes })
  const isToday = start.isSame(now, 'day')
  const shown = isToday ? t('Today at {{time}}', { time: showDate(start, 'HH:mm', t) }) : showDate(start, t('MMM D, YYYY [at] HH:mm'), t)
  return withPlannedHour(shown, event, t)
}

/** Also an invite to the colony, for whoever doesn't belong to it yet. */
export const eventLinkOf = (colony: Colony | undefined, eventId: string): string =>
  `${inviteLinkOf(colony)}&event=${encodeURIComponent(eventId)}`
