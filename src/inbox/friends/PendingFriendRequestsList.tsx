/*
 * Lists friend requests in both directions, with the steps that each one allows. `stepsFor` pairs
 * a label and an icon with the caller's handler, and a press runs that handler through the one
 * `useRequest` that all the rows share. Nothing is removed from the list here: a row goes when the
 * caller passes `friendRequests` without it.
 */
import { Check, Clock, type LucideIcon, X } from 'lucide-react'
import type { FriendRequest } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { IconButton } from '@/ui/IconButton'
import { EmptyList } from '@/ui/lists/EmptyList'
import { Facts } from '@/ui/lists/Facts'
import { LongList } from '@/ui/lists/LongList'
import { PersonRow } from '@/ui/lists/PersonRow'
import { type Arrival, knownCount } from '@/ui/lists/useArrival'
import { SectionHeader } from '@/ui/page/SectionHeader'
import { TovikEmptyState } from '@/ui/page/TovikEmptyState'
import { Tooltip } from '@/ui/Tooltip'
import { useTranslation } from '../texts'

/**
 * Gets the whole request, so the caller can choose by which of its fields to answer.
 */
type Answer = (request: FriendRequest) => Promise<Reply>
type PendingFriendRequestsListProps = {
  friendRequests: FriendRequest[]
  arrival: Arrival
  refetch(): void
  onAcceptRequest: Answer
  onRejectRequest: Answer
  onCancelRequest: Answer
}

/** Who would like to become a friend, and whom this person has asked. */
export function PendingFriendRequestsList({ friendRequests, arrival, refetch, ...answers }: PendingFriendRequestsListProps) {
  const { t } = useTranslation()
  // Shared by all the rows, so a problem with any of them appears in the one place above the list.
  // The buttons stay enabled while an answer is under way, which is why requests have to run side
  // by side.
  const answering = useRequest({ sideBySide: true })
  const stepsFor = (request: FriendRequest) => {
    const step = (label: string, icon: LucideIcon, answer: Answer) => ({
      label,
      icon,
      // The promise is dropped on purpose, since the outcome is read from `answering.problem`.
      onClick: () => void answering.ask(() => answer(request)),
    })
    // One can only take back a request of one's own; accepting or rejecting is for the person who
    // was asked.
    if (request.direction === 'outgoing') return [step(t('Batalkan'), X, answers.onCancelRequest)]
    return [step(t('Terima'), Check, answers.onAcceptRequest), step(t('Tolak'), X, answers.onRejectRequest)]
  }
  // The label serves as the key, as it differs between the steps of one row. For a screen reader
  // the name is added, as in "Terima: Budi", because otherwise the buttons of all the rows would
  // sound alike. The check icon also decides which button stands out.
  return (
    <div className="space-y-3">
      <SectionHeader icon={Clock} title={t('Tertunda')} count={knownCount(friendRequests, arrival)} />
      <FormProblem text={answering.problem} />
      {friendRequests.length === 0 && (
        <EmptyList arrival={arrival} onRetry={refetch}>
          <TovikEmptyState
            picture="/tovik-friends-pending-empty.png"
            title={t('Tidak Ada Permintaan Tertunda')}
            description={t('Saat seseorang mengirimkan permintaan pertemanan, permintaannya akan muncul di sini.')}
          />
        </EmptyList>
      )}
      <LongList items={friendRequests} className="-mx-2">
        {(request) => (
          <PersonRow
            person={{ name: request.name, avatar: request.avatar }}
            details={
              <Facts
                facts={[
                  request.username && `@${request.username}`,
                  t(request.direction === 'incoming' ? 'Permintaan Pertemanan Masuk' : 'Permintaan Pertemanan Keluar'),
                ]}
              />
            }
          >
            {stepsFor(request).map(({ label, icon, onClick }) => (
              <Tooltip key={label} label={label} delay={150}>
                <IconButton
                  icon={icon}
                  label={`${label}: ${request.name}`}
                  title={undefined}
                  variant={icon === Check ? 'default' : 'secondary'}
                  className="rounded-full"
                  onClick={onClick}
                />
              </Tooltip>
            ))}
          </PersonRow>
        )}
      </LongList>
    </div>
  )
}
