/*
 * Holds the wordings of the messaging permissions page and its content filters in both languages,
 * and passes on the translation hook. The components name a text by its full wording, either
 * directly in the markup or as a label or hint in a list that is translated at render. Since the
 * modules that draw the page take the hook from here, this table is registered before they first
 * render.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../dialog/texts'

/**
 * An English key is followed by its Indonesian wording alone, as 'Filter all spam' is by 'Saring
 * semua spam'. An Indonesian key has its English wording second, as 'Semua colony' has 'All
 * colonies'. Some texts describe how the page is built and must change along with it: one speaks
 * of the two switches below, which holds only while 'everyone' is the first of three sources, and
 * another names blurring and blocking, two of the choices the content filters offer.
 */
const texts = defineTexts({
  'Sensitive content filters': ['Filter konten sensitif'],
  "Choose how you want to see image-based media detected by Quorvane's sensitive content filters.": [
    'Pilih cara menampilkan media gambar yang terdeteksi filter konten sensitif Quorvane.',
  ],
  'Filter mendeteksi media berorientasi dewasa atau kekerasan dan dapat memburamkan atau memblokirnya.': [
    '',
    'The filters detect sexual or violent media, and can blur or block it.',
  ],
  'Mature Sexual Media': ['Media Seksual Dewasa'],
  'Graphic Media': ['Media Kekerasan'],
  'Direct messages from friends': ['Pesan langsung dari teman'],
  'Direct messages from others': ['Pesan langsung dari orang lain'],
  'Pesan di channel colony': ['', 'Messages in colony channels'],
  Show: ['Tampilkan'],
  'Helps detect image-based media that may contain sexually explicit or suggestive material involving adults.': [
    'Membantu mendeteksi media gambar yang mungkin memuat materi seksual orang dewasa.',
  ],
  'Helps detect image-based media that may contain gore, intense violence, or disturbing visual content.': [
    'Membantu mendeteksi media gambar yang mungkin memuat kekerasan atau hal yang mengganggu.',
  ],
  'Allow access to age-restricted commands from apps in DMs': ['Izinkan perintah aplikasi berbatas usia di pesan langsung'],
  'Allows people 18+ to access commands marked as age-restricted in DMs. Applies to all apps.': [
    'Orang berusia 18+ dapat memakai perintah berbatas usia di pesan langsung. Berlaku untuk semua aplikasi.',
  ],
  'Izinkan colony berbatas usia di iOS': ['', 'Allow access to age-restricted colonies on iOS'],
  'Buka colony berbatas usia (18+) di perangkat iOS setelah bergabung lewat desktop.': [
    '',
    'Access age-restricted colonies (18+) on iOS devices, after joining them on desktop.',
  ],
  'Show/hide media in chat, spoiler content': ['Tampilkan atau sembunyikan media dan spoiler dalam obrolan'],

  'Automatically filter suspected spam messages': ['Saring otomatis pesan yang diduga spam'],
  'Quorvane can filter out some messages that contain spam. These messages go to your Spam inbox.': [
    'Quorvane dapat menyaring sebagian pesan spam. Pesan itu masuk ke kotak Spam Anda.',
  ],
  'Filter all spam': ['Saring semua spam'],
  'Filter messages from non-friends (Recommended)': ['Saring pesan dari selain teman (disarankan)'],
  "Don't filter spam": ['Jangan saring spam'],

  'Direct Message (DM) Permissions': ['Izin Pesan Langsung'],
  'Semua colony': ['', 'All colonies'],
  'Pengaturan ini berlaku secara global untuk seluruh colony Anda.': ['', 'This setting applies to all of your colonies.'],
  'Juga dari orang yang bukan teman Anda.': ['', 'From people who aren’t your friends, too.'],
  'Message requests': ['Permintaan pesan'],
  'Pesan pertama dari orang yang bukan teman Anda juga muncul di Permintaan Pesan.': [
    '',
    'First messages from people who aren’t your friends also show up in your message requests.',
  ],

  'Friend Request Permissions': ['Izin Permintaan Pertemanan'],
  'Control who can send you friend requests and how they appear.': [
    'Atur siapa yang dapat mengirim permintaan pertemanan dan tampilannya.',
  ],
  'Allow Friend Requests from...': ['Izinkan permintaan pertemanan dari...'],
  Everyone: ['Semua orang'],
  'Selama ini menyala, dua sakelar di bawah tidak menahan siapa pun.': ['', 'While this is on, the two switches below hold nobody back.'],
  'Friend of friends': ['Teman dari teman'],
  'Anggota colony': ['', 'Colony members'],
  'Hanya selama Anda mengizinkan pesan langsung.': ['', 'Only while you allow direct messages.'],
  'Show personalized messages': ['Tampilkan pesan pengantar'],

  'Messaging in Connected Games': ['Pesan di Gim Terhubung'],
  'Allow friends from games to send direct messages and invites': ['Izinkan teman dari gim mengirim pesan langsung dan undangan'],
  "Let friends from connected games send DMs and invite me to play games, even when the game we play isn't open.": [
    'Teman dari gim terhubung dapat mengirim pesan dan mengajak bermain, juga saat gimnya tidak dibuka.',
  ],
  'Show Direct Messages in games': ['Tampilkan pesan langsung di dalam gim'],
  'Read and respond to DMs directly from game chats.': ['Baca dan balas pesan langsung dari obrolan gim.'],
  'Show all DMs': ['Tampilkan semua pesan'],
  'Show only DMs from people who also play the game': ['Hanya pesan dari orang yang juga memainkan gim itu'],
  "Don't show any DMs": ['Jangan tampilkan pesan'],
  'Manage your games in Authorized Apps': ['Kelola gim Anda di Aplikasi yang Diizinkan'],
})

/**
 * Extends the interface of known texts with the keys of this table, taken from the table's own
 * type, so adding or removing an entry above is enough. The body stays empty because all members
 * come in through the extended Record. Only type checking sees this; the wordings themselves are
 * registered by the defineTexts call.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
