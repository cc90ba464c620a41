/*
 * Supplies the wording for the built-in apps: what they are, their short lines, and how they are
 * used. Nothing is exported, because the module works by being run: `builtInApps` imports it for
 * that effect alone, so the texts are defined before its list is built. Removing that bare import
 * as unused would take these texts away from whoever loads only the catalogue. The types at the
 * end come from the same object, so the keys are written once.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

/**
 * Blank lines part three groups: one-sentence descriptions, short lines that end in three dots,
 * and longer texts in pairs, where an explanation is followed by its instructions. The dots belong
 * to the key: `Papan tulis kolaboratif realtime...` is a different entry from the longer sentence
 * that begins with the same words. A text has to be identical here and where it is used, down to
 * the full stop, so a reworded description needs its key changed in the same step.
 */
const texts = defineTexts({
  'Bangun dan orkestrasi otomasi alur kerja secara visual dengan pemicu dan aksi.': [
    '',
    'Build workflows visually, with triggers and actions.',
  ],
  'Tonton video YouTube bersama rekan secara sinkron realtime tanpa delay.': [
    '',
    'Watch YouTube videos together, in step and without delay.',
  ],
  'Analisis teknikal, candlestick chart, indikator MA & volume realtime untuk Crypto, Saham, dan Forex.': [
    '',
    'Technical analysis for crypto, stocks and forex: candlesticks, moving averages and volume in real time.',
  ],
  'Papan tulis kolaboratif realtime untuk sketching arsitektur sistem dan wireframing.': [
    '',
    'A shared whiteboard for system sketches and wireframes.',
  ],
  'Bermain catur interaktif realtime bersama bot AI cerdas atau teman colony.': ['', 'Play chess against a clever bot or a friend.'],
  'Bagikan layar atau jendela aplikasi dalam panggilan.': ['', 'Share your screen or a window in a call.'],

  'Otomasi alur kerja visual dengan integrasi cerdas...': ['', 'Visual workflows that run by themselves...'],
  'Tonton video YouTube bersama...': ['', 'Watch YouTube videos together...'],
  'Grafik pasar finansial & kripto realtime...': ['', 'Live charts of markets and crypto...'],
  'Main catur bersama lawan Bot atau teman...': ['', 'Play chess against a bot or a friend...'],
  'Papan tulis kolaboratif realtime...': ['', 'A whiteboard for everybody at once...'],
  'Berbagi layar komputer & presentasi...': ['', 'Share your screen and your slides...'],

  'Hubungkan pemicu, aksi, dan webhook sebagai simpul di satu kanvas, lalu biarkan pekerjaan berulang berjalan sendiri. Alat ini punya halaman masuknya sendiri.':
    [
      '',
      'Connect triggers, actions and webhooks as nodes on one canvas, and let repeated work run by itself. It has a sign-in of its own.',
    ],
  'Buka aplikasi, pilih pemicu, lalu sambungkan aksi yang harus mengikutinya.': [
    '',
    'Open the app, choose a trigger, and connect the actions that should follow.',
  ],
  'Video, playlist, musik, dan siaran langsung diputar serentak untuk semua orang di panggilan, dengan satu antrean milik bersama.': [
    '',
    'Videos, playlists, music and live streams play in step for everyone in the call, from one shared queue.',
  ],
  'Cari video atau tempel tautannya, lalu pilih. Semua orang di panggilan langsung ikut menonton.': [
    '',
    'Search for a video or paste its link, then choose it. Everyone in the call watches along at once.',
  ],
  'Grafik candlestick dengan indikator untuk kripto, saham, dan forex, dari satu menit sampai satu hari.': [
    '',
    'Candlestick charts with indicators for crypto, stocks and forex, from one minute to one day.',
  ],
  'Buka grafik, pilih simbol dan rentang waktu, lalu tambahkan indikator yang Anda perlukan.': [
    '',
    'Open the chart, choose a symbol and a time frame, then add the indicators you need.',
  ],
  'Main catur di saluran suara melawan teman atau bot. Setiap langkah diperiksa, dan semua orang dapat menonton.': [
    '',
    'Play chess in a voice channel, against friends or a bot. Every move is checked, and everyone can watch.',
  ],
  'Pilih kursi putih atau hitam, lalu tekan bidak dan petak tujuannya.': [
    '',
    'Take the white or the black seat, then press a piece and the square it should go to.',
  ],
  'Kanvas tanpa batas untuk sketsa, diagram, dan wireframe. Goresan Anda langsung terlihat oleh semua orang.': [
    '',
    'An endless canvas for sketches, diagrams and wireframes. Everybody sees your strokes at once.',
  ],
  'Pilih alat di atas kanvas dan mulai menggambar. Geser kanvas dengan dua jari atau tombol spasi.': [
    '',
    'Choose a tool above the canvas and start drawing. Move the canvas with two fingers or the space bar.',
  ],
  'Tunjukkan sebuah jendela, tab, atau seluruh layar kepada semua orang dalam panggilan.': [
    '',
    'Show a window, a tab or the whole screen to everybody in the call.',
  ],
  'Masuk ke panggilan, tekan tombol berbagi, lalu pilih apa yang boleh dilihat orang lain.': [
    '',
    'Join a call, press the share button, then choose what others may see.',
  ],
})

/**
 * This adds to the module `@/core/KnownText`, as the texts of the apps folder do, and has no
 * effect at run time. The path must keep naming that module, or the keys would not reach the
 * shared interface.
 */
declare module '@/core/KnownText' {
  // The interface has no members of its own; it takes one `string` property for each key of
  // `texts`. Should another text module hold the same key, the two declarations still agree, since
  // both give it the type `string`.
  interface Texts extends Record<keyof typeof texts, string> {}
}
