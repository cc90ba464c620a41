import type { CalendarEvent } from '@/core/records'
import { Button } from '@/ui/Button'
import { ScrollArea } from '@/ui/page/ScrollArea'
import { useTranslation } from '@/ui/translation/useTranslation'
import { TovikEmptyState } from '../page/TovikEmptyState'
import { type EventActions, EventCard } from './EventCard'

type CalendarAgendaProps = EventActions & { events: CalendarEvent[]; isLoading: boolean; onSchedule(): void }

/** Everything that is still to come, the next first. */
export function CalendarAgenda({ events, isLoading, onSchedule, ...actions }: CalendarAgendaProps) {
  const { t } = useTranslation()
  return (
    <ScrollArea>
      <section className="mx-auto w-full max-w-190 px-3 py-4 sm:px-4">
        <h2 className="text-base/5 font-bold">{t('Semua Agenda Mendatang ({{count}})', { count: events.length })}</h2>
        {events.length > 0 && (
          <ul className="mt-3 space-y-2">
            {events.map((event) => (
              <EventCard key={event.id} event={event} isInAgenda {...actions} />
            ))}
          </ul>
        )}
        {events.length === 0 && !isLoading && (
          <TovikEmptyState
            picture="/tovik-calendar-empty.png"
            title={t('Belum ada agenda meeting atau tugas')}
            description={t('Jadwalkan rapat komunitas atau buat tugas di Kanban channel.')}
            action={
              <Button type="button" variant="secondary" size="sm" onClick={onSchedule}>
                {t('Jadwalkan Meeting')}
              </Button>
            }
          />
        )}
      </section>
    </ScrollArea>
  )
}
