import type { Colony } from '@/core/records'
import { refusalReason } from '@/core/refusalReason'
import type { Translate } from '@/ui/translation/translate'

/** Of a colony that the service doesn't have, or that one is no longer in. */
export const unsentStanding = ({ delivery, refusal = '' }: Colony, t: Translate): string =>
  delivery === 'waiting' ? t('Menunggu koneksi') : refusalReason(refusal, t) || t('Colony tidak dapat dibuat.')
