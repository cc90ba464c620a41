/*
 * Invites people to the active colony, from a list that can be searched, by a typed name or by a
 * link to copy. The outer dialog keeps the marks of sent invitations, and People inside it keeps
 * the search and the running invitation. Typing filters the candidates, and the rows take their
 * standing from the members and the marks. Results of inviting and of the wider search meet in
 * invitationOutcome, which feeds the notice, the problem and the not-found box.
 */
import { LoaderCircle, UserRoundPlus } from 'lucide-react'
import { useState } from 'react'
import { withoutAt } from '@/core/people'
import type { Colony, Person } from '@/core/records'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { EmptyState } from '@/ui/page/EmptyState'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useCopied } from '@/ui/useCopied'
import { inviteLinkOf } from '../inviteLinkOf'
import { useTranslation } from '../texts'
import { unsentStanding } from '../unsentStanding'
import { InviteCandidateRow, type Standing } from './InviteCandidateRow'
import { InviteLink } from './InviteLink'
import { InviteSearch } from './InviteSearch'
import { type Candidate, findCandidates, isMeant } from './inviteCandidates'
import { UserNotFound } from './UserNotFound'
import { useColonyInvitation } from './useColonyInvitation'
import { useInviteCandidates } from './useInviteCandidates'

type InviteToColonyDialogProps = {
  isInviteOpen: boolean
  setIsInviteOpen(isOpen: boolean): void
  activeColony: Colony | undefined
  members: Person[]
}

export function InviteToColonyDialog({ isInviteOpen, setIsInviteOpen, ...props }: InviteToColonyDialogProps) {
  const { t } = useTranslation()
  // Kept here and not in People, whose state ends with each closing. When the dialog opens again,
  // the rows still show who has been invited.
  const [invited, setInvited] = useState<string[]>([]) // known for as long as the page lives
  return (
    <Dialog open={isInviteOpen} onOpenChange={setIsInviteOpen}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle className="flex items-start gap-2">
            <UserRoundPlus aria-hidden className="mt-0.5 size-4.5 shrink-0 text-link" />
            <span className="line-clamp-2">
              {t('Undang Teman ke Colony')} {props.activeColony?.name ?? 'Colony'}
            </span>
          </DialogTitle>
          <DialogDescription>
            {t('Pilih pengguna di bawah atau cari username untuk mengirimkan undangan colony tertunda.')}
          </DialogDescription>
        </DialogHeader>
        <People {...props} invited={invited} onInvited={(mark) => setInvited((marks) => [...marks, mark])} />
        <DialogFooter className="mt-5">
          <Button type="button" variant="secondary" onClick={() => setIsInviteOpen(false)}>
            {t('Selesai')}
          </Button>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  )
}

/**
 * The open state stays with the dialog around it: People needs only the colony and its members.
 */
type PeopleProps = Omit<InviteToColonyDialogProps, 'isInviteOpen' | 'setIsInviteOpen'> & {
  /** Colony and person of each invitation that went out from here. */
  invited: string[]
  onInvited(mark: string): void
}

