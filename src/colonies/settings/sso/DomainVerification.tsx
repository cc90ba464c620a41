/*
 * Shows the DNS TXT record that a colony's owner has to publish, and below it a row for each
 * domain with a button that asks the service to check it. Whether a domain is verified is read
 * from the colony record and passed down to the rows. A row keeps only the state of its own
 * request.
 */
import { Clock, ShieldCheck } from 'lucide-react'
import { hasDomain } from '@/core/mailDomains'
import type { Colony } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { toast } from '@/core/toast'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { CopyButton } from '@/ui/CopyButton'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { useTranslation } from '../texts'

/** The record that proves whose the domains are, and for each the question to the service whether it stands there. */
export function DomainVerification({ colony, domains }: { colony: Colony; domains: string[] }) {
  const { t } = useTranslation()
  // A colony without a token gets an empty string, which the record below shows as a dash, while
  // the copy button is given the empty text itself.
  const { verifiedDomains, domainVerificationToken: token = '' } = colony
  const isVerified = (domain: string) => hasDomain(verifiedDomains, domain)
  // A single unverified domain is enough for the waiting badge: with two of three verified it
  // still reads as waiting.
  const areAllVerified = domains.every(isVerified)

  // The rows are keyed by domain, so a running check or an error message stays with its domain
  // when another one is added or removed.
  return (
    <section className="rounded-xl border border-line bg-card p-4">
      <div className="flex flex-wrap items-center justify-between gap-2">
        <h3 className="font-semibold">{t('Verifikasi Kepemilikan Domain (DNS TXT Record)')}</h3>
        <Badge variant={areAllVerified ? 'success' : 'warning'}>
          {areAllVerified ? <ShieldCheck aria-hidden /> : <Clock aria-hidden />}
          <span>{t(areAllVerified ? 'Terverifikasi' : 'Menunggu Verifikasi')}</span>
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
        <dd className="flex flex-wrap items-center justify-between gap-2">
          <span className="font-mono text-xs break-all select-all">{token || '—'}</span>
          <CopyButton
            size="sm"
            className="pointer-coarse:h-11"
            text={token}
            label={t('Salin')}
            copiedLabel={t('Disalin')}
            notice="Token verifikasi TXT berhasil disalin ke clipboard!"
          />
        </dd>
      </dl>
      <ul className="mt-3 border-t border-line pt-1">
        {domains.map((domain) => (
          <DomainRow key={domain} colonyId={colony.id} domain={domain} isVerified={isVerified(domain)} />
        ))}
      </ul>
    </section>
  )
}

/**
 * Each row has a request of its own, so a check on one domain neither blocks the buttons of the
 * others nor puts its error under them.
 */
function DomainRow({ colonyId, domain, isVerified }: { colonyId: string; domain: string; isVerified: boolean }) {
  const { t } = useTranslation()
  const checking = useRequest()
  // Being verified comes before running: if the colony record already names the domain while a
  // check is still under way, the label says verified.
  const label = t(isVerified ? 'Domain Sudah Terverifikasi' : checking.isRunning ? 'Memeriksa DNS...' : 'Verifikasi DNS Sekarang')

  // Success only brings up the toast; nothing here marks the domain as verified. The row changes
  // once a colony arrives whose verifiedDomains include it. A failure shows up through
  // checking.problem under the button, and the check can be repeated.
  const check = async () => {
    if (await checking.ask(() => coloniesApi.verifyColonyDomain(colonyId, domain), t('Gagal memverifikasi DNS domain.')))
      toast.success(t('DNS Record berhasil diverifikasi! Domain terotentikasi secara sah 🛡️'))
  }

  // The buttons of several rows carry the same words, so the aria-label adds the domain to tell
  // them apart for screen readers. Once the domain is verified the button is disabled and no
  // further check can be started from it.
  return (
    <li className="pt-2">
      <div className="flex flex-wrap items-center justify-between gap-x-4 gap-y-1">
        <span className="min-w-0 text-sm font-medium wrap-anywhere">{`@${domain}`}</span>
        <Button
          type="button"
          variant="secondary"
          size="sm"
          className="ml-auto pointer-coarse:h-11"
          aria-label={`${label}: ${domain}`}
          disabled={isVerified}
          loading={checking.isRunning}
          onClick={check}
        >
          <ShieldCheck aria-hidden />
          {label}
        </Button>
      </div>
      <FormProblem text={checking.problem} />
    </li>
  )
}
