/*
 * Holds the translations for the accessibility settings and passes on the dialog's
 * `useTranslation`. The sections import the hook from here, so loading a section also runs
 * `defineTexts` on this list. Keys are the very texts that components hand to `t` or keep in their
 * row data; a text changed on one side only no longer finds its entry. The type of the list then
 * feeds the Texts interface, which makes its keys known to the type checker as well.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../dialog/texts'

/**
 * The shape of an entry depends on the language of its key. An English key holds one string, the
 * Indonesian wording: Compact gives "Ringkas". An Indonesian key has its translation in second
 * place, as the density hint shows with "Adjust the space between colony, channel, and member
 * lists." Keep to these positions when adding a text, since the place in the array is all that
 * tells the languages apart. Keys have to match character for character, down to the final full
 * stop and the long dashes. TypeScript rejects the same key twice in one literal, so a wording
 * used in several places shares one translation.
 */
const texts = defineTexts({
  Preview: ['Pratinjau'],
  Idle: ['Menjauh'],
  'Do Not Disturb': ['Jangan ganggu'],
  'Example Button': ['Contoh Tombol'],
  'what happened to all the beans': ['kopinya ke mana semua, ya'],
  "here's a link": ['ini tautannya'],

  'Text size in chat': ['Ukuran teks pesan'],
  'Adjust the size of the chat font.': ['Atur ukuran huruf di obrolan.'],
  'Always underline links': ['Selalu garis bawahi tautan'],
  'Make links stand out more.': ['Tautan lebih mudah terlihat.'],
  'Display Name Styles': ['Gaya Nama Tampilan'],
  'Enable display name styles — including font, effect, and color — across Quorvane.': [
    'Tampilkan gaya nama, termasuk huruf, efek, dan warna, di seluruh Quorvane.',
  ],

  'UI Density': ['Kepadatan Antarmuka'],
  'Atur jarak di daftar colony, channel, dan anggota.': ['', 'Adjust the space between colony, channel, and member lists.'],
  Compact: ['Ringkas'],
  Spacious: ['Lapang'],
  'Chat Message Display': ['Tampilan Pesan'],
  'Change the appearance of chat messages.': ['Ubah tampilan pesan di obrolan.'],
  'Beautiful, spacious, and shows user avatars': ['Indah, lapang, dan menampilkan avatar'],
  'Fits more messages on screen at once, hides avatars': ['Memuat lebih banyak pesan di layar, tanpa avatar'],
  'Space Between Message Groups': ['Jarak Antarpesan'],
  'Adjust the spacing between message groups.': ['Atur jarak antara kelompok pesan.'],
  'Zoom level': ['Tingkat zoom'],
  'Adjust the size of the interface. You can also change this with ctrl +/-.': ['Atur ukuran antarmuka. Bisa juga dengan Ctrl +/-.'],

  Saturation: ['Saturasi'],
  'Reduce the saturation of colors within the app, for those with color sensitivities. This does not affect the saturation of images, videos, role colors or other user content.':
    ['Kurangi saturasi warna aplikasi bagi yang peka terhadap warna. Gambar, video, warna peran, dan konten pengguna lain tidak berubah.'],
  'Apply saturation setting to custom colors': ['Terapkan saturasi pada warna pilihan pengguna'],
  'Apply the above setting to custom color choices, like role colors.': [
    'Berlaku juga untuk warna yang dipilih sendiri, seperti warna peran.',
  ],
  'Enable High Contrast Mode': ['Aktifkan Mode Kontras Tinggi'],
  'Enhance visibility with bold colors and sharp contrast.': ['Lebih jelas dengan warna tegas dan kontras tajam.'],
  'Sync contrast settings': ['Ikuti pengaturan kontras'],
  'Quorvane mengikuti pengaturan kontras komputer Anda.': ['', 'Quorvane follows the contrast setting of your computer.'],
  'Role Colors': ['Warna Peran'],
  'Choose how you would like role colors to be displayed.': ['Pilih cara warna peran ditampilkan.'],
  'In names': ['Pada nama'],
  'As dot next to names': ['Titik di samping nama'],
  'Official Messages': ['Pesan Resmi'],
  'High Contrast': ['Kontras Tinggi'],
  Plain: ['Polos'],
  'Show on/off indicators': ['Tampilkan tanda nyala/mati'],
  'On forms, menus and settings, on/off toggles will have icons.': ['Sakelar di formulir, menu, dan pengaturan mendapat tanda.'],
  'Change your app theme': ['Ubah tema aplikasi'],

  'Enable Reduced Motion': ['Aktifkan Kurangi Gerakan'],
  'Kurangi animasi, efek sorot, dan efek bergerak lainnya.': [
    '',
    'Reduce the amount and intensity of animations, hover effects, and other moving effects.',
  ],
  'Sync with computer setting': ['Ikuti pengaturan komputer'],
  'Minimum notification duration': ['Durasi notifikasi minimum'],
  'Keep pop up notifications on screen for at least this long. Notifications that already stay longer are unaffected.': [
    'Notifikasi tampil di layar setidaknya selama ini. Notifikasi yang memang lebih lama tidak berubah.',
  ],
  'Play GIFs when Quorvane is focused': ['Putar GIF saat Quorvane aktif'],
  'Play animated emoji': ['Putar emoji animasi'],
  'Play sticker animations': ['Putar animasi stiker'],
  'Always animate': ['Selalu bergerak'],
  'Animate on interaction': ['Bergerak saat disentuh'],
  'On the desktop client, stickers will animate on hover or focus. On mobile clients, stickers will animate on long-press.': [
    'Di desktop stiker bergerak saat disorot; di ponsel saat ditekan lama.',
  ],
  'Never animate': ['Tidak pernah bergerak'],

  'Text-to-Speech rate': ['Kecepatan Text-to-Speech'],
  'Control the speed at which text is read aloud when using Speak Message or other text to speech features.': [
    'Atur kecepatan saat pesan dibacakan.',
  ],
  Slower: ['Lebih lambat'],
  Faster: ['Lebih cepat'],
  'Show image descriptions': ['Tampilkan deskripsi gambar'],
  'Image descriptions are used to describe images for screen readers.': ['Deskripsi gambar membantu pembaca layar.'],
  'Use the legacy chat input': ['Gunakan kotak pesan lama'],
  'Disables most chat features but may work better with screen readers.': [
    'Mematikan sebagian besar fitur obrolan, tetapi mungkin lebih cocok untuk pembaca layar.',
  ],
})

/**
 * Declaration merging: this adds to the Texts interface in KnownText instead of replacing it, so
 * other modules can contribute their own keys in the same way. It exists for the type checker
 * alone and leaves nothing behind at run time.
 */
declare module '@/core/KnownText' {
  // The body stays empty because the members come from `keyof typeof texts`. A new entry in the
  // list above is therefore declared by being written there, and a removed one disappears from the
  // interface too. The members are plain strings, so a key that another module declares in the
  // same manner doesn't clash.
  interface Texts extends Record<keyof typeof texts, string> {}
}
