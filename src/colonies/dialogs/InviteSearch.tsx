import { Search } from 'lucide-react'
import type { FormEvent } from 'react'
import { Button } from '@/ui/Button'
import { Input } from '@/ui/Input'
import type { Translate } from '@/ui/translation/translate'

type InviteSearchProps = {
  search: string
  onSearch(text: string): void
  onSubmit(): void
  isOff: boolean
  isInviting: boolean
  t: Translate
}

/** Finds people in the list below, and invites by name whoever isn't in it. */
export function InviteSearch({ search, onSearch, onSubmit, isOff, isInviting, t }: InviteSearchProps) {
  const submit = (event: FormEvent) => {
    event.preventDefault()
    onSubmit()
  }
  return (
    <form onSubmit={submit} className="mt-4 flex-none! flex-row! gap-2 overflow-visible!">
      <div className="relative min-w-0 flex-1">
        <Search aria-hidden className="absolute inset-y-0 left-2.5 my-auto size-4 text-quiet" strokeWidth={1.75} />
        <Input
          autoFocus
          autoComplete="off"
          value={search}
          placeholder={t('Ketik username atau nama pengguna...')}
          aria-label={t('Ketik username atau nama pengguna...')}
          className="pl-8.5"
          onChange={({ target }) => onSearch(target.value)}
        />
      </div>
      <Button type="submit" disabled={!search.trim() || isOff} loading={isInviting} className="pointer-coarse:h-11">
        {t('Undang')}
      </Button>
    </form>
  )
}
