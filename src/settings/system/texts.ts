/*
 * Pairs the wording of the system settings, such as startup, tray and keybind labels, with its
 * translations, and hands the same keys to the type system. A key is the text as components pass
 * it to the translation function, and the array beside it holds the other wordings by position.
 * The table's type then widens the shared Texts interface, so a key added here becomes a key of
 * that interface without a second list to maintain.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../dialog/texts'

/**
 * Position decides the language: Indonesian comes first, English second. An English key needs only
 * the first place, as Stop does with Berhenti. A key written in Indonesian, like the prompt to
 * press a combination, has its English in the second place, so moving that entry forward would
 * file it under the wrong language.
 */
const texts = defineTexts({
  'Automatically open Quorvane when your computer starts up': ['Buka Quorvane otomatis saat komputer menyala'],
  'Start Quorvane minimized': ['Mulai Quorvane dalam keadaan kecil'],
  'Start Quorvane in the background, out of your way.': ['Quorvane dimulai di latar belakang tanpa mengganggu.'],
  'Minimize Quorvane to System Tray': ['Kecilkan Quorvane ke Baki Sistem'],
  'Clicking X minimizes Quorvane instead of closing it completely.': ['Tombol X mengecilkan Quorvane, bukan menutupnya.'],
  'Enable Hardware Acceleration': ['Aktifkan Akselerasi Perangkat Keras'],
  "Uses your GPU to make Quorvane run more smoothly. Turn this off if you're experiencing visual glitches like frame drops in games or performance problems.":
    ['Memakai GPU agar Quorvane berjalan lebih mulus. Matikan jika tampilan tersendat atau gim melambat.'],

  'Keybinds are custom keyboard shortcuts that let you perform specific actions in Quorvane without needing to click through menus.': [
    'Pintasan keyboard buatan Anda untuk melakukan sesuatu di Quorvane tanpa membuka menu.',
  ],
  'Add a Keybind': ['Tambah Pintasan'],
  'Keybinds are disabled while this page is visible.': ['Pintasan tidak aktif selama halaman ini terbuka.'],
  "Keybinds won't work while you are in another window.": ['Pintasan tidak berfungsi selama Anda di jendela lain.'],
  'Keybind Action': ['Tindakan'],
  Keybind: ['Pintasan'],
  'No Keybind Set': ['Belum ada pintasan'],
  'Push to Mute': [],
  'Toggle Mute': ['Nyalakan atau Bisukan Mikrofon'],
  'Toggle Deafen': ['Nyalakan atau Matikan Suara'],
  'Toggle Screen Share': ['Mulai atau Hentikan Berbagi Layar'],
  'Toggle Camera': ['Nyalakan atau Matikan Kamera'],
  'Toggle Soundboard': ['Buka atau Tutup Papan Suara'],
  'Navigate to Call': ['Buka Panggilan'],
  'Record Keybind': ['Rekam Pintasan'],
  'Tekan kombinasi tombol...': ['', 'Press a combination of keys...'],
  Stop: ['Berhenti'],

  'Focus text area': ['Fokus ke kotak teks'],
  'ANY LETTER': ['HURUF APA PUN'],
  'Voice and Video': ['Suara dan Video'],
  'These shortcuts work during a call.': ['Pintasan ini berlaku selama panggilan.'],
  'Open context menu': ['Buka menu konteks'],
})

/**
 * Declaration merging adds the table's keys to Texts, and the body is empty because the Record
 * supplies the members.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
