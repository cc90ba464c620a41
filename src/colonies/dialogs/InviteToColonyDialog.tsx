import { Copy, LoaderCircle, Search, TriangleAlert, UserRoundPlus } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import type { Colony, Person } from '@/core/records'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { Input } from '@/ui/Input'
import { EmptyState } from '@/ui/page/EmptyState'
import { TYPOGRAPHY } from '@/ui/tokens'
import type { Translate } from '@/ui/translation/translate'
import { useCopied } from '@/ui/useCopied'
import { InviteCandidateRow, type Standing } from './InviteCandidateRow'
import { InviteLink } from './InviteLink'
import { type Candidate, findCandidates, isMeant } from './inviteCandidates'
import { inviteLinkOf } from './inviteLinkOf'
import type { InvitationOutcome } from './useColonyInvitation'
import { useInviteCandidates } from './useInviteCandidates'

type InviteFormProps = {
  activeColony: Colony | undefined
  members: Person[]
  isInvitingUsername: boolean
  invitationOutcome: InvitationOutcome
  setInvitationOutcome(outcome: InvitationOutcome): void
  handleInviteByUsername(username: string, userId?: string): Promise<boolean>
  t: Translate
}

type InviteToColonyDialogProps = InviteFormProps & { isInviteOpen: boolean; setIsInviteOpen(isOpen: boolean): void }

export function InviteToColonyDialog({ isInviteOpen, setIsInviteOpen, ...props }: InviteToColonyDialogProps) {
  const [invited, setInvited] = useState<string[]>([]) // known for as long as the page lives
  const changeOpen = (isOpen: boolean) => {
    props.setInvitationOutcome({})
    setIsInviteOpen(isOpen)
  }
  return (
    <Dialog open={isInviteOpen} onOpenChange={changeOpen}>
      <DialogContent>
        <InviteForm
          {...props}
          invited={invited}
          onInvited={(mark) => setInvited((marks) => [...marks, mark])}
          onClose={() => changeOpen(false)}
        />
      </DialogContent>
    </Dialog>
  )
}

