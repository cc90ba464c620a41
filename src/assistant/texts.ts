/*
 * Pairs the assistant's Indonesian wordings with English ones and makes those Indonesian wordings
 * known to the type checker. The table goes through `defineTexts` once, when this module is first
 * evaluated, and the type of what comes back feeds the declaration at the end, so a single entry
 * serves both the running program and the types. `useTranslation` is passed on from here, and that
 * matters: a component that takes it from this module also gets the table loaded before its own
 * code runs. Taken straight from `@/ui/texts`, it would have no such tie to these entries.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '@/ui/texts'

/**
 * The key is the whole Indonesian wording and serves as an identifier: `t` calls and notices
 * repeat it to the letter, with punctuation, emoji and placeholders. A reworded key has to change
 * there too, while the English can change alone. Placeholders keep their names on both sides,
 * since callers pass values by name: `{ channelName: 'general' }` turns '#{{channelName}}' into
 * '#general'. `{{s}}` stands in the English only, beside `{{count}}`. Two keys may share one
 * English wording, as both rename entries do, but the same key twice in this literal is a compile
 * error.
 */
const texts = defineTexts({
  // Conversations
  'Percakapan Baru': ['', 'New conversation'],
  'Judul obrolan...': ['', 'Conversation title...'],
  'Cari riwayat perintah...': ['', 'Search history...'],
  'Obrolan Baru': ['', 'New chat'],
  'Obrolan Baru Tovik': ['', 'New chat with Tovik'],
  'Masuk ke Quorvane untuk membuat obrolan baru dengan Tovik Agent.': ['', 'Sign in to Quorvane to start a new chat with Tovik Agent.'],
  Disematkan: ['', 'Pinned'],
  'Riwayat Percakapan ({{count}})': ['', 'History ({{count}})'],
  'Belum ada riwayat perintah AI.': ['', 'What you ask Tovik will stand here.'],
  'Buat Obrolan': ['', 'Start a chat'],
  'Ubah Nama Percakapan': ['', 'Rename conversation'],
  'Ubah Judul Percakapan': ['', 'Rename conversation'],
  'Lepas Sematan': ['', 'Unpin'],
  'Sematkan Percakapan': ['', 'Pin conversation'],
  'Lepas Sematan Percakapan': ['', 'Unpin conversation'],
  'Hapus Percakapan': ['', 'Delete conversation'],
  'Hapus Percakapan Ini': ['', 'Delete this conversation'],
  '“{{title}}” akan dihapus untuk selamanya.': ['', '“{{title}}” will be deleted for good.'],
  'Toggle Panel Artifact': ['', 'Toggle artifact panel'],
  'Tampilkan / Sembunyikan Panel Artifact': ['', 'Show or hide the artifact panel'],

  // Start screen
  'Tovik Agent - Asisten Pintar Quorvane': ['', "Tovik Agent - Quorvane's smart assistant"],
  'Halo! Saya Tovik, maskot dan asisten pintar Quorvane. Tanyakan apa saja, perintahkan untuk membuka aplikasi, membuat Artifact interaktif (game, kalkulator, UI), atau mengirim pesan!':
    [
      '',
      "Hi! I'm Tovik, Quorvane's mascot and smart assistant. Ask me anything, have me open apps, make interactive artifacts (games, calculators, interfaces) or send messages!",
    ],
  'Buat Kalkulator': ['', 'Make a calculator'],
  'Buat Mini Game': ['', 'Make a mini game'],
  'Buka Velbrook Whiteboard': ['', 'Open Velbrook Whiteboard'],
  'Menghasilkan aplikasi kalkulator web interaktif di panel Artifacts.': ['', 'An interactive web calculator in the artifacts panel.'],
  'Membuat game arcade canvas retro yang bisa langsung dimainkan.': ['', 'A retro arcade game that you can play right away.'],
  'Membuka kanvas untuk diagram & sketsa.': ['', 'A canvas for diagrams and sketches.'],
  'Menonton video YouTube.': ['', 'Watch YouTube videos.'],

  // Asking
  'Pusat Komando AI': ['', 'AI command center'],
  'Masuk ke Quorvane untuk berinteraksi dan mengeksekusi perintah AI.': ['', 'Sign in to Quorvane to talk to the AI and run its commands.'],
  'Unggah Dokumen': ['', 'Upload a document'],
  'Masuk ke Quorvane untuk menganalisis file dan dokumen.': ['', 'Sign in to Quorvane to have files and documents analysed.'],
  'Unggah berkas': ['', 'Upload files'],
  'Unggah berkas / file': ['', 'Upload files'],
  'Hapus file': ['', 'Remove file'],
  'Tovik membaca 2.500 karakter pertama berkas teks. Dari berkas lain, ia hanya tahu nama, jenis, dan ukurannya.': [
    '',
    'Tovik reads the first 2,500 characters of text files. Of other files it knows only name, kind and size.',
  ],
  '{{count}} berkas ditambahkan': ['', '{{count}} file{{s}} added'],
  "Tanya atau perintahkan Tovik (contoh: 'buatkan kalkulator', 'buka whiteboard', 'kirim DM')...": [
    '',
    "Ask or tell Tovik (try 'make a calculator', 'open whiteboard')...",
  ],
  'Kirim Perintah': ['', 'Send'],
  'Tovik sedang memproses perintah...': ['', 'Tovik is working on it...'],
  'Gagal memproses perintah AI.': ['', 'The AI could not process this.'],
  'Percakapan itu sudah dihapus di tempat lain. Pertanyaan Anda ada lagi di sini.': [
    '',
    'That conversation was deleted elsewhere. Your question is back here.',
  ],

  // Model and key
  'Ganti Model AI': ['', 'Change AI model'],
  'Tanpa model': ['', 'No model'],
  'Belum ada model yang terhubung: Tovik memakai jawaban bawaan.': ['', 'No model is connected: Tovik gives built-in answers.'],
  'Dengan kunci ini, setiap pertanyaan dikirim ke penyedianya, bersama nama teman, colony, channel, dan lawan bicara Anda.': [
    '',
    'With this key, each question goes to its provider, with the names of your friends, colonies, channels and the people you talk to.',
  ],
  'Pilih Mesin AI (Groq LPU)': ['', 'Choose an AI engine (Groq LPU)'],
  'Model aktif diubah ke {{name}}': ['', 'The model is now {{name}}'],
  'Paling cerdas, akurat, dan mendukung pemanggilan fungsi kompleks': ['', 'The smartest and most accurate, with complex function calls'],
  'Kecepatan inferensi super cepat': ['', 'Answers in a flash'],
  'Model multilingual tangguh untuk instruksi percakapan': ['', 'A sturdy multilingual model for conversation'],
  'Pengaturan Kunci API...': ['', 'API key settings...'],
  'Pengaturan Mesin AI (Groq LPU)': ['', 'AI engine settings (Groq LPU)'],
  'Konfigurasikan API Key Groq untuk mengaktifkan penalaran super cepat dengan Function Calling.': [
    '',
    'Set your Groq API key for very fast reasoning with function calling.',
  ],
  'Dapatkan Kunci Gratis': ['', 'Get a free key'],
  'Model AI': ['', 'AI model'],
  'Uji Koneksi': ['', 'Test connection'],
  'Menguji...': ['', 'Testing...'],
  'Masukkan Groq API Key terlebih dahulu': ['', 'Enter your Groq API key first'],
  'Koneksi Berhasil! API Key valid dan siap digunakan.': ['', 'Connected! The API key is valid and ready.'],
  'Koneksi Groq API berhasil!': ['', 'Connected to the Groq API!'],
  'Gagal memverifikasi API Key. Periksa kembali kunci Anda.': ['', 'The API key could not be verified. Check it once more.'],
  'Gagal menghubungkan ke Groq': ['', 'Could not connect to Groq'],
  'Koneksi jaringan terputus atau terblokir.': ['', 'The network is down or blocked.'],
  'Koneksi ke Groq gagal': ['', 'The connection to Groq failed'],
  'Konfigurasi Groq AI berhasil disimpan!': ['', 'Groq AI configuration saved!'],

  // Proposed actions
  'Buka: Aplikasi & Aktivitas': ['', 'Open: Apps & Activities'],
  'Luncurkan Aplikasi: {{name}}': ['', 'Launch app: {{name}}'],
  'Katalog & eksplorasi aplikasi resmi Quorvane': ['', "Browse Quorvane's official apps"],
  'Di halaman sendiri': ['', 'On a page of its own'],
  Diluncurkan: ['', 'Launched'],
  'Buka Aplikasi Sekarang': ['', 'Open app now'],
  'Kirim Pesan ke Saluran #{{channel}}': ['', 'Send a message to #{{channel}}'],
  'Kirim ke #{{channel}} Sekarang': ['', 'Send to #{{channel}} now'],
  'Kirim Pesan Langsung (DM)': ['', 'Send a direct message (DM)'],
  'Penerima: {{name}}': ['', 'To: {{name}}'],
  'Pilih penerima': ['', 'Choose who gets it'],
  'Kirim DM Sekarang': ['', 'Send DM now'],
  'Halaman Aplikasi & Aktivitas dibuka! 🚀': ['', 'Apps & Activities opened! 🚀'],
  'Aplikasi {{name}} dibuka! 🚀': ['', '{{name}} is open! 🚀'],
  'Aplikasi {{name}} diluncurkan! 🚀': ['', '{{name}} is open! 🚀'],
  'Pesan berhasil dikirim ke #{{channelName}}!': ['', 'Sent to #{{channelName}}!'],
  'Pesan langsung berhasil dikirim ke {{recipient}}!': ['', 'Sent to {{recipient}}!'],
  'Ditulis tanpa koneksi. Lihat di percakapannya apakah sudah terkirim.': [
    '',
    'Written without a connection. See in its conversation whether it has been sent.',
  ],
  Ditulis: ['', 'Written'],
  'Saluran dengan nama ini tidak ditemukan.': ['', 'There is no channel with this name.'],
  'Gagal mengirim pesan ke saluran.': ['', 'The message could not be sent to the channel.'],
  'Gagal mengirim pesan langsung.': ['', 'The direct message could not be sent.'],

  // Replies and artifacts
  '1 baris • Klik untuk membuka': ['', '1 line • Click to open'],
  '{{count}} baris • Klik untuk membuka': ['', '{{count}} line{{s}} • Click to open'],
  'Buka dan Pratinjau sebagai Artifact': ['', 'Open and preview as an artifact'],
  'Muat Ulang Preview': ['', 'Reload preview'],
  'Salin Kode': ['', 'Copy code'],
  'Unduh Berkas': ['', 'Download'],
  'Buka di Tab Baru': ['', 'Open in a new tab'],
  'Keluar Layar Penuh': ['', 'Leave full screen'],
  'Tutup Artifact': ['', 'Close artifact'],
  'Tarik untuk mengubah ukuran artifact (Double-klik untuk reset ke 50/50)': ['', 'Drag to resize (double-click for half and half)'],

  // The same in both languages
  Artifact: [],
  'YouTube Watch Together': [],
})

/**
 * Adds to the module that the card and the tool runner import `KnownText` from, rather than making
 * a new one. That works because this file has imports and exports of its own and so counts as a
 * module itself; in a plain script, the same lines would declare the module from scratch. The path
 * has to name the same module as those imports do, or the keys end up in another `Texts`. This
 * exists for the type checker alone and leaves nothing in the running program, so it can't replace
 * the `defineTexts` call above.
 */
declare module '@/core/KnownText' {
  // An interface can extend a `Record` only if the keys are known at compile time, which holds as
  // long as `texts` keeps them as literal types. 'Salin Kode', for instance, becomes a property of
  // type `string`. The body stays empty because the members come from the table: a new entry above
  // is enough, and nothing has to be repeated here. Interfaces of one name merge, so other
  // declarations of `Texts` add to this one. A key that two of them hold is accepted while both
  // give it the same type, here `string`.
  interface Texts extends Record<keyof typeof texts, string> {}
}
