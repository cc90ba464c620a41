/*
 * Provides the channel in which the Merbabu trip is planned and the talk in it, as plain data
 * without ids or dates of its own for the messages. Lines refer to each other by key and replyTo,
 * and to people by their names in residents. Other demo data leans on it: furnishNadia looks up
 * the keys lapis and darah for her notifications and repeats the times of those two lines, 38 and
 * 29 minutes ago.
 */
import type { Channel, Line } from './script'

/**
 * The id and the name are written out once more in notify in nadia.ts, so they have to change
 * together. Where found stores the channels of a colony, isEntrance puts one ahead of the others.
 */
export const planningRoom: Channel = {
  id: 'ch_rncn_mrbb',
  name: 'rencana-merbabu',
  type: 'text',
  description: 'Merbabu lewat Selo, 14 orang',
  isEntrance: true,
}

/**
 * The lines run from the oldest to the newest, and a key stands before the replyTo that names it.
 * '2 19:04' is a time in Jakarta two days before the start, '96m' is minutes before it. Mixing
 * both keeps the order at any hour: even if the service starts at midnight there, '1 21:30' lies
 * 150 minutes back, still before '96m'. A line that moves between the two forms needs the same
 * check.
 */
export const merbabu: Line[] = [
  {
    by: 'reza',
    at: '2 19:04',
    text: 'Oke, kita kunci dulu tanggalnya: berangkat Jumat malam, turun Minggu siang. Yang sudah pasti ikut, angkat tangan.',
    key: 'tanggal',
  },
  { by: 'nadia', at: '2 19:05', text: 'Angkat tangan. Dua-duanya.', reactions: { '😂': 'reza sari dimas' } },
  { by: 'lintang', at: '2 19:07', text: 'Ikut, tapi Senin pagi saya ada praktikum. Turun jam berapa, ya?' },
  {
    by: 'yoga',
    at: '2 19:09',
    text: 'Paling lambat jam 11 sudah di basecamp. Kamu masih sempat tidur sebelum memeluk batu lagi.',
    reactions: { '😂': 'lintang nadia bagas' },
  },
  {
    by: 'mega',
    at: '2 19:15',
    text: 'Saya jaga Sabtu, jadi absen. Kotak P3K saya titip ke Ayu, isinya sudah saya beri label.',
    reactions: { '❤️': 'ayu reza sari yoga' },
  },
  {
    by: 'ayu',
    at: '2 19:22',
    text: 'Terima kasih, Meg. Semua tolong kirim nama lengkap dan golongan darah malam ini, buat formulir izin.',
  },
  {
    by: 'dimas',
    at: '1 12:30',
    text: 'Tenda sudah dicek: dua kapasitas 4, satu kapasitas 6. Ada satu resleting yang suka ngambek, sudah saya beri lilin.',
  },
  {
    by: 'kirana',
    at: '1 12:41',
    text: 'Saya bawa kompor cadangan dan termos. Kopi tidak boleh jadi korban.',
    reactions: { '🔥': 'reza bagas hendra' },
  },
  {
    by: 'hendra',
    at: '1 13:10',
    text: 'Kalau hujan di Sabana 1, dirikan tenda di sisi timur. Sisi barat jadi sungai kecil.',
    pinned: true,
    reactions: { '👍': 'reza yoga ayu dimas' },
  },
  {
    by: 'sari',
    at: '1 21:30',
    poll: {
      question: 'Makan malam di Sabana 1 mau apa?',
      answers: [
        ['Nasi liwet', '🍛', 'reza ayu nadia bagas kirana lintang'],
        ['Mi rebus telur', '🍜', 'dimas yoga sari'],
        ['Sop jahe', '🥣', 'hendra mega'],
      ],
    },
  },
  {
    by: 'reza',
    at: '96m',
    text: 'Izin lewat Selo keluar untuk **14 orang**. Daftar alat saya taruh di `logistik.md`, tolong dicek.',
    key: 'izin',
    pinned: true,
    reactions: { '🎉': 'nadia sari lintang kirana' },
  },
  { by: 'ayu', at: '87m', text: 'Tenda dan kompor aman. @bagas_w jadi bawa kamera?', replyTo: 'izin', key: 'kamera' },
  {
    by: 'bagas',
    at: '65m',
    text: 'Jadi, dong. Kemarin sekalian survei ke Sabana 2, ini hasilnya.',
    replyTo: 'kamera',
    picture: { file: 'fajar', name: 'sabana-2.jpg', size: '3.1 MB' },
    reactions: {
      '❤️': 'reza ayu nadia sari dimas kirana lintang hendra mega',
      '🔥': 'reza yoga nadia sari dimas lintang',
      '😮': 'kirana mega',
    },
  },
  { by: 'sari', at: '57m', text: '@cuaca bagaimana puncak Sabtu ini?', key: 'cuaca' },
  {
    by: 'cuaca',
    at: '57m',
    text: 'Cerah berawan, 9 sampai 14 °C. Malam berangin, jadi bawa jaket tebal.',
    replyTo: 'cuaca',
    reactions: { '👍': 'sari ayu' },
  },
  { by: 'nadia', at: '41m', text: 'Jaket tebal dibawa, atau jaket tipis dua lapis?', key: 'jaket' },
  {
    by: 'yoga',
    at: '38m',
    key: 'lapis',
    replyTo: 'jaket',
    text: 'Tebal satu, tipis satu. Yang tebal baru dipakai waktu berhenti, supaya tidak basah keringat.',
    reactions: { '👍': 'nadia lintang kirana' },
  },
  { by: 'ayu', at: '29m', text: '@nadia_p tinggal kamu yang belum mengirim golongan darah.', key: 'darah' },
  { by: 'nadia', at: '27m', text: 'O, positif. Optimis juga.', replyTo: 'darah', reactions: { '😂': 'ayu lintang mega reza' } },
  {
    by: 'lintang',
    at: '15m',
    text: 'Ini peta jalurnya. Titik merah tempat kita berkemah.',
    picture: { file: 'jalur', name: 'jalur-selo.png', size: '842 KB' },
    reactions: { '👍': 'reza ayu dimas bagas' },
  },
  { by: 'reza', at: '9m', text: 'Rapi sekali, Lin. Besok jam 20.00 kita bahas jam berangkat di Api Unggun, ya.' },
]
