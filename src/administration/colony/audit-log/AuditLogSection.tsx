/*
 * Shows a colony's audit log, filtered by who acted and by kind of action, with at most one entry
 * unfolded. The log is loaded through a service list, and entries announced by colony events are
 * put into that same list, so both filters and the choice of names take in new entries without
 * further work. The state kept here is the two filters and the id of the open entry.
 */
import { ScrollText } from 'lucide-react'
import { useState } from 'react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { coloniesApi } from '@/core/services/coloniesApi'
import { EmptyList } from '@/ui/lists/EmptyList'
import { FilterSelect } from '@/ui/lists/FilterSelect'
import { LongList } from '@/ui/lists/LongList'
import { useServiceList } from '@/ui/lists/useServiceList'
import { EmptyState } from '@/ui/page/EmptyState'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { useTranslation } from '../texts'
import { useColonyEvent } from '../useColonyEvent'
import { AuditRow } from './AuditRow'
import { type AuditFilter, auditFilters, normalizeAuditAction } from './auditActions'

/** Who changed what, newest first, as it happens. */
export default function AuditLogSection({ activeColony: colony }: SectionProps) {
  const { t } = useTranslation()
  const log = useServiceList(colony.id, () => coloniesApi.loadAuditLog(colony.id))
  const [actor, setActor] = useState('all')
  const [filter, setFilter] = useState<AuditFilter>('all')
  // One id for the whole list, so opening an entry closes the one before.
  const [openId, setOpenId] = useState('')

  // Puts the entry in front and drops an older copy with the same id, so one that was both loaded
  // and announced is not shown twice. With e2, e1 in the list, e3 gives e3, e2, e1; a second e2
  // gives e2, e1 again.
  useColonyEvent(colony.id, 'COMMUNITY_AUDIT_LOG_ENTRY', (entry) =>
    log.setList((list) => [entry, ...list.filter(({ id }) => id !== entry.id)]),
  )

  // Names come from the entries at hand, not from the members, so somebody without an entry can't
  // be chosen. Empty names are dropped, and the sort works on a fresh array, leaving the log's
  // order alone.
  const actors = [...new Set(log.list.map(({ actorName }) => actorName).filter(Boolean))].sort((a, b) => a.localeCompare(b))
  // The fallback satisfies the type of find; it matches any text, as the 'all' filter does.
  const pattern = auditFilters.find(({ value }) => value === filter)?.pattern ?? /^/
  // Both filters must agree. The pattern is tested against the normalized type, not the raw
  // action, so an action named 'MEMBER_BAN_ADD' is judged as 'member_ban' and found under
  // moderation.
  const found = log.list.filter(
    ({ action, actorName }) => (actor === 'all' || actorName === actor) && pattern.test(normalizeAuditAction(action)),
  )

  // The three blocks exclude each other: entries found, entries there but none fitting the
  // filters, and an empty log. Just the last one involves the loading state and a retry. The
  // list's key joins both filters, so changing either mounts it afresh.
  return (
    <div className="max-w-3xl">
      <SettingsSection
        title={t('Audit Log')}
        hint={t('Catatan aktivitas administratif dan moderasi colony secara realtime.')}
        action={
          <div className="flex gap-2">
            <FilterSelect
              label={t('Filter by User')}
              options={[{ value: 'all', label: t('All Users') }, ...actors.map((name) => ({ value: name, label: name }))]}
              value={actor}
              onChange={setActor}
            />
            <FilterSelect<AuditFilter>
              label={t('Filter by Action')}
              options={auditFilters.map(({ value, label }) => ({ value, label: t(label) }))}
              value={filter}
              onChange={setFilter}
            />
          </div>
        }
      >
        {found.length > 0 && (
          <LongList key={`${actor} ${filter}`} items={found} className="mt-3">
            {(entry) => (
              <AuditRow
                entry={entry}
                isOpen={entry.id === openId}
                onToggle={() => setOpenId((latest) => (latest === entry.id ? '' : entry.id))}
              />
            )}
          </LongList>
        )}
        {found.length === 0 && log.list.length > 0 && (
          <p role="status" className="py-12 text-center text-sm text-quiet">
            {t('Tidak ada riwayat tindakan yang cocok dengan filter.')}
          </p>
        )}
        {log.list.length === 0 && (
          <EmptyList arrival={log.arrival} onRetry={log.refetch}>
            <EmptyState
              compact
              icon={<ScrollText aria-hidden strokeWidth={1.75} />}
              title={t('Belum ada log aktivitas')}
              description={t(
                'Setiap perubahan penting seperti pembaruan colony, peran anggota, saluran, dan tindakan moderasi akan dicatat di sini.',
              )}
            />
          </EmptyList>
        )}
      </SettingsSection>
    </div>
  )
}
