/*
 * Lets the user pick up to nine friends and give their group an optional name, then hands both to
 * `onCreateGroupDm`; the group itself is made by the caller. The friends on offer come from the
 * `friends` prop and from a list asked of `friendsApi`. `GroupForm` holds the search, the name and
 * the picked ids, and works out the candidates and chips from them on each render. Creating and
 * cancelling both end in `onClose`.
 */
import { UserRoundPlus, X } from 'lucide-react'
import { useState } from 'react'
import type { CurrentUser, Friend } from '@/core/records'
import { friendsApi } from '@/core/services/friendsApi'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent, DialogDescription, DialogFooter, DialogTitle } from '@/ui/Dialog'
import { useServiceList } from '@/ui/lists/useServiceList'
import { EmptyState } from '@/ui/page/EmptyState'
import { TextField } from '@/ui/TextField'
import { FriendPicker } from './FriendPicker'
import { groupCandidates } from './groupCandidates'
import { NoFriends } from './NoFriends'
import { useTranslation } from './texts'

type CreateGroupDmDialogProps = {
  open: boolean
  onOpenChange(isOpen: boolean): void
  friends?: Friend[]
  currentUser: CurrentUser | null
  /**
   * `name` is trimmed and may be empty. `friends` holds the records found for `memberIds`, in the
   * same order.
   */
  onCreateGroupDm(name: string, memberIds: string[], friends: Friend[]): void
}

/**
 * The texts below spell out the same 9, so another limit has to be written there too.
 */
const mostFriends = 9
/**
 * One array for all renders: a default of `[]` in the parameters would be a new one each time.
 */
const nobody: Friend[] = []

/**
 * `open` and `onOpenChange` stay here. The form only learns how to close, and being inside the
 * content it goes away with it.
 */
export function CreateGroupDmDialog({ open, onOpenChange, ...props }: CreateGroupDmDialogProps) {
  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent>
        <GroupForm {...props} onClose={() => onOpenChange(false)} />
      </DialogContent>
    </Dialog>
  )
}

type GroupFormProps = Omit<CreateGroupDmDialogProps, 'open' | 'onOpenChange'> & { onClose(): void }

/** Lives as long as the dialog is open: the next one begins empty. */
function GroupForm({ friends = nobody, currentUser, onCreateGroupDm, onClose }: GroupFormProps) {
  const { t } = useTranslation()
  const [search, setSearch] = useState('')
  const [name, setName] = useState('')
  const [pickedIds, setPickedIds] = useState<string[]>([])
  // `arrival` and `refetch` are for `NoFriends`, which stands in the picker's place while there
  // are no candidates at all. Candidates that a search merely fails to match get a different
  // message.
  const { list, arrival, refetch } = useServiceList('opened', () => friendsApi.loadFriends(currentUser?.id))

  const candidates = groupCandidates([friends, list], currentUser)
  // Looks the ids up in the order they were picked. An id without a candidate yields `[]`, which
  // `flatMap` drops: with "b" and "a" picked and only "a" known, the result holds "a" alone. The
  // search plays no part here, so a chip stays while its friend is filtered out of the list.
  const picked = pickedIds.flatMap((id) => candidates.find((friend) => friend.id === id) ?? [])

  const drop = (id: string) => setPickedIds((ids) => ids.filter((one) => one !== id))
  // A picked friend can be dropped at any count. A new one is taken up to the limit: with 8 picked
  // the ninth is added, with 9 the press does nothing.
  const toggle = (id: string) => {
    if (pickedIds.includes(id)) drop(id)
    else if (pickedIds.length < mostFriends) setPickedIds([...pickedIds, id])
  }
  // Closes at once without waiting for an outcome, and the form's state goes with it. Whatever the
  // caller needs must therefore be in the arguments.
  const create = () => {
    onCreateGroupDm(name.trim(), pickedIds, picked)
    onClose()
  }

  return (
    <>
      <header className="flex shrink-0 gap-3 pr-8">
        <span className="grid size-10 shrink-0 place-items-center rounded-full bg-tint text-link">
          <UserRoundPlus aria-hidden className="size-5" strokeWidth={1.75} />
        </span>
        <div>
          <DialogTitle>{t('Buat Grup')}</DialogTitle>
          <DialogDescription>{t('Pilih hingga 9 teman untuk bergabung dalam obrolan grup.')}</DialogDescription>
        </div>
      </header>
      {/* Both have their room before anybody is picked: the list stays where it is pressed. */}
      <ul className="mt-4 flex max-h-28 shrink-0 flex-wrap gap-1.5 overflow-y-auto">
        {picked.map((friend) => (
          <PickedChip key={friend.id} friend={friend} onRemove={drop} />
        ))}
        {picked.length === 0 && <li className="flex h-7 items-center text-xs text-quiet">{t('Yang dipilih muncul di sini.')}</li>}
      </ul>
      <div className="mt-3 shrink-0">
        <TextField
          label={t('Nama Grup (Opsional)')}
          value={name}
          maxLength={60}
          disabled={picked.length === 0}
          placeholder={t('Contoh: Tim Kerja, Diskusi Proyek...')}
          onChange={(event) => setName(event.target.value)}
        />
      </div>
      <div className="mt-4 flex min-h-0 flex-col">
        <FriendPicker
          friends={candidates}
          pickedIds={pickedIds}
          onPick={toggle}
          search={search}
          setSearch={setSearch}
          placeholder={t('Ketik nama teman untuk mencari...')}
          nobody={
            candidates.length === 0 ? (
              <NoFriends arrival={arrival} onRetry={refetch} />
            ) : (
              <EmptyState
                compact
                title={t('Tidak ada teman yang cocok')}
                description={t('Coba periksa ejaan nama atau kata kunci pencarian Anda.')}
              />
            )
          }
        />
      </div>
      <DialogFooter className="sm:items-center">
        <p className="text-xs text-quiet max-sm:order-last sm:mr-auto">
          {pickedIds.length > 0 ? (
            <span>
              <strong className="text-foreground">{pickedIds.length}</strong>/9 {t('teman terpilih')}
            </span>
          ) : (
            t('Pilih minimal 1 teman')
          )}
        </p>
        <Button type="button" variant="secondary" onClick={onClose}>
          {t('Batal')}
        </Button>
        <Button type="button" disabled={pickedIds.length === 0} onClick={create}>
          {t('Buat Grup')}
          {pickedIds.length > 1 && ` (${pickedIds.length})`}
        </Button>
      </DialogFooter>
    </>
  )
}

function PickedChip({ friend, onRemove }: { friend: Friend; onRemove(id: string): void }) {
  const { t } = useTranslation()
  // `||` rather than `??`, so that an empty name falls through to the username and then to the id.
  // The same text goes into the button's label, which tells the remove buttons apart for a screen
  // reader.
  const shown = friend.name || friend.username || friend.id
  return (
    <li className="flex h-7 max-w-full items-center gap-1 rounded-full bg-tint pr-1 pl-2.5 text-xs font-medium text-link">
      <span className="truncate">{shown}</span>
      <button
        type="button"
        title={t('Hapus')}
        aria-label={`${t('Hapus')} ${shown}`}
        onClick={() => onRemove(friend.id)}
        className="relative grid size-5 touch-target place-items-center rounded-full hover:bg-press"
      >
        <X aria-hidden className="size-3" strokeWidth={2.5} />
      </button>
    </li>
  )
}
