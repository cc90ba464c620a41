import dayjs from 'dayjs'
import type { CalendarEvent, Colony } from '@/core/records'
import { inviteLinkOf } from '../inviteLinkOf'

/** Older events name their colony only in words. */
export const isEventOf = ({ colonyId, hubName }: Pick<CalendarEvent, 'colonyId' | 'hubName'>, colony: Colony): boolean =>
  colonyId === colony.id || (Boolean(hubName) && hubName.toLowerCase() === colony.name.toLowerCase())

export function eventTimeLabel(startTime: string, now: Date): string {
  const start = dayjs(startTime)
  const minutes = start.diff(now, 'minute')
  if (start.isAfter(now) && minutes < 60) return `Starting in ${minutes}m`
  return start.isSame(now, 'day') ? `Today at ${start.format('HH:mm')}` : start.format('MMM D, YYYY [at] HH:mm')
}

/** Also an invite to the colony, for whoever doesn't belong to it yet. */
export const eventLinkOf = (colony: Colony | undefined, eventId: string): string =>
  `${inviteLinkOf(colony)}&event=${encodeURIComponent(eventId)}`
