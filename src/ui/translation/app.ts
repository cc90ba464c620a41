/*
 * Gives the English for the Indonesian texts of the app's frame: sidebar, account menu, themes,
 * welcome page, error pages and the invitations to sign in. The key of a row is the source text
 * itself, and the row holds the Indonesian reading, then the English one. The first is empty
 * throughout, because the source is Indonesian already and reads as it stands.
 */
import type { Rows } from './rows'

/**
 * A key has to match the text in the code letter for letter, full stops and capitals included;
 * whoever rewords one there must reword it here, or English readers lose the translation. Names in
 * double braces are part of the key and stand in the English too: with `umum` for `name`, `Kirim
 * pesan ke {{name}}` becomes "Write to umum".
 */
export const app: Rows = {
  'Hub Fitur & Pesan Langsung': ['', 'Features & direct messages'],
  'Buka Sidebar': ['', 'Open the sidebar'],
  'Ubah lebar sidebar': ['', 'Resize the sidebar'],
  'Tarik untuk mengubah lebar, klik dua kali untuk mengembalikan': ['', 'Drag to resize, double-click to reset'],
  'Beralih ke Mode Teman': ['', 'Switched to friends'],
  'Beralih ke Mode Colony': ['', 'Switched to colonies'],

  Akun: ['', 'Account'],
  Login: ['', 'Sign in'],
  Keluar: ['', 'Sign out'],
  Tema: ['', 'Theme'],
  Gelap: ['', 'Dark'],
  'Tengah malam': ['', 'Midnight'],
  Terang: ['', 'Light'],
  'Ikuti perangkat': ['', 'Follow the device'],
  Bahasa: ['', 'Language'],

  'Selamat datang di Quorvane': ['', 'Welcome to Quorvane'],
  'Halo, {{name}}!': ['', 'Hello, {{name}}!'],
  'Masuk untuk mengobrol di colony, mengirim pesan, dan menemui teman-temanmu.': [
    '',
    'Sign in to talk in colonies, write messages and meet your friends.',
  ],
  'Pilih colony atau percakapan untuk melanjutkan obrolan.': ['', 'Choose a colony or a conversation to go on talking.'],
  Percakapan: ['', 'Conversations'],
  'Pesan Langsung': ['', 'Direct messages'],
  '{{count}} anggota': ['', '{{count}} members'],

  'Bagian ini tidak dapat ditampilkan': ['', 'This part can’t be shown'],
  'Bagian lain tetap berfungsi.': ['', 'Everything else still works.'],
  'Halaman ini tidak dapat ditampilkan': ['', 'This page can’t be shown'],
  'Pesanmu tetap tersimpan di perangkat ini.': ['', 'Your messages are safe on this device.'],
  'Coba lagi': ['', 'Try again'],

  'Akses Colony': ['', 'Open the colony'],
  'Masuk ke Quorvane untuk mengakses saluran dan mengobrol di colony ini.': [
    '',
    'Sign in to see this colony’s channels and join the talk.',
  ],
  'Mulai Percakapan': ['', 'Start a conversation'],
  'Masuk ke Quorvane untuk memulai obrolan langsung.': ['', 'Sign in to write direct messages.'],
  'Cari Percakapan': ['', 'Find a conversation'],
  'Buat Saluran': ['', 'Create a channel'],
  'Masuk ke Quorvane untuk membuat saluran obrolan atau panggilan suara.': ['', 'Sign in to create a channel.'],
  'Buat Obrolan Grup': ['', 'Start a group conversation'],
  'Masuk ke Quorvane untuk membuat obrolan grup.': ['', 'Sign in to start a group conversation.'],
  'Kirim Pesan': ['', 'Send a message'],
  'Masuk ke Quorvane untuk mengirim pesan di saluran ini.': ['', 'Sign in to write in this channel.'],
  'Kirim pesan ke {{name}}': ['', 'Write to {{name}}'],
  Pesan: ['', 'Messages'],
}
