import indonesianTexts from 'virtual:indonesian-texts'
import { untilLoaded } from '../untilLoaded'

export type TranslationValues = Record<string, string | number | boolean | null | undefined>
export type Translate = (text: string, values?: TranslationValues) => string

function fill(text: string, values: TranslationValues): string {
  // A function as the second argument: in a text, `$&` and its kin would not be taken literally.
  return Object.entries(values).reduce((filled, [name, value]) => filled.replaceAll(`{{${name}}}`, () => String(value ?? '')), text)
}

const translateWith =
  (table: ReadonlyMap<string, string>): Translate =>
  (text, values) => {
    const shown = table.get(text) ?? text
    return values ? fill(shown, values) : shown
  }

const inIndonesian = translateWith(new Map(indonesianTexts))
let inEnglish: Translate | undefined

/** English texts come only to those who read them: until then, `translatorFor` answers in Indonesian. */
export async function loadTranslator(locale: string): Promise<Translate> {
  if (locale === 'en') inEnglish ??= translateWith((await untilLoaded(() => import('./translations'))).enTranslations)
  return translatorFor(locale)
}

export const translatorFor = (locale: string): Translate => (locale === 'en' && inEnglish) || inIndonesian