/** Lives as long as the dialog is open: the next one begins with an empty search. */
function InviteForm({
  activeColony: colony,
  members,
  isInvitingUsername,
  invitationOutcome: { notice, problem, userNotFound },
  setInvitationOutcome,
  handleInviteByUsername,
  invited,
  onInvited,
  onClose,
  t,
}: InviteFormProps & { invited: string[]; onInvited(mark: string): void; onClose(): void }) {
  const [search, setSearch] = useState('')
  const [invitingId, setInvitingId] = useState('')
  const { candidates, isLoading, searchMore } = useInviteCandidates(members)
  const { isCopied, copy } = useCopied()
  const shown = findCandidates(candidates, search)
  const markOf = ({ id }: Candidate) => `${colony?.id} ${id}`

  const standingOf = (person: Candidate): Standing => {
    if (members.some(({ id }) => id === person.id)) return 'member'
    return invited.includes(markOf(person)) ? 'invited' : 'open'
  }
  const invite = async (person: Candidate) => {
    setInvitingId(person.id)
    if (await handleInviteByUsername(person.username || person.name, person.id)) onInvited(markOf(person))
    setInvitingId('')
  }
  const submit = async (event: FormEvent) => {
    event.preventDefault()
    const [first] = shown
    if (first && isMeant(first, search)) return standingOf(first) === 'open' && invite(first)
    if (await handleInviteByUsername(search)) setSearch('')
  }
  const copyLink = () => {
    copy(inviteLinkOf(colony))
    toast.success(t('Tautan undangan berhasil disalin! 📋'))
  }
  const findMore = async () => {
    if (!(await searchMore(search))) setInvitationOutcome({ userNotFound: search.trim().replace(/^@/, '') })
  }

  return (
    <>
      <DialogHeader>
        <DialogTitle className="flex items-start gap-2">
          <UserRoundPlus aria-hidden className="mt-0.5 size-4.5 shrink-0 text-link" />
          <span className="line-clamp-2">
            {t('Undang Teman ke Colony')} {colony?.name ?? 'Colony'}
          </span>
        </DialogTitle>
        <DialogDescription>{t('Pilih pengguna di bawah atau cari username untuk mengirimkan undangan colony tertunda.')}</DialogDescription>
      </DialogHeader>
      <form onSubmit={submit} className="mt-4 flex-none! flex-row! gap-2">
        <div className="relative min-w-0 flex-1">
          <Search aria-hidden className="absolute inset-y-0 left-2.5 my-auto size-4 text-quiet" strokeWidth={1.75} />
          <Input
            autoFocus
            autoComplete="off"
            value={search}
            placeholder={t('Ketik username atau nama pengguna...')}
            aria-label={t('Ketik username atau nama pengguna...')}
            className="pl-8.5"
            onChange={({ target }) => {
              setSearch(target.value)
              setInvitationOutcome({})
            }}
          />
        </div>
        <Button
          type="submit"
          disabled={!search.trim() || isInvitingUsername}
          loading={isInvitingUsername && !invitingId}
          className="pointer-coarse:h-11"
        >
          {t('Undang')}
        </Button>
      </form>
      <div className="mt-4 flex h-4 shrink-0 items-center gap-2">
        <h3 className={TYPOGRAPHY.SECTION_LABEL}>
          {t('PILIH PENGGUNA')} ({shown.length})
        </h3>
        {isLoading && <LoaderCircle aria-hidden className="size-3.5 animate-spin text-quiet" />}
        <p role="status" className="ml-auto truncate text-xs font-medium text-ok-text">
          {notice}
        </p>
      </div>
      <ul className="-mx-2 mt-1.5 max-h-55 min-h-24 overflow-y-auto">
        {shown.map((person) => (
          <InviteCandidateRow
            key={person.id}
            person={person}
            standing={standingOf(person)}
            isInviting={invitingId === person.id}
            isOff={isInvitingUsername}
            onInvite={invite}
            t={t}
          />
        ))}
        {shown.length === 0 && !isLoading && (
          <EmptyState
            compact
            className="py-4 sm:py-4"
            title={t(search.trim() ? 'Tidak ada pengguna yang cocok dengan pencarian.' : 'Belum ada daftar pengguna.')}
            action={
              search.trim() && (
                <Button type="button" variant="link" size="sm" onClick={findMore}>
                  {t('Cari lebih banyak di database...')}
                </Button>
              )
            }
          />
        )}
      </ul>
      <FormProblem text={problem} />
      {userNotFound && (
        <section role="alert" className="mt-3 shrink-0 rounded-lg bg-warn-tint p-3 text-xs">
          <h3 className="flex items-start gap-1.5 font-semibold text-warn-text">
            <TriangleAlert aria-hidden className="mt-px size-3.5 shrink-0" />
            <span className="wrap-anywhere">{t('Pengguna @{{name}} tidak ditemukan', { name: userNotFound })}</span>
          </h3>
          <p className="mt-1 text-soft">
            {t('Pengguna belum terdaftar di Quorvane. Bagikan tautan undangan di bawah ini langsung kepada mereka agar dapat bergabung.')}
          </p>
          <Button type="button" variant="secondary" size="sm" className="mt-2" onClick={copyLink}>
            <Copy aria-hidden />
            {t(isCopied ? 'Link Tersalin!' : 'Salin Link Undangan Otomatis')}
          </Button>
        </section>
      )}
      <InviteLink link={inviteLinkOf(colony)} isCopied={isCopied} onCopy={copyLink} t={t} />
      <DialogFooter className="mt-5">
        <Button type="button" variant="secondary" onClick={onClose}>
          {t('Selesai')}
        </Button>
      </DialogFooter>
    </>
  )
}
