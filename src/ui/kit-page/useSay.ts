import { useTranslation } from '../texts'

/** Sample texts stand here in both languages: the tables ship with the product, these don't. */
export function useSay(): (indonesian: string, english: string) => string {
  const { locale } = useTranslation()
  return (indonesian, english) => (locale === 'en' ? english : indonesian)
}
