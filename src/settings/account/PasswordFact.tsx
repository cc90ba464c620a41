/*
 * Shows the password as an editable fact whose value is an explanation, never the password itself,
 * and changes it through a form with three fields. The typed passwords live in PasswordForm's
 * state, apart from the fact that displays them. A save first compares the two new entries and
 * calls the service when they agree. Its reply goes back through SaveForm, which reports a refusal
 * or calls onSaved.
 */
import { useState } from 'react'
import { accountSecurityApi } from '@/core/services/accountSecurityApi'
import { refused } from '@/core/services/answers'
import { TextField } from '@/ui/TextField'
import { EditableFact } from './EditableFact'
import { SaveForm } from './SaveForm'
import { useTranslation } from './texts'

export function PasswordFact() {
  const { t } = useTranslation()
  return (
    <EditableFact
      label={t('Password')}
      value={
        <span className="text-xs/4.5 font-normal text-quiet">
          {t('Menjaga penggantian email dan penghapusan akun. Masuk tetap lewat penyedia identitas Anda.')}
        </span>
      }
      editLabel={t('Atur Password')}
      savedNote={t('Password berhasil diperbarui!')}
      renderForm={(onSaved) => <PasswordForm onSaved={onSaved} />}
    />
  )
}

function PasswordForm({ onSaved }: { onSaved(): void }) {
  const { t } = useTranslation()
  // May stay empty: the placeholder tells somebody without a password to leave it so, the field
  // isn't required, and the button doesn't wait for it. It is sent as typed, without trimming,
  // like the new password.
  const [oldPassword, setOldPassword] = useState('')
  const [newPassword, setNewPassword] = useState('')
  const [repeated, setRepeated] = useState('')
  // A mismatch doesn't disable the button. It is found on submit and answered with a refusal,
  // without a request, so that the form can say why nothing was saved. The handler is async so
  // that this refusal also arrives as a promise, as SaveForm expects.
  return (
    <SaveForm
      disabled={!newPassword || !repeated}
      saveLabel={t('Simpan Password Baru')}
      failure={t('Gagal memperbarui password')}
      onSave={async () =>
        newPassword === repeated
          ? accountSecurityApi.changePassword({ oldPassword, newPassword })
          : refused('Konfirmasi password tidak cocok')
      }
      onSaved={onSaved}
    >
      <TextField
        autoFocus
        type="password"
        label={t('Password Saat Ini')}
        autoComplete="current-password"
        placeholder={t('Kosongkan jika belum ada')}
        value={oldPassword}
        onChange={(event) => setOldPassword(event.target.value)}
      />
      <TextField
        required
        type="password"
        label={t('Password Baru')}
        autoComplete="new-password"
        placeholder={t('Minimal 6 karakter')}
        value={newPassword}
        onChange={(event) => setNewPassword(event.target.value)}
      />
      <TextField
        required
        type="password"
        label={t('Konfirmasi Password Baru')}
        autoComplete="new-password"
        placeholder={t('Ketik ulang password baru')}
        value={repeated}
        onChange={(event) => setRepeated(event.target.value)}
      />
    </SaveForm>
  )
}
