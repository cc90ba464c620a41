/*
 * Holds the wordings of the notification pages in both languages and passes on the translation
 * hook, so the components here get the hook and this table with a single import. The keys are
 * whole sentences rather than short codes, and the components use the very same strings as labels
 * and hints. Rewording a key therefore means changing it in the component as well, while a
 * translation can be changed here alone.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../dialog/texts'

const texts = defineTexts({
  'Enable Desktop Notifications': ['Aktifkan Notifikasi Desktop'],
  'Notifikasi per channel diatur dengan lonceng di atas obrolannya.': [
    '',
    'Notifications of a single channel are set with the bell above its chat.',
  ],
  'Enable Taskbar Flashing': ['Aktifkan Kedipan Bilah Tugas'],
  'Flashes the app in your taskbar when you have new notifications.': ['Aplikasi berkedip di bilah tugas saat ada notifikasi baru.'],
  'Notify me when...': ['Beri tahu saya saat...'],
  'Orang yang saya kenal mulai streaming di colony kecil': ['', 'People I know start streaming in small colonies'],
  'A friend and I reach a friendship anniversary': ['Saya dan teman merayakan hari jadi pertemanan'],
  'Friends come online': ['Teman sedang online'],
  'Friends update their profile': ['Teman memperbarui profil'],
  'Someone reacts to my messages': ['Seseorang memberi reaksi pada pesan saya'],
  'Only for Messages I Send': ['Hanya pesan yang saya kirim'],

  'New Message': ['Pesan Baru'],
  "New Message in the channel I'm currently reading": ['Pesan baru di channel yang sedang saya baca'],
  'Incoming Ring': ['Panggilan Masuk'],
  'Peramban ini tidak dapat memutar suara.': ['', 'This browser can’t play the sound.'],
  'Disable All Notification Sounds': ['Matikan Semua Suara Notifikasi'],
  'Disables all notification sounds, including voice & video sound effects. Your individual sound preferences will be saved and restored when you turn this off again.':
    ['Mematikan semua suara notifikasi, termasuk efek suara panggilan. Pilihan suara Anda tetap tersimpan dan kembali berlaku setelahnya.'],
  "Enable/disable sounds that play when you're in a call, like Mute, Unmute, Deafen, and more.": [
    'Atur suara yang diputar selama panggilan, seperti saat membisukan mikrofon.',
  ],

  'Enable Unread Message Badge': ['Aktifkan Lencana Pesan Belum Dibaca'],
  'Shows a red badge on the app icon when you have unread messages.': [
    'Menampilkan lencana merah pada ikon aplikasi saat ada pesan belum dibaca.',
  ],

  'Communication Emails': ['Email Komunikasi'],
  'Receive emails for missed calls, messages, and message digests.': [
    'Terima email tentang panggilan tak terjawab, pesan, dan ringkasan pesan.',
  ],
  'Social Emails': ['Email Sosial'],
  'Terima email tentang permintaan pertemanan, saran teman, dan acara di colony Anda.': [
    '',
    'Receive emails for friend requests, new friend suggestions, and events in your colony.',
  ],
  'Announcements and Update Emails': ['Email Pengumuman dan Pembaruan'],
  'Receive emails about product updates, our newest features, improvements and bug fixes.': [
    'Terima email tentang fitur terbaru, penyempurnaan, dan perbaikan.',
  ],
  'Tip Emails': ['Email Tips'],
  'Receive emails with helpful advice on how to use Quorvane and information on lesser known features.': [
    'Terima email berisi saran memakai Quorvane dan fitur yang jarang diketahui.',
  ],
  'Recommendations Emails': ['Email Rekomendasi'],
  'Terima email tentang colony dan acara yang disarankan.': ['', 'Receive emails with recommended colonies and suggested events.'],
  'Unsubscribe from all marketing emails': ['Berhenti berlangganan semua email pemasaran'],
  Unsubscribe: ['Berhenti Berlangganan'],

  'Show Advanced Notification Settings': ['Tampilkan Pengaturan Notifikasi Lanjutan'],
  'Push Notification Inactive Timeout': ['Jeda Notifikasi Ponsel'],
  'Quorvane delays push notifications to your mobile device when you are active on desktop.': [
    'Quorvane menunda notifikasi di ponsel selama Anda aktif di desktop.',
  ],
  '1 Minute': ['1 menit'],
  '2 Minutes': ['2 menit'],
  '5 Minutes': ['5 menit'],
  '10 Minutes': ['10 menit'],
  'Text-to-Speech (TTS) Notifications': ['Notifikasi Text-to-Speech (TTS)'],
  'Choose when Quorvane should read out incoming messages using speech synthesis.': ['Pilih kapan Quorvane membacakan pesan yang masuk.'],
  'For all channels': ['Untuk semua channel'],
  'For current selected channel': ['Untuk channel yang sedang dibuka'],
  'Allow playback and usage of /tts command': ['Izinkan pemutaran dan penggunaan perintah /tts'],
  'Anggota colony dan teman dapat memutar suara dengan /tts.': [
    '',
    'Allows colony members and friends to trigger speech playback using /tts.',
  ],
})

/**
 * Merges the keys above into the interface of known texts by declaration merging. It works on
 * types alone and adds nothing at run time. The import at the top makes this file a module,
 * without which the block would declare that module anew instead of extending it. Other tables
 * extend the same interface, and a key found in two of them is no conflict, since every value has
 * the type string.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
