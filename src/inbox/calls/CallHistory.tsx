/*
 * Draws one page of the call history, grouped by day, with a heading above and page buttons below.
 * The calls come in already filtered; pageOfCalls cuts out the wanted page and groupByDay splits
 * only that page. The page number belongs to the parent, which hears of each step through
 * onPageChange.
 */
import { CalendarDays, ChevronLeft, ChevronRight } from 'lucide-react'
import type { ReactNode } from 'react'
import type { CallLogEntry } from '@/core/records'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { type Arrival, knownCount } from '@/ui/lists/useArrival'
import { showDate } from '@/ui/translation/dates'
import { useToday } from '@/ui/useToday'
import { useTranslation } from '../texts'
import { callLogsPageSize, dayTitle, groupByDay, pageOfCalls } from './callPages'

type CallHistoryProps = {
  /** What is left of all calls after the filters. */
  calls: CallLogEntry[]
  /**
   * Decides, together with the calls, whether the heading can show a count yet.
   */
  arrival: Arrival
  /** The only day whose calls are listed. */
  day: string
  /**
   * The wanted page, counted from 1. It may lie past the end after the list has shrunk.
   */
  page: number
  onPageChange(page: number): void
  /** Stands in the place of an empty list. */
  empty: ReactNode
  /** Draws one call. */
  children(call: CallLogEntry): ReactNode
}

/**
 * The day serves only the badge in the heading here; nothing is filtered by it. What `children`
 * returns goes straight into a list, so it should be a list item with its own key.
 */
export function CallHistory({ calls, arrival, day, page: wantedPage, onPageChange, empty, children }: CallHistoryProps) {
  const { t } = useTranslation()
  const today = useToday()
  // Undefined as long as the number isn't known; the heading then stands without one.
  const count = knownCount(calls, arrival)
  // From here on the page is the one really shown. With 23 calls and a wanted page 9 it is 3,
  // showing 21 to 23, and the button back leads to 2, not to 8. As days are grouped after the cut,
  // a day that runs over a page's end comes up on both pages, each time with the count of its
  // calls on that page.
  const { page, pageCount, items, first, last } = pageOfCalls(calls, wantedPage)
  return (
    <section className="mt-4 first:mt-0">
      <header className="flex min-h-6 flex-wrap items-center gap-2">
        <h2 className="text-sm font-semibold">
          {count === undefined ? t('Riwayat Panggilan Terakhir') : `${t('Riwayat Panggilan Terakhir')} (${count})`}
        </h2>
        {day && <Badge variant="info">{`${t('Filter')}: ${showDate(day, 'DD MMM YYYY', t)}`}</Badge>}
        {calls.length > 0 && (
          <span className="ml-auto text-xs text-quiet tabular-nums">
            {t('Halaman {{page}} dari {{count}}', { page, count: pageCount })}
          </span>
        )}
      </header>
      {calls.length === 0 && empty}
      {groupByDay(items).map((group) => (
        <section key={group.dateKey} className="mt-3">
          <h3 className="flex items-center gap-1.5 px-2 text-2xs font-bold tracking-wide text-quiet uppercase">
            <CalendarDays aria-hidden className="size-3.5" />
            <span>{dayTitle(group.dateKey, today, t)}</span>
            <span className="tabular-nums">{`(${group.items.length})`}</span>
            <span aria-hidden className="ml-1 h-px flex-1 bg-line" />
          </h3>
          <ul className="mt-1">{group.items.map(children)}</ul>
        </section>
      ))}
      {calls.length > callLogsPageSize && (
        <nav aria-label={t('Halaman')} className="mt-3 flex items-center gap-2 border-t border-line pt-3 text-xs text-quiet tabular-nums">
          <span className="min-w-0 flex-1">
            {t('Menampilkan {{first}}-{{last}} dari {{count}} panggilan', { first, last, count: calls.length })}
          </span>
          <Button type="button" variant="secondary" size="sm" disabled={page === 1} onClick={() => onPageChange(page - 1)}>
            <ChevronLeft aria-hidden />
            <span className="max-sm:sr-only">{t('Sebelumnya')}</span>
          </Button>
          <span>
            <b className="text-foreground">{page}</b> / <span>{pageCount}</span>
          </span>
          <Button type="button" variant="secondary" size="sm" disabled={page === pageCount} onClick={() => onPageChange(page + 1)}>
            <span className="max-sm:sr-only">{t('Berikutnya')}</span>
            <ChevronRight aria-hidden />
          </Button>
        </nav>
      )}
    </section>
  )
}
