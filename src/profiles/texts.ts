/*
 * Registers the profile texts with defineTexts: the Indonesian wording is the key, and most
 * entries list an English rendering. Whoever takes useTranslation from here loads this module too,
 * so the texts are defined before a component asks for one.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '@/ui/texts'

/**
 * The key is the whole Indonesian text, so rewording one means changing it wherever it is looked
 * up as well. {{count}} stands in the key and in the rendering alike.
 */
const texts = defineTexts({
  // Presence
  AFK: [],
  'Bisa dihubungi dan aktif': ['', 'Here and reachable'],
  'Sedang jauh dari perangkat (AFK)': ['', 'Away from the device'],
  'Sibuk / Jangan Ganggu (Bungkam semua notifikasi)': ['', 'Busy: all notifications are silent'],
  'Tidak terlihat (Tampil offline bagi kawan)': ['', 'Invisible: friends see you offline'],

  // The dock
  Akun: ['', 'Account'],
  Login: ['', 'Sign in'],
  'Lihat profil pengguna': ['', 'Show your profile'],

  // The own card
  'Profil Pengguna Quorvane': ['', 'Quorvane profile'],
  'Klik untuk menyalin username': ['', 'Click to copy the username'],
  'Pengembang / Administrator Quorvane': ['', 'Quorvane developer / administrator'],
  'Email Terverifikasi': ['', 'Verified e-mail'],
  'Apa yang sedang Anda pikirkan?': ['', 'What is on your mind?'],
  'Klik untuk mengubah status': ['', 'Click to change your status'],
  '+ Pasang status kustom...': ['', '+ Set a status...'],
  'Gagal menyimpan status kustom': ['', 'The status could not be saved'],
  'Status Kehadiran': ['', 'Presence'],
  'Belum ada bio yang ditulis.': ['', 'Nothing written yet.'],
  'Colony Anda ({{count}})': ['', 'Your colonies ({{count}})'],

  'Tentang Saya': ['', 'About me'],
  'Anggota Sejak': ['', 'Member since'],
  'Salin ID Pengguna': ['', 'Copy the user id'],
  'Buka Pengaturan Akun': ['', 'Open the account settings'],

  // Somebody else
  'Profil Pengguna': ['', 'Profile'],
  'Pemilik Platform': ['', 'Owner of the platform'],
  Administrator: [],
  'Anggota Komunitas': ['', 'Community member'],
  'Belum ada colony bersama': ['', 'No colony in common yet'],
  'Catatan Pribadi': ['', 'Private note'],
  'Klik untuk menambahkan catatan pribadi...': ['', 'Click to add a private note...'],
  'Hanya Anda yang dapat melihat catatan ini.': ['', 'Only you can see this note.'],
  'ID Pengguna Tersalin!': ['', 'User id copied!'],
})

/**
 * Merges the keys from above into the shared Texts interface, so a new entry is known to the types
 * without a second list.
 */
declare module '@/core/KnownText' {
  // It has to be an interface, because a type alias can't be merged across modules.
  interface Texts extends Record<keyof typeof texts, string> {}
}
