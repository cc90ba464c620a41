/*
 * Holds the wordings of the language and time page, and passes on the translation hook so that
 * importing the hook from here also registers this table. An English key is followed by its
 * Indonesian wording; an Indonesian key has its English wording in second place.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../dialog/texts'

const texts = defineTexts({
  'Select a Language': ['Pilih Bahasa'],
  'Pilih bahasa yang Anda inginkan untuk tampilan Quorvane.': ['', 'Choose the language in which you want to use Quorvane.'],
  'Time format': ['Format waktu'],
  Auto: ['Otomatis'],
  'Matches your selected language locale settings': ['Mengikuti bahasa yang dipilih'],
  '12-hour': ['12 jam'],
  'Example: 1:33 PM': ['Contoh: 1:33 PM'],
  '24-hour': ['24 jam'],
  'Example: 13:33': ['Contoh: 13:33'],
})

/**
 * Adds this table's keys to the shared interface, so a new entry above needs no second listing
 * here.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
