/*
 * Draws the contents of a dialog that lists a colony's events: a heading, the count beside a
 * create button, a card per event or an empty state, and a button to close. It neither sorts nor
 * filters, so the cards stand in the order of the events passed in, and the caller has to pick the
 * right ones beforehand. Creating, closing and the actions of the cards are callbacks from the
 * parent.
 */
import { CalendarDays, Plus } from 'lucide-react'
import { useState } from 'react'
import type { CalendarEvent, Colony, CurrentUser } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { Button } from '@/ui/Button'
import { DialogBody, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { useLook } from '@/ui/lists/useLook'
import { EmptyState } from '@/ui/page/EmptyState'
import { eventCount } from './colonyEvents'
import { EventCard } from './EventCard'
import { useTranslation } from './texts'

type EventListProps = {
  /**
   * Without a colony the heading falls back to a general title.
   */
  colony: Colony | undefined
  events: CalendarEvent[]
  currentUser: CurrentUser | null
  onInterest(event: CalendarEvent, isInterested: boolean): Promise<Reply>
  onJoin(channelId: string): void
  onLook(): void
  onCreate(): void
  onClose(): void
}

/**
 * What is left in card, namely currentUser, onInterest and onJoin, goes on to each EventCard. A
 * prop added to EventListProps but not named here lands there too.
 */
export function EventList({ colony, events, onLook, onCreate, onClose, ...card }: EventListProps) {
  const { t } = useTranslation()
  // Taken once when the list mounts and shared by the cards, so that they all measure from the
  // same moment. It stays fixed until the list mounts again.
  const [now] = useState(() => new Date())
  useLook(onLook)
  return (
    <>
      <DialogHeader>
        <DialogTitle className="flex items-center gap-2">
          <CalendarDays aria-hidden className="size-4.5 shrink-0 text-link" />
          <span className="truncate">{colony ? t('{{name}} Events', { name: colony.name }) : t('Event Colony')}</span>
        </DialogTitle>
        <DialogDescription>{t('Rencanakan dan ikuti jadwal aktivitas komunitas.')}</DialogDescription>
      </DialogHeader>
      <div className="mt-4 flex shrink-0 items-center justify-between">
        <span className="text-sm font-semibold tabular-nums">{eventCount(events.length, t)}</span>
        <Button type="button" size="sm" onClick={onCreate}>
          <Plus aria-hidden />
          {t('Create Event')}
        </Button>
      </div>
      <DialogBody className="mt-3 space-y-2.5">
        {events.map((event) => (
          <EventCard key={event.id} {...card} event={event} now={now} />
        ))}
        {events.length === 0 && (
          <EmptyState
            compact
            icon={<CalendarDays aria-hidden />}
            title={t('Belum ada event terjadwal')}
            description={t('Rencanakan acara komunitas, streaming game bareng, atau rapat suara terjadwal di sini.')}
            action={
              <Button type="button" variant="secondary" size="sm" onClick={onCreate}>
                {t('Buat Event Pertama')}
              </Button>
            }
          />
        )}
      </DialogBody>
      <DialogFooter className="mt-4">
        <Button type="button" variant="secondary" onClick={onClose}>
          {t('Tutup')}
        </Button>
      </DialogFooter>
    </>
  )
}
