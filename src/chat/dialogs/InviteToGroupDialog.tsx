import { useState } from 'react'
import type { Person } from '@/core/records'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { FriendPicker } from './FriendPicker'
import { useTranslation } from './texts'

type InviteToGroupDialogProps = {
  open: boolean
  onOpenChange(open: boolean): void
  title?: string
  candidates: Person[]
  onAdd?(userId: string): void
}

export function InviteToGroupDialog({ open, onOpenChange, title, candidates, onAdd }: InviteToGroupDialogProps) {
  const { t } = useTranslation()
  const [query, setQuery] = useState('')
  const [selectedId, setSelectedId] = useState<string>()

  function add() {
    if (!selectedId) return
    onAdd?.(selectedId)
    toast.success(t('Teman berhasil ditambahkan ke grup!'))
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
          <p className="py-6 text-center text-sm text-balance text-quiet">
            {t(candidates.length === 0 ? 'Semua teman Anda sudah berada di dalam grup ini.' : 'Tidak ada teman yang cocok.')}
          </p>
        }
      />
    </DialogShell>
  )
}
