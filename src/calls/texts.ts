/*
 * Holds the words of the call screens in two languages and makes their keys known to the type
 * checker. It also passes useTranslation on, so a component that takes the hook from here loads
 * this module, and defineTexts has run before the component renders. At run time nothing here
 * reads the table again; only its type is used below.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '@/ui/texts'

/**
 * An Indonesian key carries its English words in the second place; an English key such as 'Input
 * Device' carries its Indonesian words in the first. A key must match the words given to t letter
 * for letter, and {{name}} has to stand in the translation too. The limits 25 and 50 are written
 * into both key and translation, so another limit means another key here and wherever it is used.
 */
const texts = defineTexts({
  'Buka Aktivitas': ['', 'Open activities'],
  'Masuk ke Quorvane untuk menggunakan aktivitas dan aplikasi ini.': ['', 'Sign in to use activities and apps.'],
  'Aktivitas {{name}} diluncurkan! 🚀': ['', '{{name}} is open! 🚀'],

  // The dock
  'Voice Terhubung': ['', 'Voice connected'],
  'Klik untuk membuka aktivitas': ['', 'Click to open the activity'],
  'Tinggalkan Aktivitas': ['', 'Leave the activity'],
  'Kembali ke Layar Panggilan': ['', 'Back to the call'],
  'Putus Panggilan': ['', 'Hang up'],
  Bunyikan: ['', 'Unmute'],
  Bisu: ['', 'Mute'],
  Tulikan: ['', 'Deafen'],
  'Batal Tulikan': ['', 'Undeafen'],
  'Pengaturan Perangkat Masukan': ['', 'Input device settings'],
  'Pengaturan Perangkat Keluaran': ['', 'Output device settings'],

  // Devices
  'Input Device': ['Perangkat Masukan'],
  'Output Device': ['Perangkat Keluaran'],
  'Input Volume': ['Volume Masukan'],
  'Output Volume': ['Volume Keluaran'],
  'Input Profile': ['Profil Masukan'],
  'Voice Settings': ['Pengaturan Suara'],
  'Mikrofon tidak diizinkan. Izinkan lewat ikon di bilah alamat, lalu coba lagi.': [
    '',
    'The microphone is blocked. Allow it at the icon in the address bar, then try again.',
  ],
  'Mikrofon tidak ditemukan. Sambungkan satu, lalu coba lagi.': ['', 'No microphone found. Connect one, then try again.'],
  'Mikrofon sedang dipakai program lain. Tutup program itu, lalu coba lagi.': [
    '',
    'Another program is using the microphone. Close it, then try again.',
  ],
  'Mikrofon tidak dapat dinyalakan.': ['', "The microphone can't be turned on."],
  'Tidak dapat mengakses kamera. Pastikan izin kamera aktif.': ['', "The camera can't be reached. Make sure that it is allowed."],
  'Kamera tidak ditemukan. Sambungkan satu, lalu coba lagi.': ['', 'No camera found. Connect one, then try again.'],
  'Kamera sedang dipakai program lain. Tutup program itu, lalu coba lagi.': [
    '',
    'Another program is using the camera. Close it, then try again.',
  ],
  'Kamera tidak dapat dinyalakan.': ['', "The camera can't be turned on."],
  'Mikrofon terputus. Sambungkan lagi, lalu coba lagi.': ['', 'The microphone is gone. Connect it again, then try again.'],
  'Kamera terputus.': ['', 'The camera is gone.'],
  'Berbagi layar dibatalkan': ['', 'Screen sharing was cancelled'],
  'Gagal berbagi layar. Peramban ini tidak mengizinkannya.': ['', "The screen can't be shared. This browser doesn't allow it."],
  'Batas kapasitas kamera saluran tercapai (Maksimal 25 kamera aktif).': ['', 'There are 25 cameras on already, the most for one channel.'],
  'Batas berbagi layar tercapai (Maksimal 50 penonton/stream aktif).': ['', '50 screens are shared already, the most for one channel.'],
})

/**
 * Merges the keys of the table above into the shared Texts interface, so a new entry is known
 * without a second list. An interface without members of its own is enough, as it takes them from
 * the Record.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
