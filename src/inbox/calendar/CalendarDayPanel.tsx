import { Badge } from '@/ui/Badge'
import { knownCount } from '@/ui/lists/useArrival'
import { showDate } from '@/ui/translation/dates'
import { useToday } from '@/ui/useToday'
import { useTranslation } from '../texts'
import { EventList, type EventListProps } from './EventList'

/** What stands on the chosen day. */
export function CalendarDayPanel({ day, ...list }: EventListProps & { day: string }) {
  const { t } = useTranslation()
  const count = knownCount(list.events, list.arrival)
  const isToday = useToday() === day
  const title = showDate(day, 'dddd, D MMMM YYYY', t)
  return (
    <section
      aria-label={title}
      className="border-line p-3 @max-4xl:border-t @xl:p-4 @4xl:w-86 @4xl:shrink-0 @4xl:overflow-y-auto @4xl:border-l"
    >
      <header className="flex items-start gap-2">
        <div className="min-w-0 flex-1">
          <h2 className="text-base/5 font-bold">{title}</h2>
          <p className="mt-0.5 min-h-4 text-xs text-quiet">{count !== undefined && t('{{count}} jadwal tercatat', { count })}</p>
        </div>
        {isToday && <Badge variant="info">{t('Hari Ini')}</Badge>}
      </header>
      <EventList
        {...list}
        emptyTitle={t('Tidak ada jadwal pada tanggal ini')}
        emptyText={t('Klik Jadwalkan Meeting untuk menambahkan jadwal baru.')}
      />
    </section>
  )
}
