/*
 * Tells why a call has ended, in a strip that names its channel and can be closed. Closing forgets
 * the broken call. Only when the call ended as 'elsewhere' does a button offer to start it again
 * here, in the same channel.
 */
import { PhoneOff } from 'lucide-react'
import { Button } from '@/ui/Button'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'
import { useNamedPlace } from '../useCallPlace'
import { useEndReason } from '../view/useEndReason'
import { NewsStrip } from './NewsStrip'

/** Whoever reads elsewhere would only notice the silence. */
export function BrokenCallStrip() {
  const { t } = useTranslation()
  const { brokenCall, forgetBrokenCall, startCall } = useCall()
  const place = useNamedPlace(brokenCall?.channelId)
  const reason = useEndReason('Saluran ini penuh, atau kamu tidak boleh bergabung di sini.')
  // Stands below all the hooks, since React needs them to run in the same order in each render.
  if (reason === '') return null
  return (
    <NewsStrip icon={<PhoneOff aria-hidden className="text-danger-text" />} place={place?.name} text={reason} onClose={forgetBrokenCall}>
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
    </NewsStrip>
  )
}
