/*
 * Gives the poll components their words and passes on `useTranslation`, so that they need one
 * import for it. A key is itself the text in one language: English keys carry the Indonesian in
 * the first slot, Indonesian keys the English in the second.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

/**
 * `{{count}}` is filled by name from what `pollTimeLeft` and `PollCard` pass, so it must read the
 * same in key and translation.
 */
const texts = defineTexts({
  'Select one answer': ['Pilih satu jawaban'],
  'Select one or more answers': ['Pilih satu jawaban atau lebih'],
  'Show results': ['Lihat hasil'],
  'Hide results': ['Sembunyikan hasil'],
  Vote: ['Kirim suara'],
  'Remove vote': ['Batalkan suara'],
  'Final results': ['Hasil akhir'],
  'Pilihan Anda': ['', 'Your choice'],
  'Pilihan Anda berhasil disimpan!': ['', 'Your choice has been saved!'],
  'Gagal mengirim suara': ['', 'Your vote could not be sent'],
  'Suara berhasil dibatalkan': ['', 'Your vote has been taken back'],
  'Gagal membatalkan suara': ['', 'Your vote could not be taken back'],

  // Emoji, stickers and GIFs
  'Hapus Emoji': ['', 'Remove the emoji'],

  // Polls
  'Create a Poll': ['Buat Jajak Pendapat'],
  'Allow Multiple Answers': ['Boleh lebih dari satu jawaban'],
  Question: ['Pertanyaan'],
  'What question do you want to ask?': ['Apa yang ingin kamu tanyakan?'],
  Answers: ['Jawaban'],
  'Type your answer': ['Tulis jawaban'],
  'Add another answer': ['Tambah jawaban'],
  'Hapus opsi': ['', 'Remove the answer'],
  Duration: ['Durasi'],
  'Select duration': ['Pilih durasi'],
  '8 hours': ['8 jam'],
  '3 days': ['3 hari'],
  '1 week': ['1 minggu'],
  '{{count}} suara': ['', '{{count}} vote{{s}}'],

  '{{count}}d left': ['{{count}} hari lagi'],
  '{{count}}h left': ['{{count}} jam lagi'],
  '{{count}}m left': ['{{count}} menit lagi'],
})

/**
 * Takes the keys from the table itself, so a text added or renamed above changes the type without
 * a second list.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
