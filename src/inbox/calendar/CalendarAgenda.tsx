import { ScrollArea } from '@/ui/page/ScrollArea'
import { useTranslation } from '../texts'
import { EventList, type EventListProps } from './EventList'

/** Everything that is still to come, the next first. */
export function CalendarAgenda(list: EventListProps) {
  const { t } = useTranslation()
  const count = list.arrival === 'here' ? ` (${list.events.length})` : ''
  return (
    <ScrollArea>
      <section className="mx-auto w-full max-w-190 px-3 py-4 sm:px-4">
        <h2 className="text-base/5 font-bold">{t('Semua Agenda Mendatang') + count}</h2>
        <EventList
          {...list}
          isInAgenda
          emptyTitle={t('Belum ada agenda meeting atau tugas')}
          emptyText={t('Jadwalkan rapat komunitas, atau catat pesan yang Anda kirim sendiri.')}
        />
      </section>
    </ScrollArea>
  )
}
