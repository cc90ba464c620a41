import { useState } from 'react'
import type { CalendarEvent } from '@/core/records'
import { calendarApi } from '@/core/services/calendarApi'
import { readItem, writeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import type { Translate } from '@/ui/translation/translate'

/** The events that this person has marked: here, or as the service knows it from elsewhere. */
export function useInterestedEvents(userId: string | undefined, t: Translate) {
  const [chosen, setChosen] = useState<Record<string, boolean>>({})

  const isInterested = ({ id, attendees = [] }: CalendarEvent): boolean =>
    chosen[id] ?? (readItem('quorvane_interested_events').includes(id) || attendees.some((person) => person.id === userId))

  const toggleInterest = (event: CalendarEvent) => {
    const { id } = event
    const isNowInterested = !isInterested(event)
    setChosen({ ...chosen, [id]: isNowInterested })
    const others = readItem('quorvane_interested_events').filter((one) => one !== id)
    writeItem('quorvane_interested_events', isNowInterested ? [...others, id] : others)
    void calendarApi.updateCalendarEvent(id, { isInterested: isNowInterested })
    toast.success(t(isNowInterested ? 'Kamu ditandai tertarik pada event ini! 🔔' : 'Kamu membatalkan tanda tertarik pada event ini.'))
  }
  return { isInterested, toggleInterest }
}
