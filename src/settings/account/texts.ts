/*
 * Defines the wording of the account settings and registers its keys with the known texts.
 * Components here take useTranslation from this module, which passes on the one from the dialog's
 * texts; importing it therefore also runs the table below. The device texts re-export it once
 * more, so their components get both tables. The last block carries the keys over into the types,
 * which ties the table to the rest of the program without a second list to maintain.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../dialog/texts'

/**
 * Keys are in either language. An English key has its Indonesian wording in first place, as
 * 'Display Name' has 'Nama Tampilan'; an Indonesian key has its English in second place, as 'Email
 * Baru' has 'New email'. An empty list, as for Username, gives no other wording. Before renaming a
 * key, search for the bare sentence and not just for calls of t: PasswordFact hands 'Konfirmasi
 * password tidak cocok' to refused, and Revealable picks between Hide and Reveal inside the call.
 */
const texts = defineTexts({
  'Display Name': ['Nama Tampilan'],
  'Nama Lengkap': ['', 'Full name'],
  'Gagal menyimpan nama tampilan.': ['', 'Your name could not be saved.'],
  Username: [],
  username_anda: ['', 'your_username'],
  '3-32 karakter: huruf kecil, angka, underscore (_).': ['', '3-32 characters: lowercase letters, digits, underscores (_).'],
  'Gagal menyimpan username.': ['', 'Your username could not be saved.'],
  'Belum ditambahkan': ['', 'Not added yet'],
  Reveal: ['Tampilkan'],
  Hide: ['Sembunyikan'],
  'Email Baru': ['', 'New email'],
  'nama@contoh.id': ['', 'name@example.com'],
  'Password Akun (Konfirmasi)': ['', 'Account password (to confirm)'],
  'Kosongkan jika belum ada': ['', 'Leave empty if you have none'],
  'Simpan Email': ['', 'Save email'],
  'Email akun berhasil diperbarui!': ['', 'Your email address has been changed.'],
  'Gagal memperbarui email': ['', 'Your email address could not be changed'],
  'Format email tidak valid': ['', 'This is no valid email address'],
  'Phone Number': ['Nomor Telepon'],
  'Simpan Nomor': ['', 'Save number'],
  'Gagal memperbarui nomor telepon': ['', 'Your phone number could not be saved'],

  Password: [],
  'Menjaga penggantian email dan penghapusan akun. Masuk tetap lewat penyedia identitas Anda.': [
    '',
    'Guards changing your email and deleting your account. Signing in stays with your identity provider.',
  ],
  'Atur Password': ['', 'Set password'],
  'Password Saat Ini': ['', 'Current password'],
  'Password Baru': ['', 'New password'],
  'Minimal 6 karakter': ['', 'At least 6 characters'],
  'Konfirmasi Password Baru': ['', 'New password again'],
  'Ketik ulang password baru': ['', 'Type the new password again'],
  'Simpan Password Baru': ['', 'Save new password'],
  'Password baru minimal harus 6 karakter': ['', 'The new password needs at least 6 characters'],
  'Konfirmasi password tidak cocok': ['', 'The two passwords differ'],
  'Password berhasil diperbarui!': ['', 'Your password has been changed.'],
  'Gagal memperbarui password': ['', 'Your password could not be changed'],
  'Multi-Factor Authentication': ['Autentikasi Multi-Faktor'],
  'Amankan akun Anda dengan aplikasi autentikator tambahan.': ['', 'Secure your account with an authenticator app.'],
  'Set up': ['Atur'],
  'Logged-in Devices': ['Perangkat yang Masuk'],
  'Kelola perangkat yang sedang masuk ke akun Anda.': ['', 'Manage the devices that are signed in to your account.'],
  '{{count}} perangkat': ['', '{{count}} device{{s}}'],

  'Account Standing': ['Kedudukan Akun'],
  'Layanan ini belum mencatat pelanggaran.': ['', 'This service doesn’t record violations yet.'],
  'All good': ['Semua baik'],
  'Your account is': ['Akun Anda'],
  'all good': ['baik-baik saja'],
  Limited: ['Dibatasi'],
  'Very limited': ['Sangat dibatasi'],
  'At risk': ['Berisiko'],
  Suspended: ['Ditangguhkan'],

  'Set up Family Center': ['Atur Pusat Keluarga'],
  'Akun keluarga belum dapat dihubungkan.': ['', 'Family accounts can’t be connected yet.'],
  '{{count}} terkirim': ['', '{{count}} sent'],

  'Disable your account': ['Nonaktifkan akun'],
  'Temporarily disable your account.': ['Nonaktifkan akun Anda untuk sementara.'],
  'Disable Account': ['Nonaktifkan Akun'],
  'Nonaktifkan Akun Anda?': ['', 'Disable your account?'],
  'Anda akan keluar dari semua perangkat. Pesan untuk Anda menunggu sampai Anda masuk lagi: akun Anda langsung aktif kembali.': [
    '',
    'You will be signed out everywhere. Messages to you wait until you sign in again, which brings your account back at once.',
  ],
  'Gagal menonaktifkan akun': ['', 'Your account could not be disabled'],
  'Close your account': ['Tutup akun'],
  'Permanently close your account.': ['Tutup akun Anda secara permanen.'],
  'Delete Account': ['Hapus Akun'],
  'Hapus Akun Secara Permanen?': ['', 'Delete your account for good?'],
  'Ini tidak dapat dibatalkan. Pesan, acara, dan profil Anda akan dihapus. Nama Anda di log colony, kartu di papan colony, dan judul utas yang sudah dijawab tetap ada. Colony milik Anda beralih ke administratornya, lalu moderatornya, atau ke anggota pertamanya; colony tanpa anggota lain ikut dihapus.':
    [
      '',
      'This can’t be undone. Your messages, events and profile will be deleted. Your name in colony logs, cards on colony boards and titles of answered threads stay. Your colonies pass to their first administrator, else to their first moderator, else to their first member; those without other members are deleted too.',
    ],
  'Konfirmasi Password Akun': ['', 'Account password'],
  'Hapus Akun Permanen': ['', 'Delete account for good'],
  'Gagal menghapus akun': ['', 'Your account could not be deleted'],
})

/**
 * Declaration merging adds to the interface that KnownText already exports, so the module path and
 * the name Texts must both stay as they are. The device texts extend the same interface in the
 * same way, and the keys of both come together there. Nothing of this block remains at run time.
 */
declare module '@/core/KnownText' {
  // The body is empty because the members come from the Record: a new entry in the table becomes a
  // known key without a change here.
  interface Texts extends Record<keyof typeof texts, string> {}
}
