import { useState } from 'react'
import { calendarApi } from '@/core/services/calendarApi'
import { readItem, writeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import type { Translate } from '@/ui/translation/translate'

/** The events that this person has marked. */
export function useInterestedEvents(t: Translate) {
  const [interestedIds, setInterestedIds] = useState(() => readItem('quorvane_interested_events'))

  const toggleInterest = (eventId: string) => {
    const isInterested = !interestedIds.includes(eventId)
    const ids = isInterested ? [...interestedIds, eventId] : interestedIds.filter((id) => id !== eventId)
    setInterestedIds(ids)
    writeItem('quorvane_interested_events', ids)
    void calendarApi.updateCalendarEvent(eventId, { isInterested })
    toast.success(t(isInterested ? 'Kamu ditandai tertarik pada event ini! 🔔' : 'Kamu membatalkan tanda tertarik pada event ini.'))
  }
  return { interestedIds, toggleInterest }
}
