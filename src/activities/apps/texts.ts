/*
 * Hands the wording of the catalogue, of an app's page, of its editor and of the launch dialog to
 * `defineTexts`, keyed by the very strings that callers pass to `t`. Components such as
 * `useAppLaunch` take `useTranslation` from here rather than from the parent folder, so this
 * module has run before they render. The type declaration at the end is derived from the same
 * object, which leaves one place to edit when a text is added or renamed.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

/**
 * The key is the whole string, so case and punctuation count: `Cara Menggunakan` and `CARA
 * MENGGUNAKAN` are two entries, and a key changed here must change wherever it is passed to `t`.
 * Names in double braces have to be spelled alike in the key and its wordings, though they may
 * move: `{{count}} Colony` becomes `Colonies: {{count}}`, which needs no plural form. The long
 * instruction quotes the buttons `Luncurkan` and `Buka di Saluran`, in English "Launch" and "Open
 * in a channel"; when one of those labels changes, the instruction has to follow.
 */
const texts = defineTexts({
  // The catalogue
  'Utilitas & Produktivitas': ['', 'Tools & productivity'],
  'Papan tulis kolaboratif, berbagi layar, dan alat pendukung kerja tim.': ['', 'A shared whiteboard, screen sharing and tools for teams.'],
  'Game & Rekreasi': ['', 'Games'],
  'Mainkan berbagai mini-game multiplayer interaktif bersama di channel suara.': ['', 'Small games to play together in a voice channel.'],
  'Hiburan & Co-Watch': ['', 'Entertainment'],
  'Nonton bareng video streaming dan nikmati konten hiburan secara sinkron.': ['', 'Watch videos together, all at the same moment.'],
  Utilitas: ['', 'Tools'],
  'Cari aktivitas...': ['', 'Search activities...'],
  UNGGULAN: ['', 'FEATURED'],
  'Terakhir dilihat': ['', 'Recently viewed'],
  'Diurutkan dari yang paling baru dibuka': ['', 'The latest one first'],
  'Hapus dari riwayat': ['', 'Remove from the history'],
  'Tidak Ada Aktivitas Ditemukan': ['', 'No activity found'],
  'Tidak ada aktivitas yang cocok dengan "{{query}}". Coba kata kunci lain.': ['', 'Nothing matches "{{query}}". Try other words.'],
  'Belum ada aktivitas yang tersedia di kategori ini.': ['', 'There is no activity of this kind yet.'],
  'Atur Ulang Pencarian': ['', 'Clear the search'],

  // One app
  Bagikan: ['', 'Share'],
  'Opsi lainnya': ['', 'More options'],
  'Edit Deskripsi & Info (DB)': ['', 'Edit description and details'],
  'Buka di Saluran Lain': ['', 'Open in a channel'],
  'Tautan {{title}} berhasil disalin ke clipboard!': ['', 'The link to {{title}} is copied!'],
  'Tutup Detail': ['', 'Close'],
  'Oleh {{developer}}': ['', 'By {{developer}}'],
  'Edit Info (DB)': ['', 'Edit details'],
  'Ubah deskripsi dan metadata aplikasi ini di database': ['', 'Change what everybody reads about this app'],
  'Buka di Saluran': ['', 'Open in a channel'],
  'Buka atau kirim undangan aktivitas ke saluran colony': ['', 'Open it in a channel, or invite somebody'],
  Luncurkan: ['', 'Launch'],
  'Mulai dan jalankan aktivitas ini': ['', 'Start this activity'],
  'Jumlah Colony': ['', 'Colonies'],
  'Bahasa yang Didukung': ['', 'Languages'],
  Pengembang: ['', 'Made by'],
  'Previous Slide': ['Gambar sebelumnya'],
  'Next Slide': ['Gambar berikutnya'],
  'Slide {{count}}': ['Gambar {{count}}'],
  'Edit (Database)': ['', 'Edit'],
  'APA ITU {{title}}?': ['', 'WHAT IS {{title}}?'],
  'CARA MENGGUNAKAN': ['', 'HOW TO USE IT'],
  'Klik tombol "Luncurkan" untuk mulai menggunakan secara mandiri, atau pilih "Buka di Saluran" untuk mengundang teman bermain bersama di channel suara colony Anda.':
    ['', 'Press "Launch" to use it on your own, or "Open in a channel" to invite friends.'],
  'Akses Data & Privasi': ['', 'Data and privacy'],
  'Aplikasi berjalan di dalam halaman ini, tidak terisolasi. Skrip yang dimuatnya dari situs luar dapat membaca sesi Anda.': [
    '',
    'Apps run inside this page, not in a sandbox. Scripts that they load from other sites can read your session.',
  ],
  'Aktivitas Serupa Lainnya': ['', 'More activities'],

  // Its editor
  'Edit Detail Aplikasi (Database)': ['', 'Edit the app'],
  'Simpan ke Database': ['', 'Save'],
  'Gagal menyimpan perubahan ke database': ['', 'The changes could not be saved'],
  'Deskripsi & detail {{title}} berhasil disimpan ke database!': ['', 'What is said about {{title}} is saved!'],
  'Judul Aplikasi': ['', 'Name'],
  'Nama aplikasi...': ['', 'Name of the app...'],
  'Nama pengembang...': ['', 'Who makes it...'],
  'Bahasa (Dipisah koma)': ['', 'Languages, with commas between'],
  'Deskripsi Singkat': ['', 'Short description'],
  'Deskripsi singkat yang tampil di kartu aplikasi...': ['', 'Shown on the app’s card...'],
  'Overview Lengkap (Apa Itu Aplikasi Ini?)': ['', 'What is this app?'],
  'Penjelasan detail apa itu aplikasi ini...': ['', 'In detail...'],
  'Cara Menggunakan': ['', 'How to use it'],
  'Panduan cara menggunakan atau bermain...': ['', 'How to use or play it...'],

  // Where to launch it
  'Kirim ke Saluran': ['', 'Send to a channel'],
  'Masuk ke Quorvane untuk meluncurkan aktivitas ke saluran.': ['', 'Sign in to launch activities in channels.'],
  'Pilih Tempat Peluncuran': ['', 'Where to launch it'],
  'Ke Colony': ['', 'In a colony'],
  'Belum ada colony yang Anda ikuti. Buat atau gabung ke colony terlebih dahulu.': [
    '',
    'You are in no colony yet. Create one or join one first.',
  ],
  '1. Pilih Colony': ['', '1. Choose a colony'],
  '{{count}} Colony': ['', 'Colonies: {{count}}'],
  '2. Pilih Saluran di {{name}}': ['', '2. Choose a channel in {{name}}'],
  'Disarankan: Saluran Suara': ['', 'Best: a voice channel'],
  'Tidak ada channel ditemukan di colony ini.': ['', 'No channel was found in this colony.'],
  'Cari teman atau percakapan langsung...': ['', 'Search friends and conversations...'],
  'Teman Quorvane': ['', 'On Quorvane'],
  'Tidak ada teman yang cocok dengan pencarian.': ['', 'Nobody matches the search.'],
  'Buka Standalone': ['', 'Open on my own'],
  'Buka mandiri tanpa masuk ke saluran': ['', 'Open it without a channel'],
  'Luncurkan ke Saluran': ['', 'Launch in the channel'],
})

/**
 * Because this file has imports, the block extends the existing `@/core/KnownText` module instead
 * of declaring a new one. It exists for the type checker alone and leaves nothing at run time.
 */
declare module '@/core/KnownText' {
  // Interfaces of one name merge, so these keys join those that other text modules add to `Texts`.
  // The keys come from `typeof texts`, so a new entry above is known here without a second list.
  interface Texts extends Record<keyof typeof texts, string> {}
}
