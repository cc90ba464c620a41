/*
 * Lets a member invite people to the colony one by one, or pass on a link to those who aren't in
 * the list. `People` searches the candidates and sends each invitation, reporting every success
 * upwards through `onSent`. The dialog component holds the ids already invited and the terms of
 * the next link, and hands them down to `People` and `ShareLink`. The link part appears only when
 * there is a code to share.
 */
import { useState } from 'react'
import { type Candidate, findCandidates } from '@/colonies/dialogs/inviteCandidates'
import { useInviteCandidates } from '@/colonies/dialogs/useInviteCandidates'
import type { Colony } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { LongList } from '@/ui/lists/LongList'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { SearchInput } from '@/ui/SearchInput'
import { useTranslation } from '../texts'
import { type LinkMaker, type LinkTerms, ShareLink } from './ShareLink'

/**
 * `LinkMaker` brings `code`, `expiry` and `onMake`, which the dialog doesn't read itself, apart
 * from checking `code`; they travel on to `ShareLink` as `link`.
 */
type InviteFriendsDialogProps = LinkMaker & { colony: Colony | undefined; isOpen: boolean; onClose(): void }

export function InviteFriendsDialog({ colony, isOpen, onClose, ...link }: InviteFriendsDialogProps) {
  const { t } = useTranslation()
  // Kept here and not in `People`, so the "Sent" marks don't depend on the dialog's content
  // staying mounted.
  const [sent, setSent] = useState<string[]>([])
  // A new link starts out lasting seven days with no limit on uses, as `maxUses` 0 means
  // unlimited.
  const [terms, setTerms] = useState<LinkTerms>({ lasting: '7d', maxUses: 0 })
  return (
    <Dialog open={isOpen} onOpenChange={onClose}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle className="wrap-anywhere">{t('Undang teman ke colony {{name}}', { name: colony?.name ?? 'Server' })}</DialogTitle>
        </DialogHeader>
        <People colonyId={colony?.id ?? ''} sent={sent} onSent={(id) => setSent((ids) => [...ids, id])} />
        {link.code && <ShareLink {...link} terms={terms} onChangeTerms={setTerms} />}
      </DialogContent>
    </Dialog>
  )
}

type PeopleProps = { colonyId: string /** Who has been invited from here. */; sent: string[]; onSent(id: string): void }

/** Everybody who could still be invited. */
function People({ colonyId, sent, onSent }: PeopleProps) {
  const { t } = useTranslation()
  const { members, people, currentUser } = useWhereabouts()
  const { candidates, isLoading } = useInviteCandidates(members)
  const [search, setSearch] = useState('')
  // Ids whose request is still running. It is a list because several people can be invited at
  // once, each with a spinner of their own.
  const [asked, setAsked] = useState<string[]>([])
  const inviting = useRequest({ sideBySide: true })
  // Custom statuses by id, the fallback for candidates that carry none themselves.
  const thoughts = new Map(people.map(({ id, customStatus }) => [id, customStatus]))
  // Members and the current user can't be invited. Without a current user the set merely gains
  // `undefined`, which matches no candidate.
  const inside = new Set([...members.map(({ id }) => id), currentUser?.id])
  // People in `sent` stay in the list with a disabled button until they turn up among the members.
  const found = findCandidates(candidates, search).filter(({ id }) => !inside.has(id))

  const detailsOf = ({ id, customStatus, username, email }: Candidate) =>
    [customStatus || thoughts.get(id), username ? `@${username}` : email].filter(Boolean).join(' · ')

  // The id enters `asked` before the request and leaves it after success and failure alike, so a
  // failed invitation can be tried again. `onSent` comes before the removal, so the button is
  // already marked as sent when its spinner goes. The updates work on the latest list, because
  // overlapping invitations would otherwise overwrite each other's ids.
  const invite = async ({ id, name, username }: Candidate) => {
    setAsked((ids) => [...ids, id])
    const request = () => coloniesApi.inviteUserToServer(colonyId, id, username || name)
    if (await inviting.ask(request, t('Undangan untuk {{name}} gagal dikirim.', { name }))) onSent(id)
    setAsked((ids) => ids.filter((one) => one !== id))
  }
  // The "nobody found" text waits until loading has ended, so it doesn't flash up while the
  // candidates are still on their way.
  return (
    <>
      <div className="mt-4 flex shrink-0">
        <SearchInput placeholder={t('Search for friends')} value={search} onChange={setSearch} />
      </div>
      <div className="-mx-2 mt-2 h-60 min-h-24 overflow-y-auto">
        {found.length === 0 && !isLoading && (
          <p className="py-10 text-center text-sm text-quiet">{t('Tidak ada teman atau anggota ditemukan.')}</p>
        )}
        <LongList items={found}>
          {(person) => (
            <li className="flex h-12 items-center gap-3 rounded-lg px-2 [--face-ring:var(--card)] hover:bg-hover">
              <UserAvatar name={person.name} imageUrl={person.avatar} size={32} status={person.status} showStatus />
              <span className="min-w-0 flex-1">
                <span className="block truncate text-sm font-medium">{person.name}</span>
                <span className="block truncate text-xs text-quiet">{detailsOf(person)}</span>
              </span>
              <Button
                type="button"
                variant="outline"
                size="sm"
                aria-label={`${t(sent.includes(person.id) ? 'Sent' : 'Invite')}: ${person.name}`}
                disabled={sent.includes(person.id)}
                loading={asked.includes(person.id)}
                onClick={() => invite(person)}
              >
                {t(sent.includes(person.id) ? 'Sent' : 'Invite')}
              </Button>
            </li>
          )}
        </LongList>
      </div>
      <FormProblem text={inviting.problem} />
    </>
  )
}
