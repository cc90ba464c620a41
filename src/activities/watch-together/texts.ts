/*
 * Holds the wordings of the watch-together activity in one table, grouped by finding a video, the
 * player, the playlist and the host. The key of an entry is itself a wording, in Indonesian or in
 * English, and is what a component passes to `t`. The table is handed to `defineTexts` once, when
 * the module loads, and its keys are then merged into the shared `Texts` interface, so the type
 * follows the table without a second list. `useTranslation` is passed on from the activities'
 * common texts, so components here can take it from this module.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

/**
 * An Indonesian key has its English in the second place, as 'Cari (Enter)' has 'Search (Enter)';
 * an English key has its Indonesian in the first, as 'Add to queue' has 'Tambah ke antrean'. Names
 * in double braces must be the same in the key and its translation, since the caller passes one
 * set of values for both. The view counts only add a unit: the caller has to scale the number and
 * choose the key, so 12 with the K key reads '12 rb tayangan'. Changing the wording of a key means
 * changing the calls that use it.
 */
const texts = defineTexts({
  // Finding a video
  'Pencarian tidak menemukan apa pun atau tidak menjawab.': ['', 'The search found nothing or didn’t answer.'],
  'Cari atau tempel tautan YouTube...': ['', 'Search, or paste a YouTube link...'],
  'Ketik kata kunci atau tempel URL YouTube...': ['', 'Search for a video, or paste a YouTube link...'],
  'Cari (Enter)': ['', 'Search (Enter)'],
  'Hasil Pencarian: "{{query}}"': ['', 'Results for "{{query}}"'],
  'Video Populer': ['', 'Popular videos'],
  'Memuat video YouTube...': ['', 'Looking for videos...'],
  'Sudah di antrean': ['', 'In the queue'],
  '{{count}} tahun lalu': ['', '{{count}} year{{s}} ago'],
  '{{count}} views': ['{{count}} tayangan'],
  '{{count}}K views': ['{{count}} rb tayangan'],
  '{{count}}M views': ['{{count}} jt tayangan'],
  '{{count}}B views': ['{{count}} miliar tayangan'],
  'Add to queue': ['Tambah ke antrean'],
  'Pilih Video': ['', 'Videos'],

  // Player
  'Video ini tidak dapat diputar di sini. Pilih video lain.': ['', 'This video can’t be played here. Choose another one.'],
  'Browser membatasi pemutaran otomatis': ['', 'Your browser wants a press before it plays'],
  'Klik untuk Sinkronkan Video': ['', 'Watch along'],
  'Pemutar video tidak dapat dimuat. Situs videonya sedang terganggu, atau koneksi Anda terputus.': [
    '',
    'The player could not be loaded. The video site may be down, or you may be offline.',
  ],
  'Layanan video belum diatur di sini.': ['', 'Nobody has set up the video service here.'],
  'Pengaturan Video': ['', 'Video settings'],
  'Pengaturan Video (Kecepatan, Teks)': ['', 'Video settings (speed, captions)'],
  'Perbesar Layar': ['', 'Enlarge the video'],
  'Tampilan Normal': ['', 'Back to the usual size'],
  Expand: ['Perbesar'],
  Normal: [],
  'Normal (1x)': [],
  'Pengaturan Pemutar': ['', 'Player settings'],
  Kecepatan: ['', 'Speed'],
  Teks: ['', 'Captions'],
  'Kecepatan Pemutaran': ['', 'Playing speed'],
  'Teks (Subtitel)': ['', 'Captions'],
  'Kecepatan putar diatur ke {{label}}': ['', 'Playing speed: {{label}}'],
  'Teks subtitel diatur ke {{label}}': ['', 'Captions: {{label}}'],
  'Tidak aktif': ['', 'Off'],

  // Playlist
  'Playlist ({{count}})': [],
  'Daftar Putar': ['', 'Playlist'],
  '{{count}} video dalam antrean': ['', '{{count}} in the queue'],
  'Buka Playlist': ['', 'Show the playlist'],
  'Tutup Playlist': ['', 'Hide the playlist'],
  'Video {{place}}/{{count}}': [],
  Playing: ['Diputar'],
  'Tarik untuk atur urutan': ['', 'Drag to change the order'],
  'Opsi video': ['', 'Options of this video'],
  'Play next': ['Putar berikutnya'],
  'Ditambahkan ke playlist: {{title}}': ['', 'Added to the playlist: {{title}}'],
  'Dihapus dari playlist: {{title}}': ['', 'Removed from the playlist: {{title}}'],
  'Akan diputar berikutnya: {{title}}': ['', 'Plays next: {{title}}'],
  'Memutar video berikutnya di playlist: {{title}}': ['', 'Next in the playlist: {{title}}'],

  // Host
  'You are': ['Kamu'],
  hosting: ['host'],
  You: ['Kamu'],
  '{{name}} is hosting': ['{{name}} menjadi host'],
  'Nobody is hosting yet': ['Belum ada host'],
  'Allow everyone to edit the playlist and video state': ['Semua orang boleh mengatur playlist dan video'],
  'Select new host:': ['Pilih host baru:'],
  'Jadikan Host': ['', 'Make host'],
  'Host dialihkan ke {{name}}!': ['', '{{name}} is the host now!'],
  'Kamu sekarang menjadi host!': ['', 'You are the host now!'],
  '{{name}} sekarang menjadi host Watch Together': ['', '{{name}} is the host now'],
  Seseorang: ['', 'Somebody'],
  'Izin edit dibuka untuk semua peserta': ['', 'Everybody may change the video now'],
  'Izin edit playlist dikunci hanya untuk host': ['', 'Only the host may change the video now'],
  'Hanya host yang dapat mengganti video saat ini.': ['', 'Only the host can change the video right now.'],
  'Hanya host yang dapat mengganti video.': ['', 'Only the host can change the video.'],
  'Hanya host yang dapat menambah video ke playlist saat ini.': ['', 'Only the host can add videos right now.'],
  'Hanya host yang dapat menghapus video ini dari playlist.': ['', 'Only the host can remove this video.'],
  'Hanya host yang dapat mengatur urutan playlist saat ini.': ['', 'Only the host can change the order right now.'],
  'Hanya host yang dapat memasukkan URL video saat ini.': ['', 'Only the host can play a link right now.'],
  'Hanya host yang dapat mengubah izin pengeditan.': ['', 'Only the host can change who may edit.'],
  'Hanya host yang dapat mengubah kecepatan.': ['', 'Only the host can change the speed.'],
  'Hanya host yang dapat mengubah timestamp.': ['', 'Only the host can move through the video.'],
})

/**
 * Declaration merging: this adds to the `Texts` interface of that module and replaces nothing in
 * it, so other tables can add their keys in the same way.
 */
declare module '@/core/KnownText' {
  // An interface can only extend a type whose members are known at compile time, so this needs
  // `defineTexts` to keep the literal keys. The body stays empty because the record already brings
  // every member.
  interface Texts extends Record<keyof typeof texts, string> {}
}
