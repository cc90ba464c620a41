/*
 * Tracks which events a person has marked as interesting and switches a mark on or off. A toggle
 * shows its result at once, in the component's state and in the stored ids, then asks the calendar
 * service and takes both back if it refuses.
 */
import { useState } from 'react'
import type { CalendarEvent } from '@/core/records'
import { isRefused, type Reply } from '@/core/services/answers'
import { calendarApi } from '@/core/services/calendarApi'
import { readItem, writeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import type { Translate } from '@/ui/translation/translate'

/** The events that this person has marked: here, or as the service knows it from elsewhere. */
export function useInterestedEvents(userId: string | undefined, t: Translate) {
  // An entry of false counts too: through ?? it outweighs the stored ids and the attendees, so an
  // event stays unmarked even while its attendees still name this person.
  const [chosen, setChosen] = useState<Record<string, boolean>>({})

  const isInterested = ({ id, attendees = [] }: CalendarEvent): boolean =>
    chosen[id] ?? (readItem('quorvane_interested_events').includes(id) || attendees.some((person) => person.id === userId))

  const show = (id: string, isInterested: boolean) => {
    setChosen((latest) => ({ ...latest, [id]: isInterested }))
    // Removing the id first keeps it from being listed twice.
    const others = readItem('quorvane_interested_events').filter((one) => one !== id)
    writeItem('quorvane_interested_events', isInterested ? [...others, id] : others)
  }

  const toggleInterest = async (event: CalendarEvent): Promise<Reply> => {
    const { id } = event
    const isNowInterested = !isInterested(event)
    show(id, isNowInterested)
    const answer = await calendarApi.updateCalendarEvent(id, { isInterested: isNowInterested })
    if (isRefused(answer)) show(id, !isNowInterested)
    else toast.success(t(isNowInterested ? 'Kamu ditandai tertarik pada event ini! 🔔' : 'Kamu membatalkan tanda tertarik pada event ini.'))
    return answer
  }
  return { isInterested, toggleInterest }
}
