import { PhoneOff, X } from 'lucide-react'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'
import { useNamedPlace } from '../useCallPlace'
import { useEndReason } from '../view/useEndReason'

/** Whoever reads elsewhere would only notice the silence. */
export function BrokenCallStrip() {
  const { t } = useTranslation()
  const { brokenCall, forgetBrokenCall, startCall } = useCall()
  const place = useNamedPlace(brokenCall?.channelId)?.name ?? t('Panggilan')
  const reason = useEndReason('Saluran ini penuh, atau kamu tidak boleh bergabung di sini.')
  return (
    <section
      role="alert"
      aria-label={place}
      className="relative z-2 flex min-h-11 shrink-0 animate-fade-in items-center gap-x-2.5 gap-y-1.5 max-sm:flex-wrap border-t border-line bg-card py-1 pr-2 pl-3 text-sm"
    >
      <PhoneOff aria-hidden className="size-4 shrink-0 text-danger-text" />
      <p className="min-w-0 flex-1 max-sm:basis-3/5">
        <span className="mr-1 font-semibold">{place}</span> <span className="text-soft">{reason}</span>
      </p>
      {brokenCall?.end === 'elsewhere' && (
        <Button
          type="button"
          size="sm"
          variant="outline"
          className="max-sm:order-last max-sm:mb-1.5 max-sm:ml-6.5"
          onClick={() => startCall(brokenCall.channelId)}
        >
          {t('Lanjutkan di sini')}
        </Button>
      )}
      <IconButton icon={X} label={t('Tutup')} onClick={forgetBrokenCall} />
    </section>
  )
}
