/*
 * Takes a setup that has already been started and finishes it with a code from the authenticator
 * app. The secret is shown as a QR code and as text, then sent back together with the typed code.
 * A successful answer carries the backup codes, which go straight to onEnabled; a failure leaves
 * the form as it was, with the problem under the field.
 */
import { QRCodeSVG } from 'qrcode.react'
import { type FormEvent, useState } from 'react'
import { accountSecurityApi, type TwoFactorSetup } from '@/core/services/accountSecurityApi'
import { Button } from '@/ui/Button'
import { CopyIconButton } from '@/ui/CopyIconButton'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { Input } from '@/ui/Input'
import { useTranslation } from './texts'

/**
 * The setup has to exist before this form is shown, as nothing here asks for one. Cancelling just
 * calls onCancel and sends no request.
 */
type TwoFactorSetupFormProps = { setup: TwoFactorSetup; onCancel(): void; onEnabled(codes: string[]): void }

export function TwoFactorSetupForm({ setup: { secret, otpauthUrl }, onCancel, onEnabled }: TwoFactorSetupFormProps) {
  const { t } = useTranslation()
  // A string of at most six digits, not a number, so that leading zeros survive: "012345" stays
  // six characters long. The field's onChange drops everything else first and cuts afterwards, so
  // a pasted "123 456" becomes "123456". In the other order the space would use up a place and the
  // last digit would be lost.
  const [code, setCode] = useState('')
  const enabling = useRequest()
  const enable = async (event: FormEvent) => {
    // Without this the browser would submit the form itself and load the page anew, losing the
    // setup and its secret.
    event.preventDefault()
    const failure = t('Kode verifikasi tidak valid, silakan coba lagi')
    // The secret goes along with the code because it is the one the app has just been given. A
    // setup started anew would bring another secret, and codes from the app would no longer fit
    // it.
    const answer = await enabling.ask(() => accountSecurityApi.enableTwoFactor(secret, code), failure)
    // After a failure the code isn't cleared, so a single wrong digit can be corrected in place.
    if (answer) onEnabled(answer.backupCodes)
  }

  // The submit button stays disabled until the code has exactly six digits. A disabled submit
  // button also keeps the Enter key from submitting the form, so enable needs no length check of
  // its own.
  return (
    <form className="text-sm" onSubmit={enable}>
      <p className="font-semibold">1. {t('Pindai Kode QR ini dengan Aplikasi Autentikator Anda')}</p>
      <div className="mt-3 flex flex-wrap gap-4">
        {/* Scanners need dark squares on white, with a white margin, in every theme. */}
        <span className="rounded-xl bg-white p-2">
          <QRCodeSVG value={otpauthUrl} size={144} marginSize={1} title={t('2FA QR Code')} />
        </span>
        <div className="min-w-40 flex-1">
          <p className="text-xs/4.5 text-quiet">{t('Atau masukkan kunci rahasia berikut secara manual:')}</p>
          <div className="mt-1.5 flex items-center gap-1">
            <code className="min-w-0 rounded-md bg-muted px-2 py-1 font-mono text-xs wrap-anywhere select-all">{secret}</code>
            <CopyIconButton text={secret} size="icon-xs" label={t('Salin Kunci')} />
          </div>
        </div>
      </div>

      <label htmlFor="two-factor-code" className="mt-5 block font-semibold">
        2. {t('Masukkan 6 Digit Kode dari Aplikasi')}
      </label>
      {/* No length limit of its own: it would cut a pasted "123 456". */}
      <Input
        autoFocus
        id="two-factor-code"
        inputMode="numeric"
        autoComplete="one-time-code"
        placeholder="000000"
        className="mt-2 h-11 text-center font-mono text-lg tracking-widest"
        value={code}
        onChange={(event) => setCode(event.target.value.replace(/\D/g, '').slice(0, 6))}
      />
      <FormProblem text={enabling.problem} />
      <div className="mt-4 flex justify-end gap-2">
        <Button type="button" variant="secondary" onClick={onCancel}>
          {t('Batal')}
        </Button>
        <Button type="submit" disabled={code.length !== 6} loading={enabling.isRunning}>
          {t(enabling.isRunning ? 'Memverifikasi...' : 'Aktifkan 2FA')}
        </Button>
      </div>
    </form>
  )
}
