/*
 * Holds the wording of the Family Center: its page, introduction, list of links and two dialogs.
 * The hook comes through the dialog folder's texts, so importing it from here loads that table
 * first and then this one. The page relies on this, since the name Family Center, shown at its
 * back button, has its entry there and not here. Components use the left-hand strings in their
 * code, as arguments of t or in their constant tables, and the wording is looked up by them.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../dialog/texts'

/**
 * Keys must match their use in the components character by character, down to the apostrophe: some
 * have the curly one, others the straight one. An Indonesian key has its English wording second,
 * as Salin kode has Copy code, so its first element must stay, or the English would move to where
 * My Family has Keluarga Saya. Names in double braces must be the same in key and wording, because
 * FamilyLinks passes count and date under these names: with 2 links the English heading reads
 * Teens — 2 of 8.
 */
const texts = defineTexts({
  'Akun keluarga belum dapat dihubungkan: aplikasi ponselnya belum ada, dan permintaan belum dapat diterima.': [
    '',
    'Family accounts can’t be connected yet: the phone app doesn’t exist, and nobody can accept a request.',
  ],
  'My Family': ['Keluarga Saya'],
  'Stay informed about how your teen is using Quorvane.': ['Ikuti cara anak remaja Anda memakai Quorvane.'],
  'We built Family Center to provide you with more context on how your teen uses Quorvane so you can work together on building positive online behaviors.':
    [
      'Pusat Keluarga memberi Anda gambaran tentang cara anak remaja Anda memakai Quorvane, agar kalian bisa membangun kebiasaan daring yang baik bersama.',
    ],
  'Get Started': ['Mulai'],
  'Messages stay private': ['Pesan tetap pribadi'],
  'You can see who your teen is talking to, while still respecting their privacy.': [
    'Anda dapat melihat dengan siapa anak Anda berbicara, dan privasinya tetap terjaga.',
  ],
  'Transparent sharing': ['Berbagi secara terbuka'],
  "You and your teen see the exact same information, so you're on the same page.": [
    'Anda dan anak Anda melihat informasi yang sama persis.',
  ],
  'Easily connect': ['Mudah terhubung'],
  'Setup is as simple as using your phone to scan the QR code your teen shows you.': [
    'Cukup pindai kode QR yang ditunjukkan anak Anda dengan ponsel.',
  ],
  'What connected guardians can see': ['Yang dapat dilihat wali'],
  'We want to keep you informed about your teen’s activity so that you can talk about it. Your teen sees the same information. We allow you to see:':
    [
      'Kami ingin Anda mengetahui aktivitas anak Anda agar kalian dapat membicarakannya. Anak Anda melihat informasi yang sama. Anda dapat melihat:',
    ],
  'New friends': ['Teman baru'],
  'New friends that your teen added or accepted': ['Teman yang baru ditambahkan atau diterima anak Anda'],
  'Colony yang diikuti': ['', 'Colonies joined or participated in'],
  'Colony yang baru dibuat atau diikuti anak Anda, tempat ia menulis pesan atau ikut panggilan': [
    '',
    'Includes colonies your teen has recently created, joined, sent messages in, or participated in a voice and video call',
  ],
  'Users messaged or called': ['Orang yang dihubungi'],
  'This includes direct messages and group chats': ['Termasuk pesan langsung dan obrolan grup'],
  'Total time spent in voice or video': ['Total waktu panggilan'],
  'Menit panggilan di pesan langsung, grup, dan colony': ['', 'Minutes spent in calls across direct messages, group chats, and colonies'],
  'Reports shared by your teen': ['Laporan yang dibagikan anak Anda'],
  "If they choose to share a report they filed, you'll be notified via email": [
    'Jika ia membagikan laporan yang dibuatnya, Anda diberi tahu lewat email',
  ],
  'What guardians can manage': ['Yang dapat diatur wali'],
  'Guardians can set up safeguards to give their teens the best experience on Quorvane while being safe.': [
    'Wali dapat memasang pengaman agar anak mereka memakai Quorvane dengan nyaman dan aman.',
  ],
  'Screen Time Limits': ['Batas Waktu Layar'],
  "Give your teen a break by choosing the hours and days when Quorvane won't be accessible.": [
    'Beri anak Anda jeda: pilih jam dan hari saat Quorvane tidak dapat dibuka.',
  ],
  'Teen Account Settings': ['Pengaturan Akun Remaja'],
  "You can manage certain settings for your teen's account that they can't edit on their own.": [
    'Anda dapat mengatur beberapa hal pada akun anak Anda yang tidak dapat ia ubah sendiri.',
  ],
  'What guardians will not see': ['Yang tidak dilihat wali'],
  'What your teen writes or says': ['Apa yang ditulis atau dikatakan anak Anda'],
  "You will not see the contents of your teens' messages or calls.": ['Anda tidak melihat isi pesan atau panggilan anak Anda.'],

  'How connecting will work': ['Cara menghubungkannya nanti'],
  'Connecting needs the Quorvane app on a phone. Complete the set-up here, in the Family Center of your settings; after that you see high-level information about your teen’s activity.':
    [
      'Untuk terhubung diperlukan aplikasi Quorvane di ponsel. Selesaikan penyiapan di sini, di Pusat Keluarga; setelah itu Anda melihat garis besar aktivitas anak Anda.',
    ],
  'Ask your teen for their QR code': ['Minta kode QR anak Anda'],
  'Your teen can find this by going to Family Center in user settings and clicking My Family.': [
    'Kode itu ada di Pusat Keluarga dalam pengaturannya, di bagian Keluarga Saya.',
  ],
  'Scan the QR code with your Quorvane app': ['Pindai kode QR dengan aplikasi Quorvane Anda'],
  'This will send a connection request to your teen, like magic!': ['Permintaan koneksi langsung terkirim ke anak Anda!'],
  'Have your teen accept the connection request': ['Minta anak Anda menerima permintaan koneksi'],
  "Once they give consent for you to view their activity data, you're good to go.": [
    'Setelah ia mengizinkan Anda melihat data aktivitasnya, semuanya siap.',
  ],
  'Tampilkan QR Code Pairing': ['', 'Show pairing QR code'],
  'Hubungkan Remaja': ['', 'Connect a teen'],
  'Remaja — {{count}} dari 8': ['', 'Teens — {{count}} of 8'],
  'No family members connected yet.': ['Belum ada anggota keluarga yang terhubung.'],
  'Permintaan terkirim {{date}}': ['', 'Request sent {{date}}'],

  'QR Code Pairing Keluarga': ['', 'Family pairing QR code'],
  'Pindai dengan aplikasi Quorvane di ponsel orang tua untuk menghubungkan akun.': [
    '',
    'Scan it with the Quorvane app on a parent’s phone to connect the accounts.',
  ],
  'Salin kode': ['', 'Copy code'],
  'Masukkan username atau kode pairing anak remaja Anda.': ['', 'Enter your teen’s username or pairing code.'],
  'Username Remaja': ['', 'Teen’s username'],
  '@username_anak': ['', '@teens_username'],
  'Kirim Permintaan': ['', 'Send request'],
  'Batas maksimal 8 remaja terhubung telah tercapai.': ['', 'You have reached the limit of 8 teens.'],
  'Permintaan tidak dapat dikirim': ['', 'The request could not be sent'],

  'General Settings': ['Pengaturan Umum'],
  'Enable Family Center tab': ['Aktifkan tab Pusat Keluarga'],
  'This will show you the Family Center tab. Here you can pair with your family members to create a safe, yet privacy conscious environment for your family!':
    ['Menampilkan tab Pusat Keluarga. Di sini Anda dapat terhubung dengan anggota keluarga, dengan aman dan tetap menjaga privasi.'],
  'Receive Activity Summary emails': ['Terima email ringkasan aktivitas'],
  "You will receive a weekly email summarizing your teen(s)' recent activity. We recommend keeping this setting on.": [
    'Setiap minggu Anda menerima email ringkasan aktivitas anak Anda. Sebaiknya biarkan aktif.',
  ],
})

/**
 * Adds to the types of another module and leaves nothing in the running program. It works as an
 * addition only because this file is itself a module, through its import and export; in a plain
 * script the same block would declare the module anew. The constant tables of FamilyIntroduction
 * and the steps of FamilyLinks are typed with KnownText from that same module, so their strings
 * and the keys above have to change together.
 */
declare module '@/core/KnownText' {
  // The keys are read from the table's own type, so a new entry needs no second listing here.
  // Interfaces of one name merge, which lets this declaration stand beside the one in the dialog
  // folder's texts without replacing it. Some keys serve more than one place: Hubungkan Remaja is
  // both the button in FamilyLinks and the title of ConnectTeenDialog, and QR Code Pairing
  // Keluarga names both the pairing dialog and its image, so new wording shows in both.
  interface Texts extends Record<keyof typeof texts, string> {}
}
