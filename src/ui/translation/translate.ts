import type { KnownText } from '@/core/KnownText'
import type { Translate, TranslationValues } from '@/core/Translate'
import { textsIn } from './defineTexts'

export type { Translate, TranslationValues }

function fill(text: string, values: TranslationValues): string {
  // A function as the second argument: in a text, `$&` and its kin would not be taken literally.
  return Object.entries(values).reduce((filled, [name, value]) => filled.replaceAll(`{{${name}}}`, () => String(value ?? '')), text)
}

const translateWith =
  (texts: ReadonlyMap<string, string>): Translate =>
  (text, values) => {
    const shown = texts.get(text) ?? text
    return values ? fill(shown, values) : shown
  }

const inIndonesian = translateWith(textsIn('id'))
const inEnglish = translateWith(textsIn('en'))

export const translatorFor = (locale: string): Translate => (locale === 'en' ? inEnglish : inIndonesian)

/** For names and sentences that come from elsewhere: those that a table knows are translated, all others read as they are. */
export const translateIfKnown = (text: string, t: Translate, values?: TranslationValues): string => t(text as KnownText, values)
