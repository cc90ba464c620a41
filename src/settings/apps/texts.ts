/*
 * Holds the wording of the app, overlay, activity privacy and connected-app settings in Indonesian
 * and English. Components ask for a text by its key, as VoiceWidgetPreview does with `t('Avatar
 * Size')`. They take `useTranslation` from here too, although it is only passed on from the
 * dialog's texts. Importing the hook by this path also runs this module, so the table is defined
 * before such a component is drawn. The keys serve as types as well: the declaration at the end
 * adds them to the shared `Texts` interface.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../dialog/texts'

/**
 * The key is itself the wording in one language, and the list brings the other. An English key has
 * its Indonesian text in first place; an Indonesian key, such as 'Aplikasi sudah ada dalam
 * daftar', has its English text in second place. Placeholders such as {{name}} and {{count}} must
 * keep their spelling in the translation, since callers pass values under these names. 'Share in
 * colonies with 200 or fewer members' and its translation repeat the limit that
 * `mostInSmallColony` sets in sharesActivity.ts, so all three have to change together.
 */
const texts = defineTexts({
  // Registered apps
  'No app detected': ['Tidak ada aplikasi terdeteksi'],
  'Not seeing your app?': ['Aplikasi Anda tidak terlihat?'],
  'Add it!': ['Tambahkan!'],
  'Select an app or game to add:': ['Pilih aplikasi atau gim:'],
  'Pilih aplikasi...': ['', 'Choose an app...'],
  '➕ Add Custom Name...': ['➕ Tulis nama sendiri...'],
  'Add App': ['Tambah Aplikasi'],
  'Enter app / game executable name...': ['Tulis nama aplikasi atau gim...'],
  'Remove App': ['Hapus Aplikasi'],
  'Overlay dan status aktivitas untuk {{name}}': ['', 'Overlay and activity status for {{name}}'],
  'Atur siapa yang melihat aktivitas Anda.': ['', 'Control who sees your activity.'],
  'Pilih atau ketik nama aplikasi terlebih dahulu': ['', 'Choose or type the name of an app first'],
  'Aplikasi sudah ada dalam daftar': ['', 'This app is in the list already'],

  // The overlay
  'Enable Overlay': ['Aktifkan Overlay'],
  'Lighter, faster, and more customizable. Requires Borderless display setting.': [
    'Lebih ringan, cepat, dan mudah diatur. Memerlukan tampilan tanpa bingkai.',
  ],
  'Enable Legacy Overlay': ['Aktifkan Overlay Lama'],
  'Legacy Overlay available for all supported games.': ['Overlay lama tersedia untuk semua gim yang didukung.'],
  'Enable overlay clickable regions': ['Aktifkan area overlay yang dapat diklik'],
  'Allows areas of the overlay (ie notifications) to be clickable while the overlay is locked.': [
    'Bagian overlay (misalnya notifikasi) dapat diklik saat overlay terkunci.',
  ],
  "Who's talking in your call": ['Siapa yang berbicara dalam panggilan'],
  'Quick Actions': ['Aksi Cepat'],
  'Mute, deafen and more': ['Bisukan, tulikan, dan lainnya'],
  'Messages, calls and invites': ['Pesan, panggilan, dan undangan'],
  'Chat without leaving your game': ['Mengobrol tanpa meninggalkan gim'],
  Activity: ['Aktivitas'],
  'What friends are playing': ['Yang dimainkan teman'],
  'Cameras in your call': ['Kamera dalam panggilan'],
  Streams: ['Streaming'],
  'Streams in your call': ['Streaming dalam panggilan'],
  'Reset Default Layout': ['Kembalikan Tata Letak'],
  'Live Preview': ['Pratinjau'],
  'Avatar Size': ['Ukuran Avatar'],
  Large: ['Besar'],
  Small: ['Kecil'],
  'Display Names': ['Tampilkan Nama'],
  'Display Users': ['Tampilkan Orang'],
  'Only While Speaking': ['Hanya saat berbicara'],
  Pinned: ['Disematkan'],
  Unpinned: ['Tidak disematkan'],
  'Show text messages from open channels and DMs.': ['Tampilkan pesan dari channel terbuka dan pesan langsung.'],
  'Welcome Messages': ['Pesan Sambutan'],
  'Memberi tahu saat seseorang bergabung dengan colony.': ['', 'Notifies you when someone joins the colony.'],
  'Go Live': ['Mulai Streaming'],
  'Notifies you when a friend starts streaming.': ['Memberi tahu saat teman mulai streaming.'],
  'Game Activity': ['Aktivitas Gim'],
  'Shows friends who are currently playing, or have recently played the game you’re currently playing.': [
    'Menampilkan teman yang sedang atau baru saja memainkan gim yang Anda mainkan.',
  ],
  'Teman Mulai Bermain': ['', 'Now Playing'],
  'Notifies you when a friend starts playing the game you are currently playing.': [
    'Memberi tahu saat teman mulai memainkan gim yang sedang Anda mainkan.',
  ],

  // Activity privacy
  'Share my activity': ['Bagikan aktivitas saya'],
  'Teman dan anggota colony melihat aktivitas Anda, selama Anda tidak memasang status.': [
    '',
    'Friends and colony members see your activity, while you have set no status.',
  ],
  'Yang Anda bagikan selalu terlihat oleh teman.': ['', 'Friends always see what you share.'],
  'Share when I come online': ['Bagikan saat saya online'],
  'Share when I start streaming': ['Bagikan saat saya mulai streaming'],
  'Share my activity in colonies': ['Bagikan aktivitas saya di colony'],
  'Share in all colonies': ['Bagikan di semua colony'],
  'Share in colonies with 200 or fewer members': ['Bagikan di colony dengan paling banyak 200 anggota'],
  'Do not share in any colonies': ['Jangan bagikan di colony mana pun'],
  'Search my colonies': ['Cari colony saya'],
  'Urutan daftar': ['', 'Sort by'],
  'Colony Order': ['Urutan Colony'],
  'Colony Name': ['Nama Colony'],
  'Member Count': ['Jumlah Anggota'],
  'Toggle All Off': ['Matikan Semua'],
  'Toggle All On': ['Nyalakan Semua'],

  'Tidak ada colony yang cocok dengan pencarian.': ['', 'No colony matches your search.'],
  'Belum ada colony yang diikuti.': ['', 'You aren’t in any colony yet.'],
  'Show {{count}} more colonies': ['Tampilkan {{count}} colony lagi'],
  'Hide additional colonies': ['Sembunyikan colony lainnya'],
  ', and +{{rest}} more': [', dan +{{rest}} lagi'],
  'Manage your data, personalization, and discovery options': ['Kelola data, personalisasi, dan pilihan penemuan'],
  'Allow friends to join my game': ['Izinkan teman bergabung ke gim saya'],
  'Allows friends to join without sending a request.': ['Teman dapat bergabung tanpa mengirim permintaan.'],
  'Allow voice channel participants to join my game': ['Izinkan peserta channel suara bergabung ke gim saya'],
  'Siapa pun di channel suara yang sama dapat bergabung tanpa permintaan. Hanya berlaku di colony yang bukan komunitas.': [
    '',
    'Allow anyone in a shared voice channel to join my game without sending a request. This feature only works in non-Community enabled colonies.',
  ],

  // Connected apps
  'Your accounts on other platforms.': ['Akun Anda di platform lain.'],
  'Add a new connection': ['Tambah koneksi baru'],
  '{{count}} koneksi': ['', '{{count}} connection{{s}}'],

  Disconnect: ['Putuskan'],
  'Display on profile': ['Tampilkan di profil'],
  'Display {{name}} as your status': ['Tampilkan {{name}} sebagai status'],
  'Outside services that you have allowed to use your Quorvane account. Review what each one can do, and revoke its access at any time.': [
    'Layanan luar yang Anda izinkan memakai akun Quorvane Anda. Periksa apa yang dapat dilakukannya, dan cabut aksesnya kapan saja.',
  ],
  'Belum ada aplikasi yang diizinkan.': ['', 'You haven’t allowed any app yet.'],
  'Search installed apps': ['Cari aplikasi terpasang'],
  'Authorized on': ['Diizinkan pada'],
  'About and Policies': ['Tentang dan Kebijakan'],
  'Terms & Privacy Policy': ['Ketentuan & Kebijakan Privasi'],
  '{{count}} Permissions enabled': ['{{count}} izin aktif'],
  Deauthorize: ['Cabut Izin'],
  'Akses untuk {{name}} belum dicabut': ['', '{{name}} still has its access'],
})

/**
 * Adds to the module instead of replacing it: TypeScript merges this `Texts` with those that other
 * tables declare, such as the one of the developer settings. That works because this file has
 * imports and exports and so is a module itself. Nothing of it remains at run time.
 */
declare module '@/core/KnownText' {
  // `keyof typeof texts` reads the keys off the table, so a new entry needs no second list. A key
  // that is reworded above leaves the interface under its old spelling, and its callers have to
  // follow to the character, full stops and curly apostrophes included. The same key in two tables
  // doesn't clash here, as both give it the type string.
  interface Texts extends Record<keyof typeof texts, string> {}
}
