/*
 * Holds the wording of the two-factor screens and adds its keys to the texts that the type checker
 * knows. The components import useTranslation from here and not from the folder above, which also
 * makes this module run, so the table is defined before any of them renders. The const itself is
 * otherwise read just for its type.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

/**
 * The key is the very sentence that the components pass to t, so a changed letter or full stop has
 * to be changed in both places. The first place in a list is for Indonesian and the second for
 * English. Most keys are Indonesian already and bring their English in the second place; '2FA QR
 * Code' is an English key and brings its Indonesian in the first. A placeholder such as {{count}}
 * must be spelled the same in the key and in the wording, and match the name of the value given to
 * t, as in { count: codeCount }.
 */
const texts = defineTexts({
  'Autentikasi Dua Faktor (2FA)': ['', 'Two-factor authentication (2FA)'],
  'Lindungi akun Quorvane Anda dengan lapisan keamanan tambahan menggunakan aplikasi seperti Google Authenticator, Authy, atau 1Password.':
    ['', 'Add a second layer of security to your account with an app such as Google Authenticator, Authy or 1Password.'],
  '2FA Sedang Aktif': ['', '2FA is on'],
  'Lihat Kode Cadangan (Backup Codes)': ['', 'Show backup codes'],
  '{{count}} tersedia': ['', '{{count}} left'],
  'Nonaktifkan Autentikasi 2 Faktor': ['', 'Turn off two-factor authentication'],
  'Aplikasi Autentikator': ['', 'Authenticator app'],
  'Gunakan aplikasi seperti Google Authenticator, Microsoft Authenticator, atau Authy di ponsel Anda untuk menghasilkan kode keamanan saat masuk.':
    ['', 'An app such as Google Authenticator, Microsoft Authenticator or Authy on your phone makes the codes that you need to sign in.'],
  'Mulai Atur 2FA Sekarang': ['', 'Set up 2FA now'],
  'Gagal memulai konfigurasi 2FA': ['', '2FA could not be set up'],

  'Pindai Kode QR ini dengan Aplikasi Autentikator Anda': ['', 'Scan this QR code with your authenticator app'],
  '2FA QR Code': ['Kode QR 2FA'],
  'Atau masukkan kunci rahasia berikut secara manual:': ['', 'Or type in this secret key:'],
  'Salin Kunci': ['', 'Copy key'],
  'Masukkan 6 Digit Kode dari Aplikasi': ['', 'Enter the 6-digit code from the app'],
  'Aktifkan 2FA': ['', 'Turn on 2FA'],
  'Memverifikasi...': ['', 'Checking...'],
  'Kode verifikasi harus berupa 6 digit angka': ['', 'The code has 6 digits'],
  'Kode verifikasi tidak valid, silakan coba lagi': ['', 'This code isn’t valid, please try again'],

  'Simpan Kode Cadangan Ini!': ['', 'Keep these backup codes!'],
  'Jika Anda kehilangan akses ke ponsel atau aplikasi autentikator, kode ini adalah satu-satunya cara untuk memulihkan akun.': [
    '',
    'If you lose your phone or the app, they are the only way back into your account.',
  ],
  'Salin Semua': ['', 'Copy all'],
  'Disalin!': ['', 'Copied!'],
  'Unduh (.txt)': ['', 'Download (.txt)'],
  'Buat Ulang Kode Cadangan Baru': ['', 'Make new backup codes'],
  'Apakah Anda yakin ingin membuat ulang kode cadangan? Kode cadangan lama tidak akan berlaku lagi.': [
    '',
    'Do you want new backup codes? The old ones will stop working.',
  ],
  'Kode cadangan baru berhasil dibuat.': ['', 'Here are your new backup codes.'],
  'Gagal memuat kode cadangan': ['', 'The backup codes could not be loaded'],
  'Gagal membuat ulang kode cadangan': ['', 'New backup codes could not be made'],
  'Apakah Anda yakin ingin menonaktifkan Autentikasi 2 Faktor? Keamanan akun Anda akan berkurang.': [
    '',
    'Do you want to turn off two-factor authentication? Your account will be less secure.',
  ],
  'Gagal menonaktifkan 2FA': ['', '2FA could not be turned off'],
})

/**
 * Interface declarations with the same name merge, so this adds the keys above to the shared Texts
 * without touching the other tables that do the same. A new entry in the table is picked up by
 * itself through keyof.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
