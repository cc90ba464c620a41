/*
 * Holds the threads of the demo community's forum channel, in the form that writeThread takes.
 * pendakiNusantara places them in the channel tanya-pendaki.
 */
import type { Thread } from './script'

/**
 * Lines must stand oldest first, because writeThread takes the creator and creation time from the
 * first and lastMessageAt from the last. 'Air di Sabana 1' is thus started by dimas at '4 08:15',
 * was last active at '4 09:05' and counts 4 messages. A thread without lines isn't stored at all.
 * Setting key, replyTo or pinned on a line here has no effect: each line gets an empty quotes map,
 * and writeThread doesn't write pins.
 */
export const questions: Thread[] = [
  {
    name: 'Air di Sabana 1',
    lines: [
      { by: 'dimas', at: '4 08:15', text: 'Musim begini sumber air di Sabana 1 masih mengalir, tidak?' },
      { by: 'hendra', at: '4 08:40', text: 'Masih, tapi kecil. Satu botol kira-kira dua menit, jadi bawa bahan obrolan.' },
      { by: 'yoga', at: '4 09:02', text: 'Aman kalau tiap orang naik dengan 3 liter. Airnya disaring dulu, ya.' },
      { by: 'dimas', at: '4 09:05', text: 'Siap. Saringan ada, saya bawa.' },
    ],
  },
  {
    name: 'Sepatu untuk pemula',
    lines: [
      { by: 'nadia', at: '3 18:30', text: 'Sepatu lari cukup tidak untuk Merbabu? Anggaran saya 500 ribu dan rasa percaya diri.' },
      { by: 'yoga', at: '3 18:41', text: 'Cukup kalau solnya masih bergerigi. Yang bahaya itu sol rata, bukan harganya.' },
      { by: 'mega', at: '3 18:50', text: 'Lebihkan satu nomor. Waktu turun, jari kaki butuh ruang.' },
      { by: 'nadia', at: '3 18:52', text: 'Oh, jadi kuku hitam itu bukan tanda pendaki sejati?' },
      { by: 'mega', at: '3 18:53', text: 'Itu tanda sepatu kekecilan.', reactions: { '😂': 'nadia yoga lintang sari' } },
      { by: 'dimas', at: '3 19:10', text: 'Saya ada sepatu gunung nomor 39 yang jarang dipakai. Coba dulu, gratis.' },
      { by: 'nadia', at: '3 19:12', text: 'Kaki saya 39! Ini takdir.' },
      { by: 'lintang', at: '3 19:30', text: 'Jangan dipakai pertama kali di gunung. Pakai seminggu keliling kompleks dulu.' },
      {
        by: 'hendra',
        at: '3 20:05',
        text: 'Dan bawa tali sepatu cadangan. Beratnya tidak ada, gunanya banyak.',
        reactions: { '👍': 'nadia dimas yoga' },
      },
      { by: 'kirana', at: '2 07:15', text: 'Kaus kaki dua lapis juga menolong. Yang dalam tipis, yang luar tebal.' },
      { by: 'nadia', at: '2 07:20', text: 'Dicatat semua. Besok saya mulai keliling kompleks seperti satpam.' },
      { by: 'yoga', at: '2 07:31', text: 'Lapor ke sini kalau lecet. Kita cari sebabnya sebelum berangkat.' },
    ],
  },
]
