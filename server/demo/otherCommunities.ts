import type { Community } from './script'

/** Small public colonies to find in the directory. */
export const otherCommunities: Community[] = [
  {
    id: 'hub_dapurbersama',
    name: 'Dapur Bersama',
    description: 'Resep yang benar-benar dimasak, lengkap dengan cerita gagalnya.',
    icon: 'c-dapur',
    color: 'bg-rose-600',
    category: 'kuliner',
    tags: ['masak', 'resep', 'hemat'],
    owner: 'sari',
    admins: ['kirana'],
    members: ['reza', 'mega', 'nadia', 'hendra', 'ayu'],
    channels: {
      DAPUR: [
        {
          id: 'ch_dpr_mm',
          name: 'masak-apa-hari-ini',
          type: 'text',
          lines: [
            { by: 'kirana', at: '1 10:20', text: 'Tempe, dua telur, dan setengah bawang. Bisa jadi apa?' },
            { by: 'sari', at: '1 10:24', text: 'Orek tempe basah, telurnya dadar tipis lalu diiris. Kecapnya jangan malu-malu.' },
            {
              by: 'hendra',
              at: '1 10:50',
              text: 'Kalau ada cabai, jadi makan siang. Kalau tidak ada, jadi sarapan.',
              reactions: { '😂': 'sari kirana mega' },
            },
          ],
        },
        { id: 'ch_dpr_rsp', name: 'resep', type: 'forum' },
      ],
    },
  },
  {
    id: 'hub_kebunbalkon',
    name: 'Kebun Balkon',
    description: 'Menanam di pot, ember bekas, dan harapan.',
    icon: 'c-kebun',
    color: 'bg-emerald-600',
    category: 'hobi',
    tags: ['tanaman', 'balkon', 'kompos'],
    owner: 'mega',
    admins: [],
    members: ['lintang', 'sari', 'hendra', 'kirana'],
    channels: {
      KEBUN: [
        {
          id: 'ch_kbn_mm',
          name: 'panen-kecil',
          type: 'text',
          lines: [
            { by: 'lintang', at: '2 07:05', text: 'Panen pertama: tiga cabai dan satu tomat sebesar kelereng.' },
            { by: 'mega', at: '2 07:12', text: 'Itu sudah sambal satu orang. Selamat!', reactions: { '🎉': 'lintang sari hendra' } },
          ],
        },
      ],
    },
  },
  {
    id: 'hub_layartancap',
    name: 'Layar Tancap',
    description: 'Nonton bareng tiap Jumat malam, lalu berdebat sampai Sabtu pagi.',
    icon: 'c-layar',
    color: 'bg-indigo-600',
    category: 'hiburan',
    tags: ['film', 'nonton', 'diskusi'],
    owner: 'dimas',
    admins: ['bagas'],
    members: ['nadia', 'yoga', 'lintang', 'reza', 'ayu', 'kirana'],
    channels: {
      STUDIO: [
        {
          id: 'ch_lyr_mm',
          name: 'film-minggu-ini',
          type: 'text',
          lines: [
            { by: 'bagas', at: '1 22:15', text: 'Usul: film bisu. Biar Dimas tidak bisa membocorkan ceritanya.' },
            { by: 'dimas', at: '1 22:17', text: 'Saya bisa membocorkan dengan isyarat.', reactions: { '😂': 'bagas nadia yoga ayu' } },
          ],
        },
        { id: 'ch_lyr_str', name: 'Teater', type: 'voice' },
      ],
    },
  },
  {
    id: 'hub_gitarsore',
    name: 'Gitar Sore',
    description: 'Tiga kunci sudah cukup untuk mulai.',
    icon: 'c-gitar',
    color: 'bg-amber-600',
    category: 'musik',
    tags: ['gitar', 'musik', 'belajar'],
    owner: 'hendra',
    admins: [],
    members: ['reza', 'dimas', 'yoga'],
    channels: {
      PANGGUNG: [
        {
          id: 'ch_gtr_mm',
          name: 'kunci-dan-lirik',
          type: 'text',
          lines: [
            { by: 'reza', at: '3 17:40', text: 'Jari saya sakit semua. Ini normal?' },
            { by: 'hendra', at: '3 17:52', text: 'Normal. Dua minggu lagi jarinya kebal, telinganya belum tentu.' },
          ],
        },
      ],
    },
  },
  {
    id: 'hub_ngodingbareng',
    name: 'Ngoding Bareng',
    description: 'Belajar memrogram dari nol, bertanya tanpa ditertawakan.',
    icon: 'c-kode',
    color: 'bg-teal-600',
    category: 'teknologi',
    tags: ['pemrograman', 'belajar', 'web'],
    owner: 'yoga',
    admins: ['lintang'],
    members: ['nadia', 'bagas', 'dimas'],
    channels: {
      BELAJAR: [
        {
          id: 'ch_kd_mm',
          name: 'tanya-kode',
          type: 'text',
          lines: [
            { by: 'nadia', at: '1 15:02', text: 'Kenapa `0.1 + 0.2` tidak sama dengan `0.3`?' },
            {
              by: 'lintang',
              at: '1 15:08',
              text: 'Komputer menulis pecahan dalam basis dua. 0,1 di sana tidak pernah selesai, seperti sepertiga di basis sepuluh.',
            },
            { by: 'nadia', at: '1 15:10', text: 'Jadi bukan saya yang salah. Hari yang baik.', reactions: { '❤️': 'lintang yoga bagas' } },
          ],
        },
      ],
    },
  },
  {
    id: 'hub_sepedalipat',
    name: 'Sepeda Lipat',
    description: 'Gowes santai Minggu pagi. Ujungnya selalu bubur ayam.',
    icon: null,
    color: 'bg-sky-600',
    category: 'olahraga',
    tags: ['sepeda', 'olahraga', 'minggu'],
    owner: 'bagas',
    admins: [],
    members: ['ayu', 'dimas'],
    channels: { RUTE: [{ id: 'ch_spd_mm', name: 'rute-minggu', type: 'text' }] },
  },
]
