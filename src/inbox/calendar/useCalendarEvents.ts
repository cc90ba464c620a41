import { useEffect, useState } from 'react'
import type { CalendarEvent } from '@/core/records'
import { calendarApi, type NewCalendarEvent } from '@/core/services/calendarApi'
import { hasId } from '@/core/shapes'
import { toast } from '@/core/toast'
import { listen } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'

type Stored = CalendarEvent & { hubId?: string }

/**
 * What is planned in this person's colonies, new events first. The list is loaded for every new `occasion`, such as
 * another user; while that is empty, nothing is asked for.
 */
export function useCalendarEvents(occasion: string, t: Translate) {
  const [events, setEvents] = useState<CalendarEvent[]>([])

  useEffect(() => {
    let isCurrent = true
    if (occasion) void calendarApi.loadCalendarEvents().then((list) => isCurrent && list && setEvents(list))
    return () => {
      isCurrent = false
    }
  }, [occasion])

  useEffect(() => {
    const drop = (isGone: (event: Stored) => boolean) => setEvents((latest) => latest.filter((event) => !isGone(event)))
    const stops = [
      listen('quorvane_channel_deleted', ({ channelId }) => drop((event) => event.channelId === channelId)),
      listen('quorvane_colony_deleted', ({ colonyId }) => drop((event) => event.colonyId === colonyId || event.hubId === colonyId)),
    ]
    return () => stops.forEach((stop) => void stop())
  }, [])

  const handleCreateEvent = async (event: NewCalendarEvent): Promise<CalendarEvent | null> => {
    const created = await calendarApi.createCalendarEvent(event)
    if (!hasId<CalendarEvent>(created)) return null
    setEvents((latest) => [created, ...latest])
    toast.success(t('Jadwal "{{title}}" berhasil dibuat!', { title: created.title }))
    return created
  }

  return { events, handleCreateEvent }
}