/** Lives as long as the dialog is open: the next one begins with an empty search. */
function People({ activeColony: colony, members, invited, onInvited }: PeopleProps) {
  const { t } = useTranslation()
  const { isInvitingUsername, handleInviteByUsername, invitationOutcome, setInvitationOutcome } = useColonyInvitation(colony, t)
  const { notice, problem, userNotFound } = invitationOutcome
  const [search, setSearch] = useState('')
  // The id of the row being invited, or '' when none is. While isInvitingUsername is true, ''
  // means that the invitation came from the typed name, and the spinner then stands in the search
  // form.
  const [invitingId, setInvitingId] = useState('')
  const { candidates, isLoading, searchMore } = useInviteCandidates(members)
  const { isCopied, copy } = useCopied()
  // Asked once or more for each person, by the sorting below and by standingOf, so a set spares a
  // walk through the members each time.
  const memberIds = new Set(members.map(({ id }) => id))
  const found = findCandidates(candidates, search)
  // Members go last, since they can't be invited, and both halves keep their order. With A and C
  // as members, A, B, C, D becomes B, D, A, C. inviteTyped relies on this, as it looks at the
  // first one only.
  const shown = [...found.filter(({ id }) => !memberIds.has(id)), ...found.filter(({ id }) => memberIds.has(id))]
  // The colony is part of the mark because the marks outlive a change of colony: 'c1 u7' doesn't
  // make u7 look invited in c2.
  const markOf = ({ id }: Candidate) => `${colony?.id} ${id}`

  // Membership is asked first: whoever was invited and has joined since counts as a member, though
  // the mark is still there.
  const standingOf = (person: Candidate): Standing => {
    if (memberIds.has(person.id)) return 'member'
    return invited.includes(markOf(person)) ? 'invited' : 'open'
  }
  // Each change of the text also drops the last notice, problem and not-found box, as they spoke
  // of an earlier search.
  const find = (text: string) => {
    setSearch(text)
    setInvitationOutcome({})
  }
  // Handles three answers: null when the service didn't answer, false when nobody was found, and
  // true, which needs no message. Null has to be checked first, because `!null` is true as well
  // and would report a failed connection as an unknown person.
  const findMore = async () => {
    const isFound = await searchMore(search)
    if (isFound === null) setInvitationOutcome({ problem: t('Layanan tidak menjawab. Periksa koneksi Anda, lalu coba lagi.') })
    else if (!isFound) setInvitationOutcome({ userNotFound: withoutAt(search) })
  }
  // Sets the id before waiting, so that the spinner appears in this row and not in the search
  // form. Someone without a username is invited by name, with the id passed along in both cases.
  // The mark is added only after a truthy answer, so a failed invitation leaves the row open for
  // another try.
  const invite = async (person: Candidate) => {
    setInvitingId(person.id)
    if (await handleInviteByUsername(person.username || person.name, person.id)) onInvited(markOf(person))
    setInvitingId('')
  }
  const inviteTyped = async () => {
    const [first] = shown
    // Unless the first row is exactly who was typed, the text itself is sent as a name. 'ANA'
    // means a first row named 'Ana', but 'an' doesn't and goes out as 'an'. Success clears the
    // field with setSearch and not with find, which would wipe the outcome just reported.
    if (!first || !isMeant(first, search)) return (await handleInviteByUsername(search)) && setSearch('')
    // A member or someone already invited is passed over, and the text stays in the field.
    if (standingOf(first) === 'open') await invite(first)
  }
  // Serves the link field and the not-found box alike. They share one isCopied, so both show the
  // copied state together.
  const copyLink = () => {
    copy(inviteLinkOf(colony))
    toast.success(t('Tautan undangan berhasil disalin! 📋'))
  }

  return (
    <>
      <InviteSearch
        search={search}
        onSearch={find}
        onSubmit={inviteTyped}
        isOff={isInvitingUsername}
        isInviting={isInvitingUsername && !invitingId}
      />
      <div className="mt-4 flex h-4 shrink-0 items-center gap-2">
        <h3 className={TYPOGRAPHY.LABEL_INPUT}>{`${t('Pilih pengguna')} (${shown.length})`}</h3>
        {isLoading && <LoaderCircle aria-hidden className="size-3.5 animate-spin text-quiet" />}
        <p role="status" className="ml-auto truncate text-xs font-medium text-ok-text">
          {notice}
        </p>
      </div>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: it scrolls, also where none of its rows has a button */}
      <ul tabIndex={0} aria-label={t('Pilih pengguna')} className="-mx-2 mt-1.5 max-h-55 min-h-24 overflow-y-auto -outline-offset-2">
        {shown.map((person) => (
          <InviteCandidateRow
            key={person.id}
            person={person}
            standing={standingOf(person)}
            isInviting={invitingId === person.id}
            isOff={isInvitingUsername}
            onInvite={invite}
          />
        ))}
        {shown.length === 0 && !isLoading && <Nobody hasSearch={search.trim() !== ''} onFindMore={findMore} />}
      </ul>
      <FormProblem text={problem} />
      {userNotFound && <UserNotFound username={userNotFound} isCopied={isCopied} onCopy={copyLink} />}
      {colony?.inviteCode && <InviteLink link={inviteLinkOf(colony)} isCopied={isCopied} onCopy={copyLink} />}
      {colony?.delivery && <p className="mt-4 text-sm text-quiet">{`${t('Tautan Undangan Colony')}: ${unsentStanding(colony, t)}`}</p>}
    </>
  )
}

/**
 * Fills the empty list once loading is over. With a search it offers to look among all users,
 * without one there is nothing to look for and the button is left out.
 */
function Nobody({ hasSearch, onFindMore }: { hasSearch: boolean; onFindMore(): void }) {
  const { t } = useTranslation()
  return (
    <EmptyState
      compact
      className="py-4 sm:py-4"
      title={t(hasSearch ? 'Tidak ada pengguna yang cocok dengan pencarian.' : 'Belum ada daftar pengguna.')}
      action={
        hasSearch && (
          <Button type="button" variant="link" size="sm" onClick={onFindMore}>
            {t('Cari di antara semua pengguna...')}
          </Button>
        )
      }
    />
  )
}
