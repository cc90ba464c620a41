/*
 * Defines the texts of the settings shell and passes useTranslation on, so whoever takes the hook
 * from here has these texts defined as well.
 */
import { defineTexts } from '../translation/defineTexts'

export { useTranslation } from '../texts'

const texts = defineTexts({
  'Careful — you have unsaved changes!': ['Hati-hati, ada perubahan yang belum disimpan!'],
  'Save Changes': ['Simpan Perubahan'],
  'Tutup tanpa menyimpan?': ['', 'Close without saving?'],
  'Yang belum disimpan akan hilang.': ['', 'Whatever isn’t saved yet will be lost.'],
  'Lanjut Mengedit': ['', 'Keep editing'],
  'Buang Perubahan': ['', 'Discard changes'],
  'Hanya disimpan; layanan belum menjalankannya.': ['', 'Only stored; the service doesn’t act on it yet.'],
  'Hanya disimpan, belum dijalankan layanan:': ['', 'Only stored, not yet acted on by the service:'],
})

/**
 * Adds the keys above to the shared Texts interface by declaration merging, so a new text needs no
 * second entry for the type checker.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
