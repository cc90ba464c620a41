/*
 * Lets the reader pick one person from a list and hands that person's id to the caller. The search
 * text narrows `candidates` on each render, a click on a row stores its id, and the confirm button
 * stays disabled until there is one. Confirming runs `add`, which clears both states and asks the
 * caller to close, since the caller owns `open`.
 */
import { Check, Search } from 'lucide-react'
import { useState } from 'react'
import type { Person } from '@/core/records'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { Input } from '@/ui/Input'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import type { Translate } from '@/ui/translation/translate'

type InviteToGroupDialogProps = {
  open: boolean
  onOpenChange(open: boolean): void
  title?: string
  /**
   * Expected to come without those already in the group: nothing here filters them out, and an
   * empty list is explained as all friends being in it.
   */
  candidates: Person[]
  onAdd?(userId: string): void
  t: Translate
}

export function InviteToGroupDialog({ open, onOpenChange, title, candidates, onAdd, t }: InviteToGroupDialogProps) {
  const [query, setQuery] = useState('')
  // One id, so a click on another row replaces the choice. As an id and not a position, it stays
  // with the same person while the search shortens the list.
  const [selectedId, setSelectedId] = useState<string>()
  // Blanks around the text and its case don't count: ' Bi ' becomes 'bi', which finds 'Bima'. An
  // empty needle is part of any text, so it keeps everyone who has a name.
  const needle = query.trim().toLowerCase()
  // A missing username gives undefined, which counts as no match, and the name can still match.
  const found = candidates.filter(({ name, username }) => [name, username].some((text) => text?.toLowerCase().includes(needle)))

  function add() {
    // The button is disabled without a choice already; this also narrows the type to a string for
    // `onAdd`.
    if (!selectedId) return
    onAdd?.(selectedId)
    toast.success(t('Teman berhasil ditambahkan ke grup!'))
    // Both states belong to this component and not to the dialog's content, so closing alone would
    // leave them as they were for the next opening.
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
      <div className="relative">
        <Search aria-hidden className="absolute top-1/2 left-2.5 size-4 -translate-y-1/2 text-quiet" strokeWidth={1.75} />
        <Input
          autoFocus
          value={query}
          placeholder={t('Cari teman...')}
          aria-label={t('Cari teman...')}
          className="pl-8.5"
          onChange={(event) => setQuery(event.target.value)}
        />
      </div>
      <ul className="mt-2 -mb-1">
        {found.map((person) => (
          <li key={person.id}>
            <CandidateRow person={person} isSelected={person.id === selectedId} onClick={() => setSelectedId(person.id)} />
          </li>
        ))}
      </ul>
      {found.length === 0 && (
        <p className="py-6 text-center text-sm text-balance text-quiet">
          {t(candidates.length === 0 ? 'Semua teman Anda sudah berada di dalam grup ini.' : 'Tidak ada teman yang cocok.')}
        </p>
      )}
    </DialogShell>
  )
}

type CandidateRowProps = { person: Person; isSelected: boolean; onClick(): void }

/**
 * Keeps no state: the parent compares the ids and passes the result. `aria-pressed` tells
 * assistive technology of the choice, so the tick is hidden from it.
 */
function CandidateRow({ person: { name, avatar, status }, isSelected, onClick }: CandidateRowProps) {
  return (
    <button
      type="button"
      aria-pressed={isSelected}
      onClick={onClick}
      className="flex h-10.5 w-full items-center gap-2.5 rounded-md px-2 text-left [--face-ring:var(--card)] hover:bg-hover pointer-coarse:h-11"
    >
      <UserAvatar name={name} imageUrl={avatar} size={28} status={status} showStatus />
      <span className="min-w-0 flex-1 truncate text-sm font-medium">{name}</span>
      <span
        aria-hidden
        className={mergeClassNames(
          'grid size-4.5 shrink-0 place-items-center rounded-full border',
          isSelected ? 'border-transparent bg-fill text-primary-foreground' : 'border-edge',
        )}
      >
        {isSelected && <Check className="size-3" strokeWidth={3} />}
      </span>
    </button>
  )
}
