/*
 * Registers the wording of the privacy page and makes its keys known to the type system.
 * Components import useTranslation from here although it comes from the dialog's texts, and that
 * import also loads this module and so runs the defineTexts call. Importing the hook straight from
 * the dialog would leave out this step. The type declaration at the end derives its keys from the
 * same table, so wording and types can't drift apart.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../dialog/texts'

/**
 * Each key is the complete string that a component hands over for translation, so punctuation
 * counts: 'Menyiapkan Data...' with its three dots is a different key from 'Menyiapkan Data'.
 * Changing a sentence in the page means changing its key here as well. The position in the array
 * decides the language: Indonesian comes first and English second. 'Safe Direct Messaging' is
 * itself English and therefore has just the Indonesian wording, while the Indonesian keys have
 * their English wording in second place.
 */
const texts = defineTexts({
  'Quorvane perlu menyimpan dan memproses sebagian data untuk memberikan layanan dasar, seperti pesan, colony yang kamu ikuti, dan pesan langsung (DM).':
    ['', 'Quorvane has to store and process some data to work at all, such as messages, the colonies you are in, and direct messages.'],
  'Gunakan data untuk membuat Quorvane bekerja': ['', 'Use data to make Quorvane work'],
  'Quorvane perlu menyimpan dan memproses data ini agar dapat memberikan layanan dasar.': [
    '',
    'Quorvane needs to store and process this data to provide its basic service.',
  ],
  'Gunakan data untuk meningkatkan Quorvane': ['', 'Use data to improve Quorvane'],
  'Izinkan Quorvane menggunakan dan memproses informasi Anda untuk memahami dan meningkatkan layanan.': [
    '',
    'Let Quorvane use and process your information to understand and improve the service.',
  ],
  'Gunakan data untuk mempersonalisasi Quorvane': ['', 'Use data to personalize Quorvane'],
  'Izinkan Quorvane menggunakan informasi seperti siapa yang Anda ajak bicara untuk mempersonalisasi pengalaman.': [
    '',
    'Let Quorvane use information such as whom you talk to, to personalize what you see.',
  ],
  'Safe Direct Messaging': ['Pesan Langsung yang Aman'],
  'Otomatis memindai pesan langsung untuk mendeteksi konten eksplisit atau mencurigakan.': [
    '',
    'Scans direct messages for explicit or suspicious content.',
  ],
  'Scan Semua Pesan': ['', 'Scan all messages'],
  Direkomendasikan: ['', 'Recommended'],
  'Kecuali Teman': ['', 'Except friends'],
  'Scan non-teman': ['', 'Scan everybody else'],
  'Jangan Scan': ['', 'Don’t scan'],
  'Matikan filter': ['', 'Filter off'],
  'Minta data saya': ['', 'Request my data'],
  'Salinan akun, profil, pengaturan, perangkat, dan colony Anda, tanpa pesan.': [
    '',
    'A copy of your account, profile, settings, devices and colonies, without messages.',
  ],
  'Minta Data': ['', 'Request data'],
  'Menyiapkan Data...': ['', 'Preparing data...'],
  'Data pribadi akun Anda berhasil diekspor dan diunduh!': ['', 'Your data has been exported and downloaded.'],
  'Gagal mengekspor data akun': ['', 'Your data could not be exported'],

  'Semua orang di Quorvane dapat melihat profil Anda.': ['', 'Everybody on Quorvane can see your profile.'],
  'Izinkan pesan langsung dari anggota colony': ['', 'Allow direct messages from colony members'],
  'Siapa pun di Quorvane dapat mengirimi Anda pesan langsung. Jika dimatikan: hanya teman dan orang yang pernah Anda tulisi.': [
    '',
    'Anybody on Quorvane can send you direct messages. When off: only friends and people you have written to.',
  ],

  'Siapa pun yang menjalankan layanan ini dapat membaca semua yang ditulis di dalamnya.': [
    '',
    'Whoever runs this service can read all that is written in it.',
  ],
  'Enkripsi pesan': ['', 'Encrypt messages'],
  'Teks pesan di channel dan percakapan dienkripsi di perangkat Anda sebelum dikirim. Kuncinya bagian dari halaman ini, jadi layanan juga memilikinya. Utas, forum, jajak pendapat, percakapan dengan Tovik, jawaban bot, dan notifikasi saat Anda menyebut atau membalas seseorang tidak dienkripsi.':
    [
      '',
      'The text of messages in channels and conversations is encrypted on your device before it is sent. The keys are part of this page, so the service has them, too. Threads, forums, polls, conversations with Tovik, answers of bots and the notifications when you mention or answer somebody aren’t encrypted.',
    ],
  'Layanan ini tidak menyediakan kunci untuk pesan, jadi pesan tidak dapat dienkripsi.': [
    '',
    'This service provides no keys for messages, so they can’t be encrypted.',
  ],
  'Halaman ini tidak dibuka lewat HTTPS, jadi browser tidak dapat mengenkripsi pesan.': [
    '',
    'This page wasn’t opened over HTTPS, so the browser can’t encrypt messages.',
  ],
  'Enkripsi panggilan': ['', 'Call encryption'],
  'Panggilan selalu dienkripsi di antara para pesertanya. Tidak ada kode untuk memeriksanya.': [
    '',
    'Calls are always encrypted between those in them. There is no code to check this by.',
  ],
})

/**
 * Reopens the module that holds KnownText and adds to its Texts interface by declaration merging.
 * This exists for the compiler alone and leaves nothing behind at run time.
 */
declare module '@/core/KnownText' {
  // The keys come from typeof texts, so a new entry in the table is known here without a second
  // declaration. That works as long as defineTexts returns a type that retains the literal keys.
  // The interface needs no members of its own.
  interface Texts extends Record<keyof typeof texts, string> {}
}
