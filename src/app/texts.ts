/*
 * Gives the app's own screens their wording in two languages. A key is the Indonesian sentence
 * itself, just as the code passes it to `t`, and the second item of its array is the English one:
 * the preferences menu asks for 'Tema' and an English reader gets 'Theme'. Imports are evaluated
 * first, so the texts of chat and colonies are in place before `defineTexts` runs here. Components
 * take `useTranslation` through this module, which ensures that all these definitions have run
 * before they render. At the end the keys are handed to the type system.
 */
import { defineTexts } from '@/ui/translation/defineTexts'
// Parts of these features belong to the first screen.
import '@/chat/texts'
import '@/colonies/texts'

export { useTranslation } from '@/ui/texts'

/**
 * A key must equal the string at its call letter for letter, full stops and dots included, so a
 * change of wording has to be made in both places. Names in double braces are filled in by the
 * caller and must be the same on both sides: `{{email}}` stands in the key and in its translation.
 * The key that ends in 'Contoh: ' keeps its last space in English too, because an example follows
 * it. Several keys may share one translation, as the three sentences about Domain Auto-Capture do;
 * each is still looked up by its own wording, so they can't be merged here alone.
 */
const texts = defineTexts({
  'Masuk ke Quorvane': ['', 'Sign in to Quorvane'],
  'Pilih akun untuk melanjutkan ke percakapan, colony, dan aktivitas.': [
    '',
    'Choose an account to go on to conversations, colonies and activities.',
  ],
  'Lanjutkan dengan Google': ['', 'Continue with Google'],
  'Lanjutkan dengan Akun Google': ['', 'Continue with your Google account'],
  'Lanjutkan dengan Microsoft': ['', 'Continue with Microsoft'],
  'Lanjutkan dengan Microsoft 365 / Entra ID': ['', 'Continue with Microsoft 365 / Entra ID'],
  'Lanjutkan dengan Okta': ['', 'Continue with Okta'],
  'Lanjutkan dengan Okta / Auth0': ['', 'Continue with Okta / Auth0'],
  'Masukkan email Microsoft 365 / Entra ID Anda:': ['', 'Enter your Microsoft 365 / Entra ID email address:'],
  'Masukkan email Okta / SSO Anda:': ['', 'Enter your Okta / SSO email address:'],
  'Nanti Saja': ['', 'Maybe later'],
  'Gratis & langsung terhubung ke seluruh fitur': ['', 'Free, with every feature from the start'],

  'Login ke Quorvane': ['', 'Sign in to Quorvane'],
  'Masuk dengan Google OAuth atau Single Sign-On (SSO) perusahaan untuk mengakses seluruh fitur.': [
    '',
    'Sign in with Google or your company’s single sign-on (SSO) to use every feature.',
  ],
  'Login Diperlukan': ['', 'Sign-in required'],
  'Masuk dengan akun Google, Microsoft, atau Okta untuk mengakses fitur Quorvane.': [
    '',
    'Sign in with Google, Microsoft or Okta to use Quorvane.',
  ],
  'Mode Tamu dinonaktifkan untuk keamanan. Silakan masuk menggunakan akun Google, Microsoft, atau Okta.': [
    '',
    'Guest mode is switched off for safety. Please sign in with Google, Microsoft or Okta.',
  ],
  'Gabung Aktivitas & Panggilan Quorvane': ['', 'Join the activity and call'],
  'Gabung Colony & Komunitas': ['', 'Join the colony'],
  'Masuk dengan akun Google, Microsoft, atau Okta untuk langsung bergabung ke aktivitas bersama kawan.': [
    '',
    'Sign in with Google, Microsoft or Okta to join your friends right away.',
  ],
  'Sesi berakhir': ['', 'Your session has ended'],
  'Masuk lagi untuk melanjutkan. Pesan yang belum terkirim tetap tersimpan.': [
    '',
    'Sign in again to go on. Messages that were not sent yet are kept.',
  ],

  'Menghubungkan ke Google OAuth...': ['', 'Connecting to Google...'],
  'Menghubungkan ke Microsoft 365...': ['', 'Connecting to Microsoft 365...'],
  'Menghubungkan ke Okta / Auth0...': ['', 'Connecting to Okta / Auth0...'],
  'Membuka Google Sign-In...': ['', 'Opening Google sign-in...'],
  'Membuka Microsoft Sign-In...': ['', 'Opening Microsoft sign-in...'],
  'Membuka Okta Sign-In...': ['', 'Opening Okta sign-in...'],
  'Masuk dibatalkan. Anda bisa mencoba lagi kapan saja.': ['', 'Sign-in was cancelled. You can try again at any time.'],
  'Google OAuth belum aktif di server atau gagal terhubung.': ['', 'Google sign-in is not set up on the server or could not be reached.'],
  'Microsoft OAuth belum aktif di server atau gagal terhubung.': [
    '',
    'Microsoft sign-in is not set up on the server or could not be reached.',
  ],
  'Okta OAuth belum aktif di server atau gagal terhubung.': ['', 'Okta sign-in is not set up on the server or could not be reached.'],
  'Memverifikasi autentikasi...': ['', 'Checking your sign-in...'],
  'Gagal memverifikasi sesi login.': ['', 'Your sign-in could not be verified.'],
  'Berhasil masuk!': ['', 'Signed in!'],
  'Berhasil keluar dari akun.': ['', 'Signed out.'],
  'Format email perusahaan tidak valid. Contoh: ': ['', 'This is not a valid company email address. Example: '],
  'Masuk berhasil sebagai {{email}} via SSO Perusahaan 🏢': ['', 'Signed in as {{email}} through company SSO 🏢'],
  'Login SSO Berhasil! Anda otomatis tergabung ke Colony: {{colonies}} 👑': [
    '',
    'Signed in through SSO! You have joined these colonies: {{colonies}} 👑',
  ],
  'Domain Auto-Capture: Anda tergabung ke Colony: {{colonies}} 👑': ['', 'Your email domain has let you join: {{colonies}} 👑'],
  'Domain Auto-Capture: Anda otomatis tergabung ke Colony: {{colonies}} 👑': ['', 'Your email domain has let you join: {{colonies}} 👑'],
  'Domain Auto-Capture: Otomatis tergabung ke Colony: {{colonies}} 👑': ['', 'Your email domain has let you join: {{colonies}} 👑'],
  // Channels: create, edit, delete
  'Gagal membuat grup': ['', 'The group could not be created'],
  'Gagal mengubah grup': ['', 'The group could not be changed'],
  // ---------- The rail ----------
  'Masuk ke Quorvane untuk menambahkan teman baru.': ['', 'Sign in to add friends.'],
  // ---------- Founding, joining, inviting, leaving ----------
  'Buat Colony Komunitas': ['', 'Create a colony'],
  'Masuk ke Quorvane untuk membuat colony komunitas Anda sendiri.': ['', 'Sign in to create a colony of your own.'],
  // ---------- One's colonies, invitations and the directory ----------
  'Masuk untuk membagikan tautan undangan colony.': ['', 'Sign in to share the colony’s invite link.'],

  '#{{name}} sudah dihapus atau tidak terbuka lagi untukmu.': ['', '#{{name}} was deleted or is no longer open to you.'],
  'Langsung ke isi': ['', 'Skip to the content'],
  'Ubah lebar sidebar': ['', 'Resize the sidebar'],
  'Tarik untuk mengubah lebar, klik dua kali untuk mengembalikan': ['', 'Drag to resize, double-click to reset'],
  'Beralih ke Mode Teman': ['', 'Switched to friends'],
  'Beralih ke Mode Colony': ['', 'Switched to colonies'],

  Tema: ['', 'Theme'],
  Gelap: ['', 'Dark'],
  'Tengah malam': ['', 'Midnight'],
  Terang: ['', 'Light'],
  'Ikuti perangkat': ['', 'Follow the device'],
  Bahasa: ['', 'Language'],

  'Akses Colony': ['', 'Open the colony'],
  'Masuk ke Quorvane untuk mengakses saluran dan mengobrol di colony ini.': [
    '',
    'Sign in to see this colony’s channels and join the talk.',
  ],
  'Mulai Percakapan': ['', 'Start a conversation'],
  'Masuk ke Quorvane untuk memulai obrolan langsung.': ['', 'Sign in to write direct messages.'],
  'Cari Percakapan': ['', 'Find a conversation'],
  'Buat Saluran': ['', 'Create a channel'],
  'Masuk ke Quorvane untuk membuat saluran obrolan atau panggilan suara.': ['', 'Sign in to create a channel.'],
  'Buat Obrolan Grup': ['', 'Start a group conversation'],
  'Masuk ke Quorvane untuk membuat obrolan grup.': ['', 'Sign in to start a group conversation.'],

  // The same in both languages
  'Bahasa Indonesia': [],
  English: [],
})

/**
 * Adds the keys of the table to the `Texts` interface by declaration merging, so other modules can
 * extend the same interface with theirs and no common list is needed. It exists for the compiler
 * alone and leaves nothing at run time. The same key in two modules does no harm here, since both
 * give it the type `string`. The table must keep its literal keys: annotated as a record with
 * `string` keys, it would make `Texts` accept any wording and a misspelt one would no longer be
 * noticed. The labels in `PreferenceChoices` are typed with `KnownText` from this same module.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
