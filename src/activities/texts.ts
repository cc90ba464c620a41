/*
 * Holds the translations for the activities and hands on the hook that reads them. Components take
 * `useTranslation` from here rather than from the shared module, so importing the hook also runs
 * `defineTexts` with the entries below. The declaration at the end then makes the same keys known
 * to the type checker, so one list serves both the running page and the types.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '@/ui/texts'

/**
 * The key is the Indonesian text itself, exactly as a component passes it to `t`: whoever changes
 * a letter or a full stop here must change it at the call as well, or the two no longer match. The
 * English stands second in each pair. Names in double braces are places for values and must be
 * spelled alike in key and translation, as `{{title}}` is. `{{s}}` occurs in the English alone,
 * because there the noun changes with the number: the Indonesian 'Unit' stays as it is.
 */
const texts = defineTexts({
  'Buka Aktivitas': ['', 'Open activities'],
  'Masuk ke Quorvane untuk menggunakan aktivitas dan aplikasi ini.': ['', 'Sign in to use activities and apps.'],

  // Around a running activity
  'Sembunyikan Obrolan': ['', 'Hide the chat'],
  'Salin Tautan Aktivitas': ['', 'Copy a link to this activity'],
  'Salin undangan ke colony ini': ['', 'Copy an invitation to this colony'],
  'Mode Sinematik (Layar Penuh)': ['', 'Cinema mode (full screen)'],
  'Tutup Aktivitas': ['', 'Close the activity'],
  'Akhiri untuk semua': ['', 'End for everybody'],
  'Keluar Mode Layar Penuh (ESC)': ['', 'Leave full screen (ESC)'],
  'Keluar Mode Sinematik (ESC)': ['', 'Leave cinema mode (ESC)'],
  'Tautan aktivitas {{title}} berhasil disalin!': ['', 'The link to {{title}} is copied!'],
  'Tautan tidak dapat disalin. Salin alamat halaman ini dari browser.': [
    '',
    'The link could not be copied. Copy this page’s address from the browser.',
  ],
  'Memuat {{title}}...': ['', 'Loading {{title}}...'],

  // Sharing a screen
  'Masuk ke panggilan dulu untuk berbagi layar.': ['', 'Join a call first to share your screen.'],
  'Berbagi Layar': ['', 'Share your screen'],
  'Tunjukkan layar, jendela, atau tab Anda kepada semua orang dalam panggilan ini.': [
    '',
    'Show your screen, a window or a tab to everybody in this call.',
  ],
  'Mulai Bagikan Layar Sekarang': ['', 'Share my screen now'],
  'Dienkripsi di antara para peserta, tanpa rekaman colony': ['', 'Encrypted between the people in the call; the colony records nothing'],
  'Layar Langsung': ['', 'Live screen'],
  'Hentikan Berbagi': ['', 'Stop sharing'],

  // Apps of a colony
  'Aplikasi ini tidak punya aktivitas': ['', 'This app has no activity'],
  'Memanen tanaman gandum emas (+1 panen)': ['', 'Harvested golden wheat (+1)'],
  Pemain: ['', 'Player'],
  '🎉 Lembah naik level ke Level {{level}}!': ['', '🎉 The valley has reached level {{level}}!'],
  'Berhasil memanen tanaman! Total panen: {{count}}': ['', 'Harvested! Altogether: {{count}}'],
  'Aplikasi interaktif terhubung di colony {{name}}': ['', 'An app of {{name}}'],
  'Kelola pertanian dan kumpulkan hasil panen bersama rekan saluran suara secara realtime.': [
    '',
    'Run the farm and bring in the harvest together with everybody in the channel.',
  ],
  'Tingkat Lembah': ['', 'The valley'],
  'Hasil Panen Bersama': ['', 'Shared harvest'],
  '{{count}} Unit': ['', '{{count}} unit{{s}}'],
  'Panen Tanaman (+1)': ['', 'Harvest (+1)'],
  'Aktivitas Sesi': ['', 'What has happened'],

  // Charts
  'Pasangan aset dialihkan ke {{symbol}}': ['', 'The chart shows {{symbol}} now'],
  'Grafik tidak dapat dimuat': ['', 'The chart could not be loaded'],
  'Situs grafiknya sedang terganggu, atau koneksi Anda terputus.': ['', 'The chart site may be down, or you may be offline.'],
  'Layanan grafik belum diatur di sini.': ['', 'Nobody has set up the charting service here.'],

  // Workflows
  'Quorvane Flow belum tersedia di sini': ['', 'Quorvane Flow isn’t available here yet'],
  'Pengelola layanan ini belum mengatur alamat Quorvane Flow.': ['', 'Whoever runs this service has not set its address.'],
  'Tidak dapat menampilkan Quorvane Flow dalam bingkai': ['', 'Quorvane Flow can’t be shown in here'],
  'Browser Anda membatasi penyematan halaman karena kebijakan keamanan (CSP). Anda dapat tetap membuka dan menggunakan Quorvane Flow secara langsung.':
    ['', 'Your browser does not allow it inside of another page. You can still open it on its own.'],
  'Muat Ulang': ['', 'Reload'],
})

/**
 * Merges into the interface `Texts` of that module instead of replacing it, so other modules can
 * add their own keys in the same way. It has to be an interface, since a type alias cannot be
 * declared twice. The keys come from what `defineTexts` returns, so a new entry above needs
 * nothing more down here.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
