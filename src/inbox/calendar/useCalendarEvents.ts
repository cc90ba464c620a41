/*
 * Holds the calendar's list and keeps it in step with the service. Creating and updating wait for
 * the answer and then change the list, while deleting changes it first and takes that back on
 * refusal. Each handler returns the refusal to its caller and shows a success toast only when
 * there was none.
 */
import type { CalendarEvent } from '@/core/records'
import { isRefused, type Refused, type Reply } from '@/core/services/answers'
import { type CalendarEventChanges, calendarApi, type NewCalendarEvent } from '@/core/services/calendarApi'
import { toast } from '@/core/toast'
import { useServiceList } from '@/ui/lists/useServiceList'
import type { Translate } from '@/ui/translation/translate'
import { useDeletedPlaces } from '../useDeletedPlaces'

/**
 * What is planned in this person's colonies, new events first. The list is loaded for every new `occasion`, such as
 * another user; while that is empty, nothing is asked for.
 */
export function useCalendarEvents(occasion: string, t: Translate) {
  const { list: events, setList: setEvents, arrival, ask, refetch } = useServiceList(occasion, calendarApi.loadCalendarEvents)
  useDeletedPlaces(setEvents)

  const handleCreateEvent = async (event: NewCalendarEvent): Promise<CalendarEvent | Refused> => {
    const created = await calendarApi.createCalendarEvent(event)
    if (isRefused(created)) return created
    // Works on the latest list, as it may have changed during the wait. An event with the same id
    // is dropped first, so it can't stand there twice.
    setEvents((latest) => [created, ...latest.filter(({ id }) => id !== created.id)])
    toast.success(t('Jadwal "{{title}}" berhasil dibuat!', { title: created.title }))
    return created
  }

  const handleUpdateEvent = async (id: string, changes: CalendarEventChanges, notice?: string): Promise<CalendarEvent | Refused> => {
    const answer = await calendarApi.updateCalendarEvent(id, changes)
    if (isRefused(answer)) return answer
    // Fields that the answer leaves out keep their values.
    setEvents((latest) => latest.map((event) => (event.id === id ? { ...event, ...answer } : event)))
    toast.success(notice ?? t('Jadwal berhasil diperbarui!'))
    return answer
  }

  const handleDeleteEvent = async (id: string): Promise<Reply> => {
    // Kept before the removal, because a refused deletion needs the whole event to put it back.
    const gone = events.filter((event) => event.id === id)
    setEvents((latest) => latest.filter((event) => event.id !== id))
    const reply = await ask(calendarApi.deleteCalendarEvent(id), () => setEvents((latest) => [...latest, ...gone]))
    if (!isRefused(reply)) toast.success(t('Jadwal berhasil dihapus.'))
    return reply
  }

  return { events, arrival, refetch, handleCreateEvent, handleUpdateEvent, handleDeleteEvent }
}
