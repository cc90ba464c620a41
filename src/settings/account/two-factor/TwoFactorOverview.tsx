/*
 * Shows where two-factor authentication stands and offers the next step from there. The status
 * picks one of four views: a problem text, a placeholder, the start of the setup, or the view for
 * an account that has it on. Requests run through useRequest, which supplies the answer, the
 * running state and the problem text. What comes back goes up through the callbacks and isn't kept
 * here, so the parent decides what takes this view's place.
 */
import { Smartphone } from 'lucide-react'
import { useState } from 'react'
import type { TwoFactorStatus } from '@/core/records'
import { accountSecurityApi, type TwoFactorSetup } from '@/core/services/accountSecurityApi'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { Skeleton } from '@/ui/Skeleton'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { RequestDialog } from '../../dialog/RequestDialog'
import { useTranslation } from './texts'

/**
 * The email is used just for starting the setup. The three callbacks are the ways out of this
 * view, and each is called after its request has succeeded.
 */
type TwoFactorOverviewProps = {
  /** Missing while it is loaded, null when the service doesn't say. */
  status: TwoFactorStatus | null | undefined
  email: string
  onSetUp(setup: TwoFactorSetup): void
  onShowCodes(codes: string[]): void
  onTurnedOff(): void
}

export function TwoFactorOverview({ status, ...actions }: TwoFactorOverviewProps) {
  const { t } = useTranslation()
  // Null has to be tested before the falsy check below. It is falsy too, so in the other order a
  // service that didn't answer would leave the placeholder on screen instead of the problem text.
  if (status === null) return <FormProblem text={t('Layanan tidak menjawab. Periksa koneksi Anda, lalu coba lagi.')} />
  if (!status) return <Skeleton className="h-32 rounded-xl" />
  // The rest props go to both views, and each picks what it needs. A codeCount of 0 is passed on
  // like any other number, so the row then shows a zero instead of vanishing.
  return status.isEnabled ? <TurnedOn {...actions} codeCount={status.backupCodesRemaining} /> : <TurnedOff {...actions} />
}

function TurnedOff({ email, onSetUp }: Pick<TwoFactorOverviewProps, 'email' | 'onSetUp'>) {
  const { t } = useTranslation()
  const starting = useRequest()
  // A failed request gives no setup, so onSetUp isn't called and this view stays, with the problem
  // under the button. Pressing the button again starts a new request.
  const start = async () => {
    const setup = await starting.ask(() => accountSecurityApi.setupTwoFactor(email), t('Gagal memulai konfigurasi 2FA'))
    if (setup) onSetUp(setup)
  }
  return (
    <>
      <div className="flex gap-3 rounded-xl border border-line p-4">
        <Smartphone aria-hidden className="size-5 shrink-0 text-quiet" strokeWidth={1.75} />
        <div>
          <p className="text-sm font-semibold">{t('Aplikasi Autentikator')}</p>
          <p className="mt-0.5 text-xs/4.5 text-pretty text-quiet">
            {t(
              'Gunakan aplikasi seperti Google Authenticator, Microsoft Authenticator, atau Authy di ponsel Anda untuk menghasilkan kode keamanan saat masuk.',
            )}
          </p>
        </div>
      </div>
      <Button className="mt-4 w-full" loading={starting.isRunning} onClick={start}>
        {t('Mulai Atur 2FA Sekarang')}
      </Button>
      <FormProblem text={starting.problem} />
    </>
  )
}

type TurnedOnProps = Pick<TwoFactorOverviewProps, 'onShowCodes' | 'onTurnedOff'> & { codeCount: number }

function TurnedOn({ codeCount, onShowCodes, onTurnedOff }: TurnedOnProps) {
  const { t } = useTranslation()
  const [isAsking, setIsAsking] = useState(false)
  // Opening the question makes isOpen false, which is what isStillOpen is asked about once the
  // codes arrive.
  const loading = useRequest({ isOpen: !isAsking }) // the codes would take the place of the question
  // If someone asks for the codes and presses the turn-off button before they arrive, the late
  // answer is dropped and the question stays. The check can't read isAsking itself: this closure
  // keeps the value from the render in which the row was pressed, which would still be false after
  // the wait.
  const showCodes = async () => {
    // The API function is handed over without its object, so it mustn't rely on `this`. The same
    // goes for disableTwoFactor in the dialog below.
    const answer = await loading.ask(accountSecurityApi.getBackupCodes, t('Gagal memuat kode cadangan'))
    if (answer && loading.isStillOpen()) onShowCodes(answer.backupCodes)
  }
  // The dialog is mounted only while isAsking is true, so each opening starts with fresh state.
  // Closing it clears isAsking, which lets the codes be shown again; onTurnedOff is left to the
  // dialog's onDone.
  return (
    <>
      <p className="flex items-center gap-2 rounded-xl bg-ok-tint px-4 py-3 text-sm font-semibold text-ok-text">
        <span aria-hidden className="size-2 rounded-full bg-current" />
        {t('2FA Sedang Aktif')}
      </p>
      <div className="mt-2">
        <LeadRow
          label={t('Lihat Kode Cadangan (Backup Codes)')}
          state={t('{{count}} tersedia', { count: codeCount })}
          onClick={showCodes}
        />
      </div>
      <FormProblem text={loading.problem} />
      <Button variant="secondary" className="mt-3 w-full text-danger-text" onClick={() => setIsAsking(true)}>
        {t('Nonaktifkan Autentikasi 2 Faktor')}
      </Button>
      {isAsking && (
        <RequestDialog
          title={t('Nonaktifkan Autentikasi 2 Faktor')}
          question={t('Apakah Anda yakin ingin menonaktifkan Autentikasi 2 Faktor? Keamanan akun Anda akan berkurang.')}
          confirmLabel={t('Konfirmasi')}
          failure={t('Gagal menonaktifkan 2FA')}
          onConfirm={accountSecurityApi.disableTwoFactor}
          onDone={onTurnedOff}
          onClose={() => setIsAsking(false)}
        />
      )}
    </>
  )
}
