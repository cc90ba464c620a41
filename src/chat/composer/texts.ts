/*
 * Holds the composer's wordings in Indonesian and English and makes their keys known to the type
 * checker. The hook is passed on from here, so a component that imports it from this module also
 * has the table defined. The keys are themselves readable texts, and components name them
 * literally when they ask for a translation.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

/**
 * The first place in a list is for Indonesian, the second for English. A key written in English
 * gets its Indonesian in the first place, a key written in Indonesian its English in the second,
 * and "Isi Pesan Terjadwal" has a wording of its own in both. Keys must match to the last sign:
 * "Pesan melebihi batas karakter" with and without "!" are two entries. Names in double braces
 * must be the same in key and translation, since callers pass values by that name, as the voice
 * recorder does with `place`. A key that is changed here has to change where it is used, for
 * instance in the labels of the schedule presets.
 */
const texts = defineTexts({
  'Tanya asisten pintar AI Tovik di saluran ini.': ['', 'Ask Tovik, the smart AI assistant, in this channel.'],

  'Masuk ke akun Anda untuk mengirim pesan di sini...': ['', 'Sign in to write here...'],
  'Pilih atau buat channel terlebih dahulu...': ['', 'Choose or create a channel first...'],
  'Anda tidak memiliki izin untuk mengirim pesan di channel ini.': ['', 'You don’t have permission to send messages in this channel.'],
  'Pesan melebihi batas karakter': ['', 'This message is too long'],
  'Pesan melebihi batas karakter!': ['', 'This message is too long!'],
  'Tandai sebagai Spoiler': ['', 'Mark as a spoiler'],
  'Hapus Spoiler': ['', 'Not a spoiler'],
  'Ubah Nama Lampiran': ['', 'Rename the attachment'],
  'Hapus Lampiran': ['', 'Remove the attachment'],

  'Upload a File': ['Unggah berkas'],
  'Voice Message': ['Pesan suara'],
  'Create Poll': ['Buat jajak pendapat'],
  'Use Apps': ['Gunakan aplikasi'],
  'Mention (@)': ['Sebut seseorang (@)'],
  'Anda yang mengirimnya': ['', 'You send it yourself'],
  'Tomorrow at 9:00am': ['Besok pukul 09.00'],
  'Tomorrow at 1:00pm': ['Besok pukul 13.00'],
  'Monday at 9:00am': ['Senin pukul 09.00'],
  'Custom...': ['Waktu lain...'],

  'Lampiran & Alat': ['', 'Attachments & tools'],
  'Masuk ke Quorvane untuk mengirim lampiran file, polling, dan agenda.': ['', 'Sign in to send files and polls and to plan messages.'],
  'Stiker & Emoji': ['', 'Stickers & emoji'],
  'Masuk ke Quorvane untuk mengirim stiker, GIF, dan emoji kustom.': ['', 'Sign in to send stickers, GIFs and custom emoji.'],
  'Masuk ke Quorvane untuk meluncurkan aktivitas bersama.': ['', 'Sign in to start an activity together.'],

  'Message {{place}}': ['Kirim pesan ke {{place}}'],
  '{{count}} / {{limit}} karakter': ['', '{{count}} / {{limit}} characters'],
  'Aksi Pesan (berkas, thread, jajak pendapat, aplikasi, kalender)': ['', 'Message actions (files, threads, polls, apps, calendar)'],
  'Teks dari tempat yang sudah tidak ada': ['', 'Text from a place that is gone'],
  Membalas: ['', 'Replying to'],
  'Batalkan Balasan': ['', 'Cancel the reply'],
  'Too many uploads!': ['Terlalu banyak berkas!'],
  'You can only upload 10 files at a time!': ['Kamu hanya bisa mengunggah 10 berkas sekaligus!'],
  'Got It': ['Mengerti'],

  // Messages for later
  'Pesan ini akan dicatat di kalender. Anda sendiri yang mengirimnya.': [
    '',
    'This message will be noted in the calendar. You send it yourself.',
  ],
  'Tanggal & Waktu': ['', 'Date & time'],
  'Isi Pesan Terjadwal': ['Pesan', 'Message'],
  'Tulis pesan yang akan dikirim nanti...': ['', 'Write the message to send later...'],
  'Pilih waktu yang akan datang': ['', 'Choose a time that is still to come'],

  // Voice notes
  'Pesan suara': ['', 'Voice note'],
  'Pesan suara untuk {{place}}': ['', 'Voice message for {{place}}'],
  'Merekam pesan suara...': ['', 'Recording a voice note...'],
  'Batal merekam': ['', 'Cancel the recording'],
  'Kirim pesan suara': ['', 'Send the voice note'],
  'Browser Anda tidak mendukung perekaman mikrofon.': ['', 'Your browser can’t record sound.'],
  'Gagal mengakses mikrofon. Pastikan izin mikrofon telah diberikan.': ['', 'The microphone can’t be used. Check that it is allowed.'],

  // Commands and mentions
  Perintah: ['', 'Commands'],

  Gunakan: ['', 'Use'],
  lalu: ['', 'then'],
  dan: ['', 'and'],
  'Perintah bot koloni terpasang': ['', 'A command of an installed bot'],
  'Notify everyone who has permission to view this channel.': ['Beri tahu semua orang yang dapat melihat channel ini.'],
  'Notify everybody online in this channel, except those who do not want to be disturbed.': [
    'Beri tahu yang sedang online di channel ini, kecuali yang tidak mau diganggu.',
  ],
  'Notify users with this role who have permission to view this channel.': ['Beri tahu pemilik peran ini yang dapat melihat channel ini.'],
})

/**
 * As this file has imports and exports, the block adds to the existing module and doesn't declare
 * a new one.
 */
declare module '@/core/KnownText' {
  // The body stays empty because the keys come from the table through `extends`, so a new entry
  // needs no second list. It must be an interface: declarations of one merge across files, which
  // type aliases can't do. Nothing of it remains at run time.
  interface Texts extends Record<keyof typeof texts, string> {}
}
