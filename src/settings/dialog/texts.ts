/*
 * Supplies wording for the settings list, with page labels, group titles and section names from
 * settingsPages among its keys. buildSettingsNav passes those strings to t, so a key has to repeat
 * the label there to the letter. An English key has its Indonesian wording as first element, as
 * Account has Akun; an Indonesian key has its English wording as second. The hook is passed on
 * from the parent folder's texts, so a page that imports it from here loads this table as well.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

/** The names of the pages and their sections, and what several pages show. */
const texts = defineTexts({
  'Bagian ini belum tersedia.': ['', 'This part isn’t available yet.'],
  'Related Settings': ['Pengaturan Terkait'],

  'User Settings': ['Pengaturan Pengguna'],
  Account: ['Akun'],
  'Account Info': ['Info Akun'],
  'Password & Security': ['Password & Keamanan'],
  'Account Status': ['Status Akun'],
  'Family Center': ['Pusat Keluarga'],
  'Data & Privacy': ['Data & Privasi'],
  'How Quorvane Uses My Data': ['Cara Quorvane Memakai Data Saya'],
  'Profile Privacy': ['Privasi Profil'],
  'Voice End-to-end Encryption': ['Enkripsi Ujung ke Ujung'],
  'Messaging Permissions': ['Izin Pesan'],
  'Content Filters': ['Filter Konten'],
  'Spam Filters': ['Filter Spam'],
  'Direct Messages': ['Pesan Langsung'],
  'Friend Requests': ['Permintaan Pertemanan'],
  'Connected Games': ['Gim Terhubung'],
  Notifications: ['Notifikasi'],
  Sounds: ['Suara'],
  Badges: ['Lencana'],
  Email: [],
  Advanced: ['Lanjutan'],

  'App Settings': ['Pengaturan Aplikasi'],
  'Voice & Video': ['Suara & Video'],
  Camera: ['Kamera'],
  Streaming: [],
  Appearance: ['Tampilan'],
  Theme: ['Tema'],
  'App Icon': ['Ikon Aplikasi'],
  Messages: ['Pesan'],
  'Chat Box': ['Kotak Pesan'],
  'Streamer Mode': ['Mode Streamer'],
  Accessibility: ['Aksesibilitas'],
  'Text Readability': ['Keterbacaan Teks'],
  'Visual Density': ['Kepadatan Tampilan'],
  'Color & Contrast': ['Warna & Kontras'],
  'Reduced Motion': ['Kurangi Gerakan'],
  'Audio & Screen Reader': ['Audio & Pembaca Layar'],
  System: ['Sistem'],
  General: ['Umum'],
  'Custom Keybinds': ['Pintasan Sendiri'],
  'Default Keybinds': ['Pintasan Bawaan'],
  'System Helper': ['Pembantu Sistem'],
  'Language & Time': ['Bahasa & Waktu'],

  'Games & Apps': ['Gim & Aplikasi'],
  'Registered App': ['Aplikasi Terdaftar'],
  'Current App': ['Aplikasi Saat Ini'],
  'Added Apps': ['Aplikasi Ditambahkan'],
  'Activity Privacy': ['Privasi Aktivitas'],
  'What Activity I Share': ['Aktivitas yang Saya Bagikan'],
  'Where I Share Activity': ['Tempat Saya Berbagi Aktivitas'],
  'Activity Joining': ['Bergabung ke Aktivitas'],
  'App Overlay': ['Overlay Aplikasi'],
  Widgets: ['Widget'],
  'Voice Widget': ['Widget Suara'],
  'Connected Apps': ['Aplikasi Terhubung'],
  Connections: ['Koneksi'],
  'Authorized Apps': ['Aplikasi yang Diizinkan'],
  Developer: ['Pengembang'],
})

declare module '@/core/KnownText' {
  // Merges the keys of this table into the shared Texts interface, to which the family folder's
  // texts add theirs by the same declaration. Each key gets the type string, so one that stands in
  // both tables causes no type conflict.
  interface Texts extends Record<keyof typeof texts, string> {}
}
