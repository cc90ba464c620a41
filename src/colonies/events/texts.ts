/*
 * Gives the event screens their wording in two languages and makes it known to the type system.
 * The keys of the table are the very strings that components hand to t, so the source text doubles
 * as its identifier. The module declaration at the end adds these keys to the shared Texts
 * interface. useTranslation is passed on from the colonies' texts, so a component that imports it
 * from here loads this table as well.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

/**
 * Each list holds the Indonesian text first and the English second. A key that is already English
 * needs only the first; an Indonesian key has its English in second place; a key that serves both
 * has an empty list. Names in double braces have to be spelled alike in key and translation. 'MMM
 * D, YYYY [at] HH:mm' is a date pattern and no sentence: its translation reorders the parts, and
 * the brackets keep a word from being read as date tokens.
 */
const texts = defineTexts({
  // ---------- Events ----------
  '{{count}} Events': ['{{count}} Event'],
  '{{name}} Events': ['Event {{name}}'],
  'Event Colony': ['', 'Colony Events'],
  'Creating Event...': ['Membuat Event...'],
  'Starting in {{minutes}}m': ['Mulai {{minutes}} menit lagi'],
  'Today at {{time}}': ['Hari ini pukul {{time}}'],
  'MMM D, YYYY [at] HH:mm': ['D MMM YYYY [pukul] HH:mm'],
  Interest: ['Tandai Tertarik'],
  Interested: ['Tertarik'],
  'Join Voice': ['Gabung Suara'],
  Location: ['Lokasi'],
  'Event Info': ['Info Event'],
  'Where is your event?': ['Di mana event Anda?'],
  'So no one gets lost on where to go.': ['Supaya tidak ada yang salah tempat.'],
  "What's your event about?": ['Tentang apa event Anda?'],
  'Fill out the details of your event.': ['Isi keterangan event Anda.'],
  'Review Event': ['Tinjau Event'],
  "Here's a preview of your upcoming event.": ['Seperti inilah event Anda akan terlihat.'],
  'Hang out with voice, video, screenshare, and Go Live.': ['Berkumpul dengan suara, video, dan berbagi layar.'],
  'Voice Channel atau Panggung': ['', 'Voice channel or stage'],
  'Somewhere Else': ['Tempat Lain'],
  'Text channel, external link, or in-person location.': ['Saluran teks, tautan luar, atau tempat bertemu langsung.'],
  'Enter a location': ['Masukkan lokasi'],
  'Add a location, link, or something.': ['Tambahkan lokasi, tautan, atau lainnya.'],
  'Select a channel': ['Pilih saluran'],
  'Event Topic': ['Topik Event'],
  'Start Date': ['Tanggal Mulai'],
  'Start Time': ['Waktu Mulai'],
  'Siapa pun yang melihat {{channel}} menemukan event ini di kalendernya.': [
    '',
    'Whoever sees {{channel}} finds this event in their calendar.',
  ],
  'Anggota menemukan event ini di kalender mereka.': ['', 'Members find this event in their calendar.'],
  'All set. Now share your event!': ['Beres. Sekarang bagikan event Anda!'],
  'Tautan ini mengundang ke colony. Event-nya ada di sana, di daftar Event.': [
    '',
    'This link invites people to the colony. The event stands there under Events.',
  ],
  'Tautan ini membuka colony bagi anggotanya. Event-nya ada di sana, di daftar Event.': [
    '',
    'This link opens the colony for its members. The event stands there under Events.',
  ],
  'Event link': ['Tautan event'],
  'Rencanakan dan ikuti jadwal aktivitas komunitas.': ['', 'Plan and follow what the colony does together.'],
  'Belum ada event terjadwal': ['', 'No events planned yet'],
  'Rencanakan acara komunitas, streaming game bareng, atau rapat suara terjadwal di sini.': [
    '',
    'Plan a gathering, a game stream or a voice meeting here.',
  ],
  'Buat Event Pertama': ['', 'Create the first event'],
  'Kamu ditandai tertarik pada event ini. Tidak ada pengingat.': ['', 'You are marked as interested. There is no reminder.'],
  'Kamu membatalkan tanda tertarik pada event ini.': ['', 'You are no longer marked as interested.'],
  'Pilih Voice Channel': ['', 'Choose a voice channel'],
  'Tidak ada voice channel': ['', 'No voice channels'],
  'Judul acara komunitas...': ['', 'What it is called...'],
  'Apa yang akan dilakukan dalam acara ini? Berikan rincian singkat...': ['', 'What will you do there? A few words...'],
  'Gagal membuat event': ['', 'The event could not be created'],

  // The same in both languages
  '{{count}} Event': [],
})

/**
 * Declaration merging adds to the interface instead of replacing it. The keys are taken from the
 * table itself, so a new entry there is known here without a second list.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
