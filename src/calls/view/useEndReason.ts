import type { KnownText } from '@/core/KnownText'
import { useTranslation } from '../texts'
import { useCall } from '../useCall'
import { useNamedPlace } from '../useCallPlace'

/** Why the latest call has ended by itself. Why somebody wasn't let in depends on the place: `refused` says it. */
export function useEndReason(refused: KnownText): string {
  const { t } = useTranslation()
  const { brokenCall } = useCall()
  const { end, channelId, continuedIn } = brokenCall ?? {}
  const place = useNamedPlace(continuedIn)?.name
  if (end === 'refused') return t(refused)
  if (end === 'putOut') return t('Kamu tidak lagi punya akses ke panggilan ini.')
  if (!place || continuedIn === channelId) return t('Panggilan ini berlanjut di tab lain.')
  return t('Kamu sekarang di panggilan lain di tab lain: {{place}}.', { place })
}
