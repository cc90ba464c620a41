/*
 * Holds the wording of the developer settings in both languages and passes on the dialog's
 * translation hook.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../dialog/texts'

/**
 * English keys carry Indonesian in first place, Indonesian keys carry English in second. {{id}} is
 * filled in by TestedApplication.
 */
const texts = defineTexts({
  'Developer Mode': ['Mode Pengembang'],
  'Developer Mode exposes context menu items helpful for people writing apps.': [
    'Mode Pengembang menampilkan pilihan menu yang berguna bagi pembuat aplikasi.',
  ],
  'Application Test Mode': ['Mode Uji Aplikasi'],
  'Enter your Quorvane application ID to enable test mode for that application.': [
    'Masukkan ID aplikasi Quorvane Anda untuk mengaktifkan mode uji aplikasi itu.',
  ],
  'Application ID': ['ID Aplikasi'],
  'e.g. 123456789012345678': ['mis. 123456789012345678'],
  Activate: ['Aktifkan'],
  'Masukkan Application ID terlebih dahulu': ['', 'Enter an application ID first'],
  'Mode uji disimpan untuk {{id}}': ['', 'Test mode stored for {{id}}'],
})

/**
 * Merges with the `Texts` of the other tables, so these keys join theirs.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
