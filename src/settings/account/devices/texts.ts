/*
 * Defines the wording of the device list and adds its keys to the known texts. The components
 * beside it import useTranslation from here and not from the parent folder, so this module, and
 * with it defineTexts, runs before they render. The re-export likewise brings in the account
 * texts.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

/**
 * The keys are the Indonesian sentences that the components pass to t, with the English in second
 * place. A key has to match its call to the letter, so change both together. {{name}} and
 * {{count}} must keep the names of the values given in LoggedInDevicesView.
 */
const texts = defineTexts({
  'Perangkat yang Sedang Masuk': ['', 'Signed-in devices'],
  'Berikut adalah daftar seluruh perangkat yang saat ini memiliki akses aktif ke akun Quorvane Anda. Periksa browser dan alamat IP-nya, dan keluarkan yang tidak Anda kenal.':
    ['', 'These devices have access to your account. Check their browser and IP address, and sign out any that you don’t know.'],
  'Sesi Saat Ini': ['', 'Current session'],
  'Perangkat Ini': ['', 'This device'],
  'Memuat detail sesi saat ini...': ['', 'Loading the current session...'],
  'Perangkat Lainnya': ['', 'Other devices'],
  'Keluar dari Semua Perangkat Lain': ['', 'Sign out all other devices'],
  'Tidak ada perangkat lain yang sedang masuk': ['', 'No other device is signed in'],
  'Akun Anda saat ini hanya aktif di perangkat ini saja.': ['', 'Your account is active on this device only.'],
  'Melihat perangkat yang tidak dikenal?': ['', 'Do you see a device that you don’t know?'],
  'Segera klik tombol Keluar pada sesi tersebut, lalu amankan akun penyedia identitas yang Anda pakai untuk masuk. Password Quorvane hanya menjaga penggantian email dan penghapusan akun.':
    [
      '',
      'Sign it out at once, then secure the account of the identity provider with which you sign in. Your Quorvane password only guards changing your email and deleting your account.',
    ],
  'Apakah Anda yakin ingin mengeluarkan sesi dari perangkat "{{name}}"?': ['', 'Do you want to sign out “{{name}}”?'],
  'Apakah Anda yakin ingin mengeluarkan semua {{count}} perangkat lain yang sedang masuk?': [
    '',
    'Do you want to sign out all {{count}} other devices?',
  ],
  'Sesi perangkat berhasil dihentikan.': ['', 'The device has been signed out.'],
  'Gagal menghentikan sesi perangkat': ['', 'The device could not be signed out'],
  'Semua perangkat lain telah berhasil dikeluarkan.': ['', 'All other devices have been signed out.'],
  'Gagal mengeluarkan perangkat lain': ['', 'The other devices could not be signed out'],
})

/**
 * Merges into the Texts interface of KnownText. It exists for the type checker alone and follows
 * the table by itself.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
