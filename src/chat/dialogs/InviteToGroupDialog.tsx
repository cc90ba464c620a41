/*
 * Lets the reader choose one friend to add to a group. Friends passed in by the parent win; if
 * there are none, the dialog loads the list itself once it is open. Those already in the group are
 * taken out, and FriendPicker shows the rest. The search text and the choice live here until add
 * hands the id to onAdd and closes the dialog.
 */
import { useState } from 'react'
import type { Person } from '@/core/records'
import { friendsApi } from '@/core/services/friendsApi'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { useServiceList } from '@/ui/lists/useServiceList'
import { FriendPicker } from './FriendPicker'
import { NoFriends } from './NoFriends'
import { useTranslation } from './texts'

type InviteToGroupDialogProps = {
  open: boolean
  onOpenChange(open: boolean): void
  title?: string
  /** As far as they are known. */
  friends: Person[]
  /** Who is in the group already. */
  memberIds: Set<string | undefined>
  onAdd?(userId: string): void
}

export function InviteToGroupDialog({ open, onOpenChange, title, friends, memberIds, onAdd }: InviteToGroupDialogProps) {
  const { t } = useTranslation()
  const [query, setQuery] = useState('')
  const [selectedId, setSelectedId] = useState<string>()
  // The key is 'opened' only while the dialog is open and the parent knows no friends; in every
  // other case it is ''.
  const { list, arrival, refetch } = useServiceList(open && friends.length === 0 ? 'opened' : '', () => friendsApi.loadFriends())
  const known = friends.length > 0 ? friends : list
  // Kept apart from known so that an empty list can be explained: no known friends shows
  // NoFriends, known friends who are all members gives one sentence, and a search without a match
  // another. With friends [bima] and memberIds {bima}, known has one entry and candidates none.
  const candidates = known.filter(({ id }) => !memberIds.has(id))

  function add() {
    if (!selectedId) return
    onAdd?.(selectedId)
    toast.success(t('Teman berhasil ditambahkan ke grup!'))
    // Choice and search are cleared before closing, since this state lives in the dialog's parent
    // component and not in the shell that closes.
    setSelectedId(undefined)
    setQuery('')
    onOpenChange(false)
  }

  return (
    <DialogShell
      open={open}
      onOpenChange={onOpenChange}
      size="sm"
      title={title ?? t('Invite to Group DM')}
      description={t('Pilih teman yang ingin Anda undang ke dalam obrolan grup ini.')}
      footer={
        <>
          <Button type="button" variant="secondary" size="sm" onClick={() => onOpenChange(false)}>
            {t('Batal')}
          </Button>
          <Button type="button" size="sm" disabled={!selectedId} onClick={add}>
            {t('Tambahkan')}
          </Button>
        </>
      }
    >
      <FriendPicker
        isSingle
        friends={candidates}
        pickedIds={selectedId ? [selectedId] : []}
        onPick={setSelectedId}
        search={query}
        setSearch={setQuery}
        placeholder={t('Cari teman...')}
        nobody={
          known.length === 0 ? (
            <NoFriends arrival={arrival} onRetry={refetch} />
          ) : (
            <p className="py-6 text-center text-sm text-balance text-quiet">
              {t(candidates.length === 0 ? 'Semua teman Anda sudah berada di dalam grup ini.' : 'Tidak ada teman yang cocok.')}
            </p>
          )
        }
      />
    </DialogShell>
  )
}
