/*
 * Holds the wording of the appearance page, its sections and the preview panel. Importing
 * useTranslation from here, and not from the dialog's texts, also runs this module, so its table
 * is defined before the components render. The keys are used beyond direct calls to t: the row
 * lists and baseThemes name them as labels, and those are translated when they are drawn.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../dialog/texts'

/**
 * Most keys are the English wording, with the Indonesian in the first place of the list. Three go
 * the other way: the spoiler hint, the option for moderated colonies and the favourites switch
 * have Indonesian keys and bring their English in the second place. Whoever adds an entry has to
 * look at the language of the key first, as that decides which place gets filled. The five theme
 * names have an empty list, so they are known as keys but bring no other wording. Keys with an
 * apostrophe or an emoji must be copied exactly, as they are compared as plain strings.
 */
const texts = defineTexts({
  'Same as Device Theme': ['Sama dengan Tema Perangkat'],
  "Match your device's light or dark mode.": ['Ikuti mode terang atau gelap perangkat Anda.'],
  'Default Themes': ['Tema Bawaan'],
  Light: [],
  Dark: [],
  Midnight: [],
  Darker: [],
  Sync: [],
  'Color Themes': ['Tema Warna'],
  'Preview Theme': ['Coba Tema'],
  'Sync theme across my devices': ['Samakan tema di semua perangkat saya'],
  "Apply theme to other users' profiles": ['Terapkan tema ke profil pengguna lain'],
  'Change saturation of colors, enable high-contrast mode, and more': ['Ubah saturasi warna, aktifkan mode kontras tinggi, dan lainnya'],

  'Preview Icon': ['Coba Ikon'],
  'App Icons': ['Ikon Aplikasi'],
  'Preview App Icon': ['Coba Ikon Aplikasi'],
  'Live on Mini Rail': ['Tampil di Bilah Colony'],
  'Exit Preview': ['Selesai Mencoba'],

  'Show images, videos, and lolcats...': ['Tampilkan gambar, video, dan meme kucing...'],
  'When uploaded directly to Quorvane': ['Saat diunggah langsung ke Quorvane'],
  'Show embeds and link previews': ['Tampilkan sematan dan pratinjau tautan'],
  'Show emoji reactions': ['Tampilkan reaksi emoji'],
  'Show spoiler content': ['Tampilkan konten spoiler'],
  'Pilih kapan konten spoiler ditampilkan': ['', 'Choose when spoiler content is shown'],
  'On click': ['Saat diklik'],
  'Di colony yang saya moderasi': ['', 'In colonies I moderate'],
  'Open threads in split view': ['Buka thread berdampingan'],
  'Show user avatars': ['Tampilkan avatar pengguna'],
  'Tampilkan colony Favorit': ['', 'Show Favorites colony'],
  'Adjust the visual density of chat messages and UI': ['Atur kepadatan pesan dan tampilan'],

  'Preview emoji, mentions, and markdown syntax as you type': ['Pratinjau emoji, sebutan, dan markdown saat mengetik'],
  'Automatically convert emoticons in your messages to emoji': ['Ubah emotikon di pesan Anda menjadi emoji'],
  'For example, when you type :) Quorvane will convert it to 🙂': ['Misalnya, :) yang Anda ketik menjadi 🙂'],
  'Show stickers in autocomplete results': ['Tampilkan stiker dalam saran'],
  'Show games in autocomplete results': ['Tampilkan gim dalam saran'],
  'Show send message button': ['Tampilkan tombol kirim pesan'],

  'By default, searching in DMs...': ['Pencarian di pesan langsung...'],
  'Searches only in the selected DM': ['Hanya mencari di percakapan yang dibuka'],
  'Searches across all my DMs': ['Mencari di semua pesan langsung saya'],

  'Enable Streamer Mode': ['Aktifkan Mode Streamer'],
  "Streamer Mode hides your personal info so others watching your stream can't see it.": [
    'Mode Streamer menyembunyikan info pribadi Anda dari penonton siaran.',
  ],
  'Automatically enable Streamer Mode if OBS or XSplit are running': ['Aktifkan Mode Streamer otomatis saat OBS atau XSplit berjalan'],
  'If Streamer Mode is enabled...': ['Saat Mode Streamer aktif...'],
  'Hide my personal information, such as email, connected accounts, and notes': [
    'Sembunyikan info pribadi saya, seperti email, akun terhubung, dan catatan',
  ],
  'Hide invite links to my Quorvane colonies': ['Sembunyikan tautan undangan ke colony Quorvane saya'],
  'Disable all sound effects': ['Matikan semua efek suara'],
  'Disable notifications': ['Matikan notifikasi'],
  'Hide Quorvane Window from Screen Capture': ['Sembunyikan Jendela Quorvane dari Perekaman Layar'],
  'Hides most Quorvane windows from most screen capture software.': [
    'Menyembunyikan sebagian besar jendela Quorvane dari aplikasi perekam layar.',
  ],
})

/**
 * Adds these keys to the shared Texts interface by merging, beside those of other tables. A key
 * that stands in two tables does no harm here, because its type is string in both. Removing an
 * entry from the table also removes its key from this declaration, so labels typed as KnownText,
 * such as those in baseThemes, are tied to what is defined.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
