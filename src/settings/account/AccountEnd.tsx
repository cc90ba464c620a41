/*
 * Offers two ways to end the use of an account, each confirmed in a dialog of its own. `open`
 * decides which dialog is mounted, and both finish with `signOut` from useWhereabouts. Disabling
 * needs no input, so RequestDialog is simply handed the request and what follows it. Deleting also
 * takes a password, so DeleteDialog holds that field and runs the request itself.
 */
import { TriangleAlert } from 'lucide-react'
import { useState } from 'react'
import { holdsUnsent } from '@/core/outbox/unsentRecords'
import { accountSecurityApi } from '@/core/services/accountSecurityApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { SettingRow } from '@/ui/settings-shell/SettingRow'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { TextField } from '@/ui/TextField'
import { RequestDialog } from '../dialog/RequestDialog'
import { useTranslation } from './texts'

/** Disabling and deleting the account. Only what the service has taken signs the person out. */
export function AccountEnd() {
  const { t } = useTranslation()
  // `holdsDrafts` and `holdsUnsent` are asked while the disable dialog is drawn; either one being
  // true adds the warning about unsent text. If both are false the array ends in `false`, and
  // `filter(Boolean)` drops it before `join`, which would otherwise write the word "false" into
  // the question.
  const { signOut, holdsDrafts } = useWhereabouts()
  // One value instead of two flags, so both dialogs can't be open together; null shows neither.
  const [open, setOpen] = useState<'disable' | 'delete' | null>(null)
  const close = () => setOpen(null)
  return (
    <div className="mt-6 border-t border-line pt-6">
      <SettingsGroup>
        <SettingRow label={t('Disable your account')} hint={t('Temporarily disable your account.')}>
          <Button variant="secondary" size="sm" onClick={() => setOpen('disable')}>
            {t('Disable Account')}
          </Button>
        </SettingRow>
        <SettingRow label={t('Close your account')} hint={t('Permanently close your account.')}>
          <Button variant="secondary" size="sm" className="text-danger-text" onClick={() => setOpen('delete')}>
            {t('Delete Account')}
          </Button>
        </SettingRow>
      </SettingsGroup>
      {open === 'disable' && (
        <RequestDialog
          title={t('Nonaktifkan Akun Anda?')}
          question={[
            t('Anda akan keluar dari semua perangkat. Pesan untuk Anda menunggu sampai Anda masuk lagi: akun Anda langsung aktif kembali.'),
            (holdsUnsent() || holdsDrafts()) && t('Yang belum terkirim dari peramban ini akan hilang.'),
          ]
            .filter(Boolean)
            .join(' ')}
          confirmLabel={t('Disable Account')}
          failure={t('Gagal menonaktifkan akun')}
          onConfirm={accountSecurityApi.disableAccount}
          onDone={signOut}
          onClose={close}
        />
      )}
      {open === 'delete' && <DeleteDialog onClose={close} />}
    </div>
  )
}

/**
 * Mounted only while it is open, so closing it discards the typed password and opening it again
 * starts with an empty field.
 */
function DeleteDialog({ onClose }: { onClose(): void }) {
  const { t } = useTranslation()
  const { signOut } = useWhereabouts()
  // May stay empty: the placeholder tells people without a password to leave it so. It is sent
  // exactly as typed, without trimming, because spaces can be part of a password.
  const [password, setPassword] = useState('')
  // Gives the confirm button its loading state and the form its problem text.
  const deleting = useRequest()
  const remove = async () => {
    // The request goes in as a function, so `ask` is the one to start it. Signing out hangs on a
    // truthy result; after any other the dialog stays open with the password still filled in.
    if (await deleting.ask(() => accountSecurityApi.deleteAccount(password), t('Gagal menghapus akun'))) signOut()
  }
  // `open` is fixed here, since closing means that the parent unmounts the whole dialog through
  // `onClose`.
  return (
    <ConfirmDialog
      open
      onClose={onClose}
      icon={<TriangleAlert aria-hidden className="size-5 shrink-0 text-danger-text" />}
      title={t('Hapus Akun Secara Permanen?')}
      description={t(
        'Ini tidak dapat dibatalkan. Pesan, acara, dan profil Anda akan dihapus. Nama Anda di log colony, kartu di papan colony, dan judul utas yang sudah dijawab tetap ada. Colony milik Anda beralih ke administratornya, lalu moderatornya, atau ke anggota pertamanya; colony tanpa anggota lain ikut dihapus.',
      )}
      confirmLabel={t('Hapus Akun Permanen')}
      isLoading={deleting.isRunning}
      onConfirm={remove}
    >
      <TextField
        type="password"
        label={t('Konfirmasi Password Akun')}
        autoComplete="current-password"
        placeholder={t('Kosongkan jika belum ada')}
        value={password}
        onChange={(event) => setPassword(event.target.value)}
      />
      <FormProblem text={deleting.problem} />
    </ConfirmDialog>
  )
}
