/*
 * Gives the shape of a translating function, which accepts only known texts.
 */
import type { KnownText } from './KnownText'

export type TranslationValues = Record<string, string | number | boolean | null | undefined>
export type Translate = (text: KnownText, values?: TranslationValues) => string
