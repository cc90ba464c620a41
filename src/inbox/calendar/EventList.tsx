/*
 * Lists events as cards, or explains why there are none. Events on hand are shown whatever the
 * state of their arrival; that state matters just for the empty list, where EmptyList receives it
 * along with the retry.
 */
import type { CalendarEvent } from '@/core/records'
import { Button } from '@/ui/Button'
import { EmptyList } from '@/ui/lists/EmptyList'
import type { Arrival } from '@/ui/lists/useArrival'
import { TovikEmptyState } from '@/ui/page/TovikEmptyState'
import { useTranslation } from '../texts'
import { type EventActions, EventCard } from './EventCard'

export type EventListProps = EventActions & {
  events: CalendarEvent[]
  /** Plans of another kind may be hidden. */
  isNarrowed: boolean
  arrival: Arrival
  onRetry(): void
  onSchedule(): void
}

/**
 * The wording differs between the places that show the list, so it comes from them and not with
 * the shared EventListProps.
 */
type Texts = { isInAgenda?: boolean; emptyTitle: string; emptyText: string }

/**
 * `actions` is whatever is not named here, and it is spread onto each card: a new prop meant for
 * the list alone has to be named.
 */
export function EventList({
  events,
  isNarrowed,
  arrival,
  onRetry,
  onSchedule,
  isInAgenda,
  emptyTitle,
  emptyText,
  ...actions
}: EventListProps & Texts) {
  const { t } = useTranslation()
  if (events.length > 0)
    return (
      <ul className="mt-3 space-y-2">
        {events.map((event) => (
          <EventCard key={event.id} event={event} isInAgenda={isInAgenda} {...actions} />
        ))}
      </ul>
    )
  // With a filter on, the title says that nothing matches and the text is dropped, since other
  // plans may well exist. The button for planning stays in both cases.
  return (
    <EmptyList arrival={arrival} onRetry={onRetry}>
      <TovikEmptyState
        picture="/tovik-calendar-empty.png"
        title={isNarrowed ? t('Tidak ada jadwal yang cocok') : emptyTitle}
        description={isNarrowed ? undefined : emptyText}
        action={
          <Button type="button" variant="secondary" size="sm" onClick={onSchedule}>
            {t('Jadwalkan Meeting')}
          </Button>
        }
      />
    </EmptyList>
  )
}
