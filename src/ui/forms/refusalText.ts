import { refusalReason } from '@/core/refusalReason'
import type { Refused } from '@/core/services/answers'
import type { Translate } from '../translation/translate'

/** Why a change has not happened, in the reader's language. `failure` stands in for a reason that the service doesn't give. */
export function refusalText({ message, values, isUnanswered }: Refused, t: Translate, failure?: string): string {
  if (isUnanswered) return t('Layanan tidak menjawab. Periksa koneksi Anda, lalu coba lagi.')
  return refusalReason(message, t, values) || failure || t('Layanan menolak permintaan ini.')
}
