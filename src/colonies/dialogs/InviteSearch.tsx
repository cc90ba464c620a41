/*
 * Holds the search field of the invite dialog, whose text belongs to the caller: typing filters,
 * and submitting asks the caller to invite.
 */
import type { FormEvent } from 'react'
import { Button } from '@/ui/Button'
import { SearchInput } from '@/ui/SearchInput'
import { useTranslation } from '../texts'

type InviteSearchProps = {
  search: string
  onSearch(text: string): void
  onSubmit(): void
  /**
   * Turns the button off during each invitation, also one begun in a row, while isInviting puts
   * the spinner here only for a typed name.
   */
  isOff: boolean
  isInviting: boolean
}

/** Finds people in the list below, and invites by name whoever isn't in it. */
export function InviteSearch({ search, onSearch, onSubmit, isOff, isInviting }: InviteSearchProps) {
  const { t } = useTranslation()
  // Without preventDefault the browser would submit the form itself and load the page anew.
  const submit = (event: FormEvent) => {
    event.preventDefault()
    onSubmit()
  }
  return (
    <form onSubmit={submit} className="mt-4 flex-none! flex-row! gap-2 overflow-visible!">
      <SearchInput
        autoFocus
        autoComplete="off"
        value={search}
        placeholder={t('Ketik username atau nama pengguna...')}
        onChange={onSearch}
      />
      <Button type="submit" disabled={!search.trim() || isOff} loading={isInviting} className="pointer-coarse:h-11">
        {t('Undang')}
      </Button>
    </form>
  )
}
