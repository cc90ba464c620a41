/*
 * Defines the whiteboard's own texts and makes their keys known to the type checker, while
 * `useTranslation` is passed on from the folder above. A key is the very string that callers hand
 * to `t`, so both must change together.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

const texts = defineTexts({
  Tersinkron: ['', 'In step'],
  'Syncing...': ['Menyinkronkan...', ''],
  Bersihkan: ['', 'Clear'],
  'Bersihkan Semua Gambar': ['', 'Clear the whole board'],
  'Papan dibersihkan untuk semua yang sedang membukanya': ['', 'The board was cleared for everybody who has it open'],
  '{{name}} telah membersihkan papan tulis': ['', '{{name}} has cleared the board'],
  'Menu papan tulis': ['', 'Menu of the whiteboard'],
  'Pilih warna': ['', 'Choose a colour'],
  'Gambar tidak dapat ditaruh di papan ini.': ['', 'Pictures can’t be put on this board.'],
  Rekan: ['', 'Somebody'],
  'Papan tulis sudah penuh: gambar terakhir tidak tersimpan. Hapus sesuatu untuk melanjutkan.': [
    '',
    'The board is full: the last drawing was not kept. Erase something to go on.',
  ],
})

/**
 * Merges into the shared `Texts` interface; the keys come from `texts` itself, so a new entry
 * needs no second list.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
