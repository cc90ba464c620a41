import type { KnownText } from './KnownText'
import type { Translate, TranslationValues } from './Translate'

/** The service has filled in the value. */
const withValue: KnownText[] = [
  'Mode lambat aktif. Tunggu {{seconds}} detik lagi.',
  'Pesan ini diblokir karena memuat "{{word}}".',
  'Isian "{{field}}" tidak sah.',
  'Token verifikasi belum ditemukan di catatan TXT {{domain}}.',
]

/** Why the service refuses, in the reader's language. Empty when no table knows its sentence: then the caller's own has to do. */
export function refusalReason(message: string, t: Translate, values?: TranslationValues): string {
  for (const text of withValue) {
    const [start = '', name = '', end = ''] = text.split(/\{\{(\w+)\}\}/)
    if (message.startsWith(start) && message.endsWith(end)) return t(text, { [name]: message.slice(start.length, -end.length) })
  }
  const shown = t(message as KnownText, values)
  return t('id') === 'id' || shown !== message ? shown : ''
}
