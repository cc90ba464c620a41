import { Clock, ShieldCheck } from 'lucide-react'
import type { Colony } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { toast } from '@/core/toast'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { CopyButton } from '@/ui/CopyButton'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { useTranslation } from '../texts'
import { sampleDomain } from './ssoFields'

type DomainVerificationProps = { colony: Colony; domain?: string }

/** The record that proves whose domain it is, and the question to the service whether it stands there. */
export function DomainVerification({ colony, domain = sampleDomain }: DomainVerificationProps) {
  const { t } = useTranslation()
  const checking = useRequest()
  const { domainVerified: isVerified = false, domainVerificationToken: token = '' } = colony

  const check = async () => {
    if (await checking.ask(() => coloniesApi.verifyColonyDomain(colony.id, domain), t('Gagal memverifikasi DNS domain.')))
      toast.success(t('DNS Record berhasil diverifikasi! Domain terotentikasi secara sah 🛡️'))
  }

  return (
    <section className="rounded-xl border border-line bg-card p-4">
      <div className="flex flex-wrap items-center justify-between gap-2">
        <h3 className="font-semibold">{t('Verifikasi Kepemilikan Domain (DNS TXT Record)')}</h3>
        <Badge variant={isVerified ? 'success' : 'warning'}>
          {isVerified ? <ShieldCheck aria-hidden /> : <Clock aria-hidden />}
          {t(isVerified ? 'Terverifikasi' : 'Menunggu Verifikasi')}
        </Badge>
      </div>
      <p className="mt-0.5 text-xs/4.5 text-pretty text-quiet">
        {t('Cegah domain hijacking dengan memverifikasi kepemilikan DNS domain Anda.')}
      </p>
      <dl className="mt-3 grid grid-cols-[auto_1fr] items-baseline gap-x-6 gap-y-2 text-sm">
        <dt className="text-xs text-quiet">{t('Tipe Record')}</dt>
        <dd className="font-mono text-xs">TXT</dd>
        <dt className="text-xs text-quiet">{t('Host / Name')}</dt>
        <dd className="font-mono text-xs">{t('@ atau _quorvane')}</dd>
        <dt className="text-xs text-quiet">{t('Nilai TXT Record')}</dt>
        <dd className="font-mono text-xs break-all select-all">{token || '—'}</dd>
      </dl>
      <div className="mt-4 flex flex-wrap gap-2 pointer-coarse:[&>button]:h-11">
        <Button type="button" disabled={isVerified} loading={checking.isRunning} variant="secondary" onClick={check}>
          <ShieldCheck aria-hidden />
          {t(isVerified ? 'Domain Sudah Terverifikasi' : checking.isRunning ? 'Memeriksa DNS...' : 'Verifikasi DNS Sekarang')}
        </Button>
        <CopyButton
          text={token}
          label={t('Salin')}
          copiedLabel={t('Disalin')}
          notice="Token verifikasi TXT berhasil disalin ke clipboard!"
        />
      </div>
      <FormProblem text={checking.problem} />
    </section>
  )
}
