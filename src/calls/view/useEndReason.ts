import type { KnownText } from '@/core/KnownText'
import { createLiveValue, useLiveValue } from '@/core/liveValue'
import type { CallElsewhere } from '../session/holdCall'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'
import { useNamedPlace } from '../useCallPlace'

const nowhere: CallElsewhere = createLiveValue<string | null>(null)
const reasons = {
  putOut: 'Kamu tidak lagi punya akses ke panggilan ini.',
  stageEnded: 'Stage telah diakhiri oleh moderator',
  stageOver: 'Stage telah berakhir',
} as const

/**
 * Why the latest call has ended by itself; the empty text while that turns out. Why somebody wasn't let in depends on the
 * place: `refused` says it.
 */
export function useEndReason(refused: KnownText): string {
  const { t } = useTranslation()
  const { brokenCall } = useCall()
  const continuedIn = useLiveValue(brokenCall?.continuedIn ?? nowhere)
  const place = useNamedPlace(continuedIn)?.name
  if (!brokenCall) return ''
  const { end, channelId } = brokenCall
  if (end === 'refused') return t(refused)
  if (end === 'putOut' && channelId.startsWith('dm-')) return t('Panggilan ini telah berakhir.') // one has blocked the other
  if (end !== 'elsewhere') return t(reasons[end])
  if (continuedIn === null) return ''
  if (!place || continuedIn === channelId) return t('Panggilan ini berlanjut di tab lain.')
  return t('Kamu sekarang di panggilan lain di tab lain: {{place}}.', { place })
}
