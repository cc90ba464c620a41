/*
 * Holds the assistant's own sentences in two languages, with the Indonesian sentence itself as the
 * key and the English one as the second entry of its list. Code asks for a text by its key, so
 * rewording the Indonesian means changing each place that names it, such as the two reasons for a
 * failed request in `runAgentCompletion`. Words in double braces are filled in by name: `{{name}}`
 * in "Dijawab oleh {{name}}" takes the model's name, and has to be spelled alike in both
 * languages. The asterisks are Markdown and belong to the text.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

/** What the assistant says by itself. Whatever its English examples ask for is understood as well. */
const texts = defineTexts({
  'Layanan AI menolak kunci Anda. Ini jawaban bawaan Tovik, tanpa model:': [
    '',
    "The AI service refused your key. This is Tovik's built-in answer, without a model:",
  ],
  'Layanan AI tidak menjawab. Ini jawaban bawaan Tovik, tanpa model:': [
    '',
    "The AI service doesn't answer. This is Tovik's built-in answer, without a model:",
  ],
  'Pesan hanya saya kirimkan dari halaman saya sendiri. Buka Tovik lewat ikon paling atas di menu kiri.': [
    '',
    'I only send messages from my own page. Open Tovik by the top icon in the left menu.',
  ],
  'Siap! Membuka halaman **Aplikasi & Aktivitas** untuk Anda.': ['', 'Sure! Opening **Apps & activities** for you.'],
  'Baik, saya siapkan papan tulis **Velbrook Whiteboard** untuk Anda dalam mode standalone.': [
    '',
    'Sure, here comes **Velbrook Whiteboard** on a page of its own.',
  ],
  'Siap! Membuka **YouTube Watch Together**.': ['', 'Sure! Opening **YouTube Watch Together**.'],
  'Membuka papan permainan **Quorvane Chess** sekarang.': ['', 'Opening the **Quorvane Chess** board now.'],
  'Menyiapkan modul **Share Screen** untuk berbagi layar.': ['', 'Getting **Share Screen** ready.'],
  'Siap! Meluncurkan **{{title}}**.': ['', 'Sure! Starting **{{title}}**.'],
  'Di panggung tidak ada aktivitas. Coba minta di channel lain.': ['', 'A stage shows no activities. Ask me in another channel.'],
  'Siap! Meluncurkan **TradingView Charts** dalam mode standalone.': ['', 'Sure! Starting **TradingView Charts** on a page of its own.'],
  'Siap! Membuka **Quorvane Flow** dalam mode standalone.': ['', 'Sure! Opening **Quorvane Flow** on a page of its own.'],
  'Saya telah menyiapkan pengiriman pesan ke saluran **#{{channelName}}** di colony **{{colonyName}}**. Silakan konfirmasi kartu di bawah ini:':
    ['', 'The message to **#{{channelName}}** in the colony **{{colonyName}}** is ready. Please confirm it on the card below:'],
  'Siap! Saya telah menyiapkan pesan langsung (DM) untuk **{{recipient}}**. Periksa detail di bawah sebelum mengirim:': [
    '',
    'Sure! The direct message to **{{recipient}}** is ready. Have a look at it below before you send it:',
  ],
  'Siapa yang Anda maksud dengan **{{recipient}}**? Pilih penerimanya di bawah:': [
    '',
    'Whom do you mean by **{{recipient}}**? Choose below:',
  ],
  'Saya belum tahu siapa **{{recipient}}**. Tulis nama lengkapnya, atau nama penggunanya dengan "@".': [
    '',
    'I don’t know who **{{recipient}}** is. Write the full name, or the username with an "@".',
  ],
  'Saya telah menyiapkan perintah berikut untuk dijalankan:': ['', 'This is ready to run:'],
  'Model AI tidak menjawab apa pun.': ['', 'The AI model answered nothing.'],

  // What can be asked for
  'Halo! Saya adalah **Quorvane AI Command Center**. Anda dapat meminta saya untuk:': [
    '',
    'Hi! I am the **Quorvane AI Command Center**. You can ask me to:',
  ],
  '1. 🚀 **Membuka aplikasi**: *"Buka Velbrook Whiteboard"*, *"Nonton YouTube Watch Together"*, *"Main catur"*': [
    '',
    '1. 🚀 **Open apps**: *"Open Velbrook Whiteboard"*, *"Start YouTube Watch Together"*, *"Play chess"*',
  ],
  '2. 💬 **Kirim pesan ke channel**: *"Kirim pesan ke #{{channel}} di colony {{colony}}: Halo semua!"*': [
    '',
    '2. 💬 **Write in a channel**: *"Send a message to #{{channel}} in {{colony}}: Hello everyone!"*',
  ],
  '3. ✉️ **Balas Direct Message**: *"Kirim DM ke {{friend}}: Aku lagi di jalan ya"*': [
    '',
    '3. ✉️ **Answer direct messages**: *"Send a DM to {{friend}}: I am on my way"*',
  ],
  teman: ['', 'a friend'],
  'Apa yang ingin Anda lakukan sekarang?': ['', 'What would you like to do?'],

  '- **Membuat colony**: tekan ikon rumah di menu kiri, buka **Colony**, lalu tekan **Buat Colony**.': [
    '',
    '- **Found a colony**: press the house in the left menu, open **Colonies**, then press **Create colony**.',
  ],
  '- **Bergabung dengan colony**: di halaman yang sama, buka **Jelajahi Colony**, lalu pilih satu atau masukkan kode undangan.': [
    '',
    '- **Join a colony**: on the same page, open **Explore colonies**, then choose one or enter an invite code.',
  ],
  '- **Menambah teman**: tekan ikon rumah, buka **Teman**, lalu tekan **Tambah Teman**.': [
    '',
    '- **Add a friend**: press the house, open **Friends**, then press **Add a friend**.',
  ],

  'Dijawab oleh {{name}}': ['', 'Answered by {{name}}'],

  // The little programs
  'Berikut **Kalkulator Modern Interaktif** sebagai **Artifact**:': ['', 'Here is a **calculator** as an **artifact**:'],
  'Kalkulator Modern Interaktif': ['', 'Calculator'],
  'Klik kartu di atas untuk membuka dan mencoba aplikasi di panel Artifacts!': [
    '',
    'Click the card above to try it in the artifacts panel!',
  ],
  'Berikut adalah mini game **Retro Pong Arcade** yang saya rancang menggunakan HTML5 Canvas dalam bentuk **Artifact**:': [
    '',
    'Here is the mini game **Retro Pong Arcade**, drawn on an HTML5 canvas, as an **artifact**:',
  ],
  'Klik kartu di atas untuk memainkan game ini secara langsung di panel Artifacts!': [
    '',
    'Click the card above to play it in the artifacts panel!',
  ],
  'Tentu! Berikut adalah contoh **Vector Art Badge** yang dibuat dalam format SVG sebagai **Artifact**:': [
    '',
    'Sure! Here is a **vector art badge**, made in SVG, as an **artifact**:',
  ],
  'Artifacts mendukung preview interaktif, inspeksi kode, serta unduh langsung.': [
    '',
    'Artifacts can be tried out, read as code and downloaded.',
  ],

  // What stands in them
  'Hapus semua': ['', 'Clear all'],
  'Hapus satu angka': ['', 'Delete one digit'],
  bagi: ['', 'divided by'],
  kali: ['', 'times'],
  kurang: ['', 'minus'],
  tambah: ['', 'plus'],
  'koma desimal': ['', 'decimal point'],
  'sama dengan': ['', 'equals'],
  'Riwayat perhitungan': ['', 'Past results'],
  Kosongkan: ['', 'Clear'],
  'Hasil perhitungan Anda muncul di sini. Papan ketik juga bisa dipakai.': ['', 'Your results stand here. The keyboard works too.'],
  'Pakai hasil ini': ['', 'Use this result'],
  'Lapangan permainan pong': ['', 'The field of the pong game'],
  'Gerakkan mouse atau sentuh layar ke atas/bawah untuk mengontrol paddle.': [
    '',
    'Move the mouse or a finger up and down to steer your paddle.',
  ],
  'juga bisa,': ['', 'work too,'],
  'untuk jeda.': ['', 'pauses.'],
  Spasi: ['', 'Space'],
  Tombol: ['', 'The keys'],
  JEDA: ['', 'PAUSED'],

  // The same in both languages
  'Retro Pong Arcade Game': [],
  'Quorvane Neon Cyber Emblem': [],
})

/**
 * Merges the keys above into the shared `Texts` interface, so a new text is known to the type
 * checker without a second list to maintain. It exists for types alone and leaves nothing at run
 * time. The import at the top makes this a module, which `declare module` needs in order to extend
 * the existing one instead of declaring another. Since each value is typed as a plain string, a
 * key that another such block also declares as a string doesn't conflict.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
