/*
 * Changes the email of the account, with the password as confirmation. `save` sends the request,
 * passes an accepted address on through `onUpdate` and returns the answer to SaveForm.
 */
import { useState } from 'react'
import { accountSecurityApi } from '@/core/services/accountSecurityApi'
import { isRefused } from '@/core/services/answers'
import { TextField } from '@/ui/TextField'
import { SaveForm } from './SaveForm'
import { useTranslation } from './texts'

type EmailFormProps = { email: string; onUpdate(user: object): void; onSaved(): void }

export function EmailForm({ email, onUpdate, onSaved }: EmailFormProps) {
  const { t } = useTranslation()
  // Begins with the stored address and doesn't follow later changes of the prop, so typing isn't
  // overwritten.
  const [typed, setTyped] = useState(email)
  const [password, setPassword] = useState('')
  // Used for both the comparison and the request: a space typed after the stored address still
  // counts as unchanged and leaves saving disabled.
  const address = typed.trim()
  const save = async () => {
    const answer = await accountSecurityApi.updateEmail({ email: address, password })
    // Takes the address from the answer, not from the field, and marks it as unverified. A refused
    // answer leaves the user untouched.
    if (!isRefused(answer)) onUpdate({ email: answer.email, emailVerified: false })
    return answer
  }
  return (
    <SaveForm
      disabled={!address || address === email}
      saveLabel={t('Simpan Email')}
      failure={t('Gagal memperbarui email')}
      onSave={save}
      onSaved={onSaved}
    >
      <TextField
        autoFocus
        required
        type="email"
        label={t('Email Baru')}
        autoComplete="email"
        placeholder={t('nama@contoh.id')}
        value={typed}
        onChange={(event) => setTyped(event.target.value)}
      />
      <TextField
        type="password"
        label={t('Password Akun (Konfirmasi)')}
        autoComplete="current-password"
        placeholder={t('Kosongkan jika belum ada')}
        value={password}
        onChange={(event) => setPassword(event.target.value)}
      />
    </SaveForm>
  )
}
