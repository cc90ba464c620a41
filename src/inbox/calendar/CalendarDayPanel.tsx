import dayjs from 'dayjs'
import type { CalendarEvent } from '@/core/records'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { useTranslation } from '@/ui/translation/useTranslation'
import { TovikEmptyState } from '../page/TovikEmptyState'
import { useToday } from '../useToday'
import { type EventActions, EventCard } from './EventCard'

type CalendarDayPanelProps = EventActions & { day: string; events: CalendarEvent[]; isLoading: boolean; onSchedule(): void }

/** What stands on the chosen day. */
export function CalendarDayPanel({ day, events, isLoading, onSchedule, ...actions }: CalendarDayPanelProps) {
  const { t, locale } = useTranslation()
  const isToday = useToday() === day
  const title = dayjs(day).locale(locale).format('dddd, D MMMM YYYY')
  return (
    <section
      aria-label={title}
      className="border-line p-3 @max-4xl:border-t @xl:p-4 @4xl:w-86 @4xl:shrink-0 @4xl:overflow-y-auto @4xl:border-l"
    >
      <header className="flex items-start gap-2">
        <div className="min-w-0 flex-1">
          <h2 className="text-base/5 font-bold">{title}</h2>
          <p className="mt-0.5 text-xs text-quiet">{t('{{count}} jadwal tercatat', { count: events.length })}</p>
        </div>
        {isToday && <Badge variant="info">{t('Hari Ini')}</Badge>}
      </header>
      {events.length > 0 && (
        <ul className="mt-3 space-y-2">
          {events.map((event) => (
            <EventCard key={event.id} event={event} {...actions} />
          ))}
        </ul>
      )}
      {events.length === 0 && !isLoading && (
        <TovikEmptyState
          picture="/tovik-calendar-empty.png"
          title={t('Tidak ada jadwal pada tanggal ini')}
          description={t('Klik Jadwalkan Meeting untuk menambahkan jadwal baru.')}
          action={
            <Button type="button" variant="secondary" size="sm" onClick={onSchedule}>
              {t('Jadwalkan Meeting')}
            </Button>
          }
        />
      )}
    </section>
  )
}
