/*
 * Edits the username, cleaning each keystroke so that the field can hold nothing but lowercase
 * letters, digits and underscores. Whether a change is allowed yet is worked out from the time of
 * the last one, and decides the field, the button and the hint together.
 */
import { useState } from 'react'
import type { CurrentUser } from '@/core/records'
import { userMutations } from '@/core/session/userMutations'
import { Input } from '@/ui/Input'
import { asReply } from './asReply'
import { mayChangeUsername, usernameFrom } from './identity'
import { SaveForm } from './SaveForm'
import { useTranslation } from './texts'

type UsernameFormProps = { user: CurrentUser; onUpdate(user: object): void; onSaved(): void }

export function UsernameForm({ user, onUpdate, onSaved }: UsernameFormProps) {
  const { t } = useTranslation()
  const [typed, setTyped] = useState(user.username || usernameFrom(user.email))
  const { mutateAsync } = userMutations.useUpdateUsername({ onSuccess: onUpdate })
  const mayChange = mayChangeUsername(user.usernameLastChangedAt)
  return (
    <SaveForm
      isInline
      disabled={!mayChange || !typed || typed === user.username}
      hint={t(mayChange ? '3-32 karakter: huruf kecil, angka, underscore (_).' : 'Nama pengguna hanya bisa diganti sekali dalam 14 hari.')}
      failure={t('Gagal menyimpan username.')}
      onSave={() => asReply(mutateAsync({ username: typed }))}
      onSaved={onSaved}
    >
      <div className="relative min-w-0 flex-1">
        <span aria-hidden className="pointer-events-none absolute inset-y-0 left-2.5 grid place-items-center text-sm text-quiet">
          @
        </span>
        <Input
          autoFocus
          aria-label={t('Username')}
          disabled={!mayChange}
          maxLength={32}
          autoCapitalize="none"
          spellCheck={false}
          autoComplete="username"
          placeholder={t('username_anda')}
          className="pl-7"
          value={typed}
          onChange={(event) => setTyped(event.target.value.toLowerCase().replace(/[^a-z0-9_]/g, ''))}
        />
      </div>
    </SaveForm>
  )
}
