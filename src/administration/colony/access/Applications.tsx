/*
 * Lists the applications to a colony, narrowed by status, and lets pending ones be approved or
 * rejected. The list belongs to the caller and is changed through its setList, so a decision made
 * here also reaches the caller's count of pending ones. Filter and running decision are local
 * state. Answers are stored under question ids, and the questions passed in give them back their
 * wording.
 */
import { Check, Inbox, X } from 'lucide-react'
import { useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import type { AccessSettings, Application } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { EmptyList } from '@/ui/lists/EmptyList'
import { FilterSelect } from '@/ui/lists/FilterSelect'
import { LongList } from '@/ui/lists/LongList'
import type { useServiceList } from '@/ui/lists/useServiceList'
import { EmptyState } from '@/ui/page/EmptyState'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { showDate } from '@/ui/translation/dates'
import { useTranslation } from '../texts'

type Status = Application['status']

/**
 * Label and badge look per status; the Record type demands an entry for each status the records
 * know.
 */
const statuses: Record<Status, { label: KnownText; look: 'warning' | 'success' | 'destructive' }> = {
  pending: { label: 'Pending', look: 'warning' },
  approved: { label: 'Approved', look: 'success' },
  rejected: { label: 'Rejected', look: 'destructive' },
}
/**
 * An array because the order shown matters. Unlike the table above, it is not checked for
 * completeness, so a new status has to be added here by hand.
 */
const filters: { value: Status | 'all'; label: KnownText }[] = [
  { value: 'all', label: 'Semua' },
  { value: 'pending', label: 'Pending' },
  { value: 'approved', label: 'Approved' },
  { value: 'rejected', label: 'Rejected' },
]

type ApplicationsProps = {
  colonyId: string
  /**
   * The whole list object rather than its items, since the arrival state, refetch and setList are
   * needed as well.
   */
  applications: ReturnType<typeof useServiceList<Application>>
  /**
   * Used for wording alone. An answer whose question is no longer among them is shown under its
   * bare id.
   */
  questions: AccessSettings['screeningQuestions']
  /** How many wait for a decision. */
  pending: number
}

/** Who wants to come in. */
export function Applications({ colonyId, applications, questions, pending }: ApplicationsProps) {
  const { t } = useTranslation()
  const [filter, setFilter] = useState<Status | 'all'>('all')
  const deciding = useRequest({ sideBySide: true })
  // Id of the application decided last; its two buttons are disabled as long as it is held here,
  // which keeps a double click from sending the decision twice.
  const [decidingId, setDecidingId] = useState('')
  // Derived on each render, so under the 'pending' filter an application leaves the view as soon
  // as its status changes.
  const found = applications.list.filter(({ status }) => filter === 'all' || status === filter)

  // Sends one decision and, once it has succeeded, writes the new status into the list without
  // loading it again.
  const decide = async ({ id }: Application, status: 'approved' | 'rejected') => {
    const isApproved = status === 'approved'
    // Picks the method by name but calls it on coloniesApi in the same expression, so it keeps its
    // this. Wrapped in a function because ask is the one to start it.
    const request = () => coloniesApi[isApproved ? 'approveColonyApplication' : 'rejectColonyApplication'](colonyId, id)
    setDecidingId(id)
    const answer = await deciding.ask(request, t(isApproved ? 'Gagal menyetujui permohonan' : 'Gagal menolak permohonan'))
    // Runs before the answer is looked at, so after a failure the buttons can be used again.
    setDecidingId('')
    // A falsy answer leaves the list alone, and the application stays pending. Working from the
    // latest list rather than the one seen at the click keeps other decisions that landed
    // meanwhile. With three pending, approving one copies that entry with 'approved' and the
    // caller's count falls to 2.
    if (answer) applications.setList((list) => list.map((one) => (one.id === id ? { ...one, status } : one)))
  }

  // Keying the list by filter makes React mount it afresh on a change of filter, so nothing it
  // holds for the former items carries over. When nothing is found, the description depends on
  // why: no applications at all, or none pending any more. For another filter, say 'rejected' with
  // 4 approved ones, the expression gives false and no description is passed.
  return (
    <SettingsSection
      title={
        <span className="flex flex-wrap items-center gap-2">
          {t('Permohonan Masuk')}
          {pending > 0 && <Badge variant="info">{`${pending} ${t('Pending')}`}</Badge>}
        </span>
      }
      hint={t('Tentukan siapa yang diterima.')}
      action={
        <FilterSelect<Status | 'all'>
          label={t('Permohonan Masuk')}
          options={filters.map(({ value, label }) => ({ value, label: t(label) }))}
          value={filter}
          onChange={setFilter}
        />
      }
    >
      <FormProblem text={deciding.problem} />
      {found.length > 0 ? (
        <LongList key={filter} items={found} className="mt-3 space-y-2">
          {(application) => (
            <li className="rounded-xl border border-line px-4 py-3">
              <div className="flex flex-wrap items-center gap-3">
                <UserAvatar name={application.userName} imageUrl={application.userAvatar} size={36} />
                <div className="min-w-48 flex-1">
                  <p className="flex items-center gap-2 text-sm font-semibold">
                    <span className="truncate">{application.userName}</span>
                    <Badge variant={statuses[application.status].look}>{t(statuses[application.status].label)}</Badge>
                  </p>
                  <p className="text-xs text-quiet tabular-nums">
                    ID: {application.userId.slice(0, 8)} · {showDate(application.createdAt, 'D MMM YYYY, HH:mm', t)}
                  </p>
                </div>
                {application.status === 'pending' && (
                  <div className="ml-auto flex gap-2">
                    <Button
                      type="button"
                      size="sm"
                      disabled={decidingId === application.id}
                      onClick={() => decide(application, 'approved')}
                    >
                      <Check aria-hidden />
                      {t('Setujui')}
                    </Button>
                    <Button
                      type="button"
                      variant="secondary"
                      size="sm"
                      disabled={decidingId === application.id}
                      onClick={() => decide(application, 'rejected')}
                    >
                      <X aria-hidden />
                      {t('Tolak')}
                    </Button>
                  </div>
                )}
              </div>
              {Object.keys(application.answers ?? {}).length > 0 && (
                <dl className="mt-3 border-t border-line pt-2 text-sm">
                  <dt className="text-xs font-semibold text-quiet">{t('Jawaban Seleksi:')}</dt>
                  {Object.entries(application.answers).map(([id, answer]) => (
                    <dd key={id} className="mt-1.5 wrap-anywhere">
                      <span className="block text-xs text-quiet">{questions.find((one) => one.id === id)?.question ?? id}:</span>
                      {answer}
                    </dd>
                  ))}
                </dl>
              )}
            </li>
          )}
        </LongList>
      ) : (
        <EmptyList arrival={applications.arrival} onRetry={applications.refetch}>
          <EmptyState
            compact
            icon={<Inbox aria-hidden strokeWidth={1.75} />}
            title={t('Tidak ada permohonan keanggotaan')}
            description={
              applications.list.length === 0
                ? t('Belum ada pengguna yang mengajukan permohonan.')
                : filter === 'pending' && t('Semua permohonan telah ditindaklanjuti.')
            }
          />
        </EmptyList>
      )}
    </SettingsSection>
  )
}
