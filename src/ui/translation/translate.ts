import type { KnownText } from '@/core/KnownText'
import type { Translate, TranslationValues } from '@/core/Translate'
import type { TimeFormat } from '@/core/timeFormat'
import { textsIn } from './defineTexts'

export type { Translate, TranslationValues }

function fill(text: string, values: TranslationValues): string {
  // A function as the second argument: in a text, `$&` and its kin would not be taken literally.
  return Object.entries(values).reduce((filled, [name, value]) => filled.replaceAll(`{{${name}}}`, () => String(value ?? '')), text)
}

/** `t('HH:mm')` answers how the reader wants to see times of day. */
const translateWith =
  (texts: ReadonlyMap<string, string>, time: string): Translate =>
  (text, values) => {
    const shown = text === 'HH:mm' ? time : (texts.get(text) ?? text)
    return values ? fill(shown, { s: String(values.count) === '1' ? '' : 's', ...values }) : shown
  }

const times = { '12h': 'h:mm A', '24h': 'HH:mm' }
const translatorsIn = (locale: string, auto: keyof typeof times) => {
  const by = { '12h': translateWith(textsIn(locale), times['12h']), '24h': translateWith(textsIn(locale), times['24h']) }
  return { ...by, auto: by[auto] }
}
const inIndonesian = translatorsIn('id', '24h')
const inEnglish = translatorsIn('en', '12h')

/** The same function for the same reader: whatever was translated stays so until language or time format change. */
export const translatorFor = (locale: string, time: TimeFormat = 'auto'): Translate => (locale === 'en' ? inEnglish : inIndonesian)[time]

/** For names and sentences that come from elsewhere: those that a table knows are translated, all others read as they are. */
export const translateIfKnown = (text: string, t: Translate, values?: TranslationValues): string => t(text as KnownText, values)
