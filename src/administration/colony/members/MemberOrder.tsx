/*
 * Keeps the ways a member list can be sorted in one table, which feeds both the sorting and the
 * picker. The picker reports the chosen order through onChange and holds no state of its own.
 * Whoever owns the order passes it back in, and to inOrder for the sorted list.
 */
import { ArrowDownUp } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import type { Person } from '@/core/records'
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@/ui/Select'
import { useTranslation } from '../texts'

export type Order = 'joined_desc' | 'joined_asc' | 'name_asc'

/**
 * A member without a date counts as the empty string, which sorts before every date: first under
 * oldest, last under newest.
 */
const joinedAt = ({ joinedAt = '' }: Person): string => joinedAt
/**
 * Dates are compared as plain text, so they need a format whose text order is time order:
 * '2024-01-05' against '2024-02-01' gives -1. Equal dates give 0 and keep their places.
 */
const byDate = (a: Person, b: Person): number => (joinedAt(a) < joinedAt(b) ? -1 : Number(joinedAt(a) > joinedAt(b)))

const orders: { value: Order; label: KnownText; compare(a: Person, b: Person): number }[] = [
  { value: 'joined_desc', label: 'Member Since (Newest)', compare: (a, b) => byDate(b, a) },
  { value: 'joined_asc', label: 'Member Since (Oldest)', compare: byDate },
  { value: 'name_asc', label: 'Alphabetical', compare: (a, b) => a.name.localeCompare(b.name) },
]

/**
 * Sorts a copy, so the caller's array keeps its order.
 */
export const inOrder = (members: Person[], order: Order): Person[] => members.toSorted(orders.find(({ value }) => value === order)?.compare)

export function MemberOrder({ order, onChange }: { order: Order; onChange(order: Order): void }) {
  const { t } = useTranslation()
  // Select hands back a bare string; looking it up in the table turns it into an Order, and an
  // unknown one leaves the current order.
  return (
    <Select value={order} onValueChange={(value) => onChange(orders.find((one) => one.value === value)?.value ?? order)}>
      <SelectTrigger aria-label={t('Sort')} className="w-auto pointer-coarse:h-11">
        <ArrowDownUp aria-hidden className="size-4 text-quiet" strokeWidth={1.75} />
        <SelectValue />
      </SelectTrigger>
      <SelectContent align="end">
        {orders.map(({ value, label }) => (
          <SelectItem key={value} value={value}>
            {t(label)}
          </SelectItem>
        ))}
      </SelectContent>
    </Select>
  )
}
