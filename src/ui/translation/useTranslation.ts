/*
 * Hands the locale, its setter and the translator down through a React context; the context starts
 * as null, so the hook throws outside a provider.
 */
import { createContext, useContext } from 'react'
import type { Translate } from './translate'

export type I18nContextValue = { locale: string; setLocale(locale: string): void; t: Translate }

export const I18nContext = createContext<I18nContextValue | null>(null)

export function useTranslation(): I18nContextValue {
  const value = useContext(I18nContext)
  if (!value) throw new Error('useTranslation must be used within an I18nProvider')
  return value
}
