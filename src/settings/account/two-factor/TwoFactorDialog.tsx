/*
 * Leads through the second factor in one dialog: an overview, a set-up and the backup codes. The
 * current step decides which component is shown and carries the data which that one needs. The
 * status is loaded separately and kept across steps. Turning the factor on or off is reported to
 * the parent through onTurned, while the dialog stays open.
 */
import { ShieldCheck } from 'lucide-react'
import { useState } from 'react'
import type { TwoFactorStatus } from '@/core/records'
import { accountSecurityApi, type TwoFactorSetup } from '@/core/services/accountSecurityApi'
import { useLoad } from '@/core/useLoad'
import { Dialog, DialogBody, DialogContent, DialogDescription, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { BackupCodes } from './BackupCodes'
import { TwoFactorOverview } from './TwoFactorOverview'
import { TwoFactorSetupForm } from './TwoFactorSetupForm'
import { useTranslation } from './texts'

/**
 * Data lives inside its step, so leaving the set-up also drops its TwoFactorSetup, and codes can't
 * be shown without a list.
 */
type Step = { name: 'overview' } | { name: 'setup'; setup: TwoFactorSetup } | { name: 'codes'; codes: string[]; isNew: boolean }

const turnedOff: TwoFactorStatus = { isEnabled: false, enabledAt: null, hasBackupCodes: false, backupCodesRemaining: 0 }

type TwoFactorDialogProps = { email: string; onTurned(isOn: boolean): void; onClose(): void }

/** Mounted for each opening: a set-up that was left halfway begins again, and no late answer reaches the next one. */
export function TwoFactorDialog({ email, onTurned, onClose }: TwoFactorDialogProps) {
  const { t } = useTranslation()
  // Undefined until the first answer, which may itself be null; the overview receives all three
  // cases.
  const [status, setStatus] = useState<TwoFactorStatus | null>()
  const [step, setStep] = useState<Step>({ name: 'overview' })
  const [loads, setLoads] = useState(1)
  useLoad(`status ${loads}`, async () => setStatus(await accountSecurityApi.getTwoFactorStatus()))
  // Coming back raises the count in the load's name, so the status is asked for again: the number
  // of remaining codes may have changed meanwhile.
  const showOverview = () => {
    setStep({ name: 'overview' })
    setLoads(loads + 1)
  }

  // The dialog is held open, so it disappears only when the parent stops rendering it in answer to
  // onClose.
  return (
    <Dialog open onOpenChange={onClose}>
      <DialogContent size="md">
        <DialogHeader>
          <DialogTitle className="flex items-center gap-2">
            <ShieldCheck aria-hidden className="size-5 shrink-0 text-link" strokeWidth={1.75} />
            {t('Autentikasi Dua Faktor (2FA)')}
          </DialogTitle>
          <DialogDescription className="text-pretty">
            {t(
              'Lindungi akun Quorvane Anda dengan lapisan keamanan tambahan menggunakan aplikasi seperti Google Authenticator, Authy, atau 1Password.',
            )}
          </DialogDescription>
        </DialogHeader>
        <DialogBody className="mt-4">
          {step.name === 'overview' && (
            <TwoFactorOverview
              status={status}
              email={email}
              onSetUp={(setup) => setStep({ name: 'setup', setup })}
              onShowCodes={(codes) => setStep({ name: 'codes', codes, isNew: false })}
              onTurnedOff={() => {
                // Sets the known result directly, so the overview changes without waiting for
                // another load.
                setStatus(turnedOff)
                onTurned(false)
              }}
            />
          )}
          {step.name === 'setup' && (
            <TwoFactorSetupForm
              setup={step.setup}
              onCancel={showOverview}
              onEnabled={(codes) => {
                // The status above isn't updated here. That doesn't show, because with isNew the
                // codes step ends in onClose and not in the overview.
                setStep({ name: 'codes', codes, isNew: true })
                // The parent updates its row without closing the dialog, so the new codes stay
                // readable.
                onTurned(true)
              }}
            />
          )}
          {step.name === 'codes' && (
            <BackupCodes
              email={email}
              codes={step.codes}
              isNew={step.isNew}
              onRenewed={(codes) => setStep({ name: 'codes', codes, isNew: false })}
              onDone={step.isNew ? onClose : showOverview}
            />
          )}
        </DialogBody>
      </DialogContent>
    </Dialog>
  )
}
