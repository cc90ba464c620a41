/*
 * Lets people tick members and tells how many are ticked. All three components share one live set
 * of ids: SelectAll and SelectionTick write to it, and each component subscribes to it by itself.
 * A row subscribes only to whether its own id is in the set, while the head and the count follow
 * the whole set.
 */
import { useSyncExternalStore } from 'react'
import { type LiveValue, useLiveValue } from '@/core/liveValue'
import type { Person } from '@/core/records'
import { Checkbox } from '@/ui/Checkbox'
import { useTranslation } from '../texts'
import { memberColumns, wideCell } from './memberColumns'

/** Ids of members. It lives beside the list, so that a tick draws one row and not thousands. */
export type Selection = LiveValue<ReadonlySet<string>>

/** The heads of the columns, and a tick for everybody who is listed. */
export function SelectAll({ selection, members }: { selection: Selection; members: Person[] }) {
  const { t } = useTranslation()
  // Only the counts are compared, so the set should hold ids of listed members alone. With 3
  // members, 3 ids show a tick and a press empties the set; with 2 ids a press selects all 3.
  const isAll = useLiveValue(selection).size === members.length
  return (
    <div className={`${memberColumns} mt-4 h-8 border-b border-line text-xs font-semibold text-quiet`}>
      <Checkbox
        aria-label={t('Pilih semua')}
        checked={isAll}
        onCheckedChange={() => selection.write(new Set(isAll ? [] : members.map(({ id }) => id)))}
      />
      <span>{t('Name')}</span>
      <span className={wideCell}>{t('Member Since')}</span>
      <span className={wideCell}>{t('Joined Quorvane')}</span>
      <span>{t('Roles')}</span>
      <span className="sr-only">{t('Actions')}</span>
    </div>
  )
}

export function SelectionTick({ selection, id, label }: { selection: Selection; id: string; label: string }) {
  // The snapshot is a boolean, so React redraws this row only when its own answer flips, not at
  // every write.
  const isChosen = useSyncExternalStore(selection.watch, () => selection.read().has(id))
  const toggle = () =>
    selection.write((latest) => {
      // Works on a copy, because the set is read-only to its readers and a changed one has to be a
      // new object to be noticed.
      const next = new Set(latest)
      // delete returns false when the id wasn't there, which is the case in which it must be
      // added.
      if (!next.delete(id)) next.add(id)
      return next
    })
  return <Checkbox aria-label={label} checked={isChosen} onCheckedChange={toggle} />
}

export function SelectionCount({ selection, count }: { selection: Selection; count: number }) {
  const { t } = useTranslation()
  // With nothing ticked the second part is false and filtered out, so no separator is left
  // hanging.
  const { size } = useLiveValue(selection)
  return (
    <p role="status" className="mt-3 text-xs text-quiet tabular-nums">
      {[t('Menampilkan {{count}} anggota', { count }), size > 0 && t('{{count}} dipilih', { count: size })].filter(Boolean).join(' · ')}
    </p>
  )
}
