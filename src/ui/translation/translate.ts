import { textsIn } from './defineTexts'

export type TranslationValues = Record<string, string | number | boolean | null | undefined>
export type Translate = (text: string, values?: TranslationValues) => string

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
