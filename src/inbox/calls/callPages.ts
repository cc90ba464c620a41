import dayjs from 'dayjs'
import { anyContains } from '@/core/anyContains'
import type { CallLogEntry } from '@/core/records'
import { showDate } from '@/ui/translation/dates'
import type { Translate } from '@/ui/translation/translate'
import { dayFormat, localDay } from '../days'

export const callLogsPageSize = 10

type CallFilter = { isMissedOnly: boolean; search: string; day: string }

export function listCalls(calls: CallLogEntry[], { isMissedOnly, search, day }: CallFilter): CallLogEntry[] {
  return calls
    .filter(({ peerName, hubName }) => anyContains([peerName, hubName], search))
    .filter(({ type }) => !isMissedOnly || type === 'missed')
    .filter(({ timestamp }) => !day || localDay(timestamp) === day)
}

/** A page that is no longer there becomes the last one. */
export function pageOfCalls(calls: CallLogEntry[], wanted: number) {
  const pageCount = Math.max(1, Math.ceil(calls.length / callLogsPageSize))
  const page = Math.min(wanted, pageCount)
  const start = (page - 1) * callLogsPageSize
  const items = calls.slice(start, start + callLogsPageSize)
  return { page, pageCount, items, first: start + 1, last: start + items.length }
}

type CallLogDayGroup = { dateKey: string; items: CallLogEntry[] }

/** One group for each day, in the order in which the days first come up. */
export function groupByDay(calls: CallLogEntry[]): CallLogDayGroup[] {
  const days = new Map<string, CallLogEntry[]>()
  for (const call of calls) {
    const day = localDay(call.timestamp)
    days.set(day, [...(days.get(day) ?? []), call])
  }
  return [...days].map(([dateKey, items]) => ({ dateKey, items }))
}

/** Days have names as long as they are near. */
export function dayTitle(day: string, today: string, t: Translate): string {
  if (day === today) return t('Hari Ini')
  if (day === dayjs(today).subtract(1, 'day').format(dayFormat)) return t('Kemarin')
  return showDate(day, 'dddd, DD MMMM YYYY', t)
}
