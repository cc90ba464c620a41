/*
 * Shows backup codes to copy or download, and can have them replaced by new ones. The codes belong
 * to the parent: a renewal hands the new ones up through onRenewed, and they come back as a prop.
 * The request runs inside a RequestDialog, which asks first, because the old codes stop working.
 */
import { Download, RotateCw } from 'lucide-react'
import { useState } from 'react'
import { accountSecurityApi } from '@/core/services/accountSecurityApi'
import { isRefused } from '@/core/services/answers'
import { Button } from '@/ui/Button'
import { CopyButton } from '@/ui/CopyButton'
import { downloadText } from '@/ui/downloadText'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { RequestDialog } from '../../dialog/RequestDialog'
import { backupCodesFile } from './backupCodesFile'
import { useTranslation } from './texts'

type BackupCodesProps = {
  email: string
  /**
   * Each code is also the React key of its list item, so the codes must differ from one another.
   * An empty list disables the download.
   */
  codes: string[]
  /** They have just been issued, with the second factor itself. */
  isNew: boolean
  onRenewed(codes: string[]): void
  onDone(): void
}

export function BackupCodes({ email, codes, isNew, onRenewed, onDone }: BackupCodesProps) {
  const { t } = useTranslation()
  const [isAsking, setIsAsking] = useState(false)
  // Outlives the renewal: TwoFactorDialog stays at its codes step when it takes the new codes, so
  // this component isn't mounted again and the note can appear beside them.
  const [isRenewed, setIsRenewed] = useState(false)
  const renew = async () => {
    const answer = await accountSecurityApi.regenerateBackupCodes()
    // On a refusal the parent isn't told, and the codes on display stay.
    if (!isRefused(answer)) onRenewed(answer.backupCodes)
    // The dialog needs the answer as well, to tell a refusal from a success.
    return answer
  }

  // Codes that have just been issued can't be renewed, so that button is left out for them. The
  // time in the file name keeps a later download from taking the name of an earlier one.
  return (
    <div className="space-y-4">
      <p className="rounded-xl bg-warn-tint px-4 py-3 text-xs/4.5 text-pretty text-warn-text">
        <strong className="font-semibold">{t('Simpan Kode Cadangan Ini!')}</strong>{' '}
        {t('Jika Anda kehilangan akses ke ponsel atau aplikasi autentikator, kode ini adalah satu-satunya cara untuk memulihkan akun.')}
      </p>
      <ul className="grid grid-cols-2 gap-2">
        {codes.map((code) => (
          <li key={code} className="rounded-lg bg-muted py-2 text-center font-mono text-sm select-all">
            {code}
          </li>
        ))}
      </ul>
      {isRenewed && <SavedNote>{t('Kode cadangan baru berhasil dibuat.')}</SavedNote>}
      <div className="grid grid-cols-2 gap-2">
        <CopyButton text={codes.join('\n')} label={t('Salin Semua')} copiedLabel={t('Disalin!')} />
        <Button
          variant="secondary"
          disabled={codes.length === 0}
          onClick={() => downloadText(backupCodesFile(email, codes), `quorvane-backup-codes-${Date.now()}.txt`)}
        >
          <Download aria-hidden />
          {t('Unduh (.txt)')}
        </Button>
      </div>
      <div className="flex flex-wrap justify-end gap-2">
        {!isNew && (
          <Button variant="ghost" className="mr-auto -ml-3" onClick={() => setIsAsking(true)}>
            <RotateCw aria-hidden />
            {t('Buat Ulang Kode Cadangan Baru')}
          </Button>
        )}
        <Button onClick={onDone}>{t('Selesai')}</Button>
      </div>
      {isAsking && (
        <RequestDialog
          title={t('Buat Ulang Kode Cadangan Baru')}
          question={t('Apakah Anda yakin ingin membuat ulang kode cadangan? Kode cadangan lama tidak akan berlaku lagi.')}
          confirmLabel={t('Konfirmasi')}
          failure={t('Gagal membuat ulang kode cadangan')}
          onConfirm={renew}
          onDone={() => setIsRenewed(true)}
          onClose={() => setIsAsking(false)}
        />
      )}
    </div>
  )
}
