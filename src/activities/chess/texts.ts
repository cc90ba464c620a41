/*
 * Registers the wordings of the chess activity and makes their keys known to the type checker. The
 * keys are the texts as they are written in the code, mostly Indonesian. The chess components
 * import useTranslation from here and not from the shared module, so loading any of them also runs
 * defineTexts.
 */
import { defineTexts } from '@/ui/translation/defineTexts'

export { useTranslation } from '../texts'

/**
 * An Indonesian key has its English wording in second place. Where the key itself is English, as
 * with Undo, the single entry is the Indonesian wording. A key must match the text in the code
 * letter for letter, punctuation and emoji included. Names in double braces are filled in by the
 * caller and must stay the same in each wording, though their order may differ: English puts the
 * colour before the piece, Indonesian after it.
 */
const texts = defineTexts({
  // The board
  Putih: ['', 'White'],
  Hitam: ['', 'Black'],
  Pion: ['', 'Pawn'],
  Kuda: ['', 'Knight'],
  Gajah: ['', 'Bishop'],
  Benteng: ['', 'Rook'],
  Menteri: ['', 'Queen'],
  Raja: ['', 'King'],
  '{{piece}} {{colour}}, {{square}}': ['', '{{colour}} {{piece}}, {{square}}'],
  'Ke {{square}}': ['', 'To {{square}}'],
  'Papan catur': ['', 'Chessboard'],
  'Bidak yang diambil: {{pieces}}': ['', 'Taken: {{pieces}}'],
  '{{name}} (Putih)': ['', '{{name}} (White)'],
  '{{name}} (Hitam)': ['', '{{name}} (Black)'],
  'Putih (Menunggu)': ['', 'White (waiting)'],
  'Hitam (Menunggu)': ['', 'Black (waiting)'],
  'Bot (mudah)': ['', 'Bot (easy)'],
  'Bot (sedang)': ['', 'Bot (medium)'],
  'Bot (sulit)': ['', 'Bot (hard)'],
  '[berpikir...]': ['', 'thinking...'],

  // Beside it
  'Multiplayer Voice Activity': ['Bermain bersama sambil bicara'],
  'Skakmat!': ['', 'Checkmate!'],
  Remis: ['', 'Draw'],
  'Skak! (Putih)': ['', 'Check! (White)'],
  'Skak! (Hitam)': ['', 'Check! (Black)'],
  'Giliran: Putih': ['', 'White to move'],
  'Giliran: Hitam': ['', 'Black to move'],
  'Mode Permainan': ['', 'Play against'],
  'Lawan Orang': ['', 'People'],
  'Lawan Bot': ['', 'The bot'],

  'Kursi Pemain': ['', 'Seats'],
  'Bebas (Siapa Saja)': ['', 'Free (anybody)'],
  Terkunci: ['', 'Locked'],
  'Kunci kursi pemain': ['', 'Lock the seats'],
  'Ambil Putih': ['', 'Take White'],
  'Ambil Hitam': ['', 'Take Black'],
  'Tingkat Kesulitan Bot': ['', 'How strong the bot plays'],
  Mudah: ['', 'Easy'],
  Sedang: ['', 'Medium'],
  Sulit: ['', 'Hard'],
  'Riwayat Langkah': ['', 'Moves'],
  '{{count}} langkah': ['', '{{count}} played'],
  'Belum ada langkah...': ['', 'No moves yet...'],
  'Tampilkan langkah': ['', 'Show the moves'],
  'Sembunyikan langkah': ['', 'Hide the moves'],
  Putar: ['', 'Flip'],
  Ulang: ['', 'Reset'],
  Undo: ['Batal'],

  // What has happened
  '{{name}} telah melangkah.': ['', '{{name}} has moved.'],
  '🎉 Skakmat! Permainan selesai.': ['', '🎉 Checkmate! The game is over.'],
  '🎉 Skakmat! Anda menang!': ['', '🎉 Checkmate! You win!'],
  'Skakmat! Bot memenangkan permainan.': ['', 'Checkmate! The bot wins.'],
  'Permainan berakhir remis.': ['', 'The game is a draw.'],
  'Langkah terakhir dibatalkan.': ['', 'The last move was taken back.'],
  'Papan catur telah direset.': ['', 'The board was set up anew.'],
  'Papan catur diatur ulang.': ['', 'The board is set up anew.'],
  '{{name}} mengambil bidak Putih': ['', '{{name}} plays White'],
  '{{name}} mengambil bidak Hitam': ['', '{{name}} plays Black'],
  'Anda bermain sebagai Putih': ['', 'You play White'],
  'Anda bermain sebagai Hitam': ['', 'You play Black'],
  'Anda bermain melawan orang': ['', 'You play against people'],
  'Mode Lawan Bot AI aktif': ['', 'You play against the bot'],
  'Bot tidak dapat melangkah. Atur ulang papan atau batalkan langkah terakhir.': [
    '',
    'The bot can’t move. Set the board up anew or take back the last move.',
  ],
})

/**
 * Adds the keys of this table to the shared Texts interface by declaration merging, which exists
 * for the type checker alone and does nothing at run time. Whoever renames a key must also change
 * the places that use it, such as 'Remis' in statusText.
 */
declare module '@/core/KnownText' {
  interface Texts extends Record<keyof typeof texts, string> {}
}
