/*
 * Lists the people whom a search found and gives each row one state: one's own account, a friend,
 * already asked, or a button that sends a request. The state is worked out anew on each render,
 * and the first that fits wins. A request that went through is reported by `onSent`, and the
 * longer `sentIds` that comes back replaces the button.
 */
import { Check, UserRoundPlus } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { samePerson } from '@/core/people'
import { nameInMail } from '@/core/services/personFields'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { LongList } from '@/ui/lists/LongList'
import { PersonRow } from '@/ui/lists/PersonRow'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useTranslation } from '../texts'
import type { AddFriendDialogProps } from './AddFriendDialogProps'
import type { FoundPerson } from './usePeopleSearch'

export type FoundPeopleProps = Omit<AddFriendDialogProps, 'open' | 'onOpenChange' | 'people'> & {
  results: FoundPerson[]
  /** Whom this dialog has sent a request. */
  sentIds: string[]
  onSent(id: string): void
}

/**
 * Ignores case, so "Budi" matches "budi". The check for a username is needed because two missing
 * ones would both become undefined and count as equal.
 */
const isCalled =
  ({ username }: FoundPerson) =>
  (other: { username: string | null }): boolean =>
    Boolean(username) && username?.toLowerCase() === other.username?.toLowerCase()

/** People who were looked for, each with what they are to this person already. */
export function FoundPeople({ results, sentIds, onSent, currentUser, allFriends, friendRequests, onAddFriend }: FoundPeopleProps) {
  const { t } = useTranslation()
  // One id is enough, since all the buttons are disabled while a request runs; it only picks the
  // row that shows it.
  const [sendingId, setSendingId] = useState('')
  const sending = useRequest()

  const add = async ({ id, name, username }: FoundPerson) => {
    setSendingId(id)
    // A request that failed is not reported, so its button can be pressed again.
    if (await sending.ask(() => onAddFriend(username || name, id))) onSent(id)
    setSendingId('')
  }

  const stateOf = (person: FoundPerson): ReactNode => {
    const { id } = person
    if (samePerson(person, currentUser)) return <State>{t('Akun Anda')}</State>
    // The username counts as well as the id, because a friend may be listed with an empty id.
    if (allFriends.some((friend) => friend.id === id || isCalled(person)(friend)))
      return (
        <State>
          <Check aria-hidden className="size-3.5 text-ok-text" strokeWidth={2.25} />
          {t('Teman')}
        </State>
      )
    const asked = friendRequests.filter(({ direction }) => direction === 'outgoing')
    // `sentIds` also covers people without a username, whom `isCalled` can't match.
    if (sentIds.includes(id) || asked.some(isCalled(person))) return <State>{t('Terkirim')}</State>
    return (
      <Button
        type="button"
        size="sm"
        aria-label={`${t('Tambah')} ${person.name}`}
        loading={sendingId === id}
        disabled={sending.isRunning}
        onClick={() => void add(person)}
      >
        <UserRoundPlus aria-hidden />
        {t('Tambah')}
      </Button>
    )
  }

  return (
    <>
      <h3 className={`${TYPOGRAPHY.SECTION_MUTED} px-2 pb-1`}>{`${t('Hasil Pencarian')} (${results.length})`}</h3>
      <div className="mx-2">
        <FormProblem text={sending.problem} />
      </div>
      <LongList items={results}>
        {(person) => (
          <PersonRow
            person={person}
            details={<p className="truncate">@{person.username || nameInMail(person.email) || person.id.slice(0, 8)}</p>}
          >
            {stateOf(person)}
          </PersonRow>
        )}
      </LongList>
    </>
  )
}

const State = ({ children }: { children: ReactNode }) => (
  <span className="flex items-center gap-1 pr-1 text-xs font-medium text-quiet">{children}</span>
)
