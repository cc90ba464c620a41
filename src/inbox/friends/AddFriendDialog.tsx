/*
 * Shows a dialog with a search form and, below it, what became of the search. The text and the
 * search itself live in `usePeopleSearch`; submitting the form starts it, and `SearchResult` turns
 * its state into a note or a list of people. The ids of those who were sent a request are held by
 * the dialog and reach `FoundPeople`, which adds to them through `onSent`.
 */
import { LoaderCircle, type LucideIcon, SearchX, UserRoundPlus, UserRoundSearch } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent, DialogDescription, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { EmptyState } from '@/ui/page/EmptyState'
import { SearchInput } from '@/ui/SearchInput'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { useTranslation } from '../texts'
import type { AddFriendDialogProps } from './AddFriendDialogProps'
import { FoundPeople, type FoundPeopleProps } from './FoundPeople'
import { usePeopleSearch } from './usePeopleSearch'

export function AddFriendDialog({ open, onOpenChange, people, ...props }: AddFriendDialogProps) {
  const { t } = useTranslation()
  const { query, setQuery, search, ...result } = usePeopleSearch(people)
  const { isMobile } = useDeviceMode()
  // Held here because `FoundPeople` is unmounted while a new search runs and would forget whom it
  // has already asked.
  const [sentIds, setSentIds] = useState<string[]>([])
  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault()
    void search()
  }
  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle className="flex items-center gap-2">
            <UserRoundPlus aria-hidden className="size-4.5 shrink-0 text-link" strokeWidth={1.75} />
            {t('Tambah Teman')}
          </DialogTitle>
          <DialogDescription>{t('Cari nama pengguna atau nama lengkap teman untuk mengirim permintaan.')}</DialogDescription>
        </DialogHeader>
        <search className="mt-4">
          <form className="flex gap-2" onSubmit={submit}>
            <SearchInput
              value={query}
              onChange={setQuery}
              placeholder={t(isMobile ? 'Username atau nama' : 'Ketik username atau nama, lalu tekan Enter...')}
            />
            <Button type="submit" loading={result.isSearching} disabled={!query.trim()} className="pointer-coarse:h-11">
              {t('Cari')}
            </Button>
          </form>
        </search>
        <div className="-mx-2 mt-3 max-h-70 min-h-35 overflow-y-auto">
          <SearchResult {...result} {...props} sentIds={sentIds} onSent={(id) => setSentIds((ids) => [...ids, id])} />
        </div>
      </DialogContent>
    </Dialog>
  )
}

type SearchResultProps = Omit<FoundPeopleProps, 'results'> & Pick<ReturnType<typeof usePeopleSearch>, 'isSearching' | 'found'>

function SearchResult({ isSearching, found, ...people }: SearchResultProps) {
  const { t } = useTranslation()
  // This comes first so that the people of an earlier search are not offered while the next one is
  // running.
  if (isSearching) return <Note icon={LoaderCircle} title={t('Mencari pengguna...')} isBusy />
  if (!found)
    return (
      <Note
        icon={UserRoundSearch}
        title={t('Mulai Mencari Teman')}
        text={t('Ketik nama pengguna atau nama lengkap teman di kolom pencarian di atas, lalu tekan Enter atau klik Cari.')}
      />
    )
  // People are checked before `hasAnswer`, so whoever was found is shown even when the service
  // gave no answer.
  if (found.people.length > 0) return <FoundPeople {...people} results={found.people} />
  // Only an empty result gets here. Without an answer it proves nothing, so it must not be told as
  // "nobody found".
  if (!found.hasAnswer) return <Note icon={SearchX} title={t('Layanan tidak menjawab. Periksa koneksi Anda, lalu coba lagi.')} />
  return (
    <Note
      icon={SearchX}
      title={t('Pengguna Tidak Ditemukan')}
      text={`${t('Tidak ada pengguna yang cocok dengan nama atau username')} "${found.query}". ${t('Coba periksa kembali ejaannya.')}`}
    />
  )
}

type NoteProps = { icon: LucideIcon; title: string; text?: string; isBusy?: boolean }

/**
 * The `status` role lets a screen reader tell of each change without moving the focus.
 */
const Note = ({ icon: Icon, title, text, isBusy }: NoteProps) => (
  <EmptyState
    role="status"
    compact
    className="py-5 wrap-anywhere sm:py-5"
    icon={<Icon aria-hidden className={isBusy ? 'animate-spin' : undefined} strokeWidth={1.75} />}
    title={title}
    description={text}
  />
)
