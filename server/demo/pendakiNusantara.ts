/*
 * Holds one demo community as a single literal: who runs it, who belongs to it, its emojis and
 * installed app, and its channels with their talk. Nothing here touches the store. planMerbabu
 * takes the id and name from it for the events and cards it adds, and welcomeToDemo goes through
 * the channels to hand each one's unread count to leaveUnread for a new account. The lines have
 * the form that writeTalk takes, with residents' keys for people and times relative to the first
 * start. Two parts are imported: the planning room with its talk, and the forum's threads.
 */
import { merbabu, planningRoom } from './merbabu'
import { questions } from './questions'
import type { Community } from './script'

/**
 * Ties separately written records to this community. welcomeToDemo looks the colony up under this
 * id and does nothing if it isn't there, and builds a membership's id from it: an account with the
 * id usr_x gets hub_pendakinusantara:usr_x. planMerbabu reads the same value through
 * pendakiNusantara.id and puts it into each event and card. Records written under one value aren't
 * found under another, so changing it cuts earlier ones off. The const has to stand above the
 * literal, which reads it while the module loads; further down, that read would throw a
 * ReferenceError.
 */
export const demoColonyId = 'hub_pendakinusantara'
/**
 * Joins the kanban channel at the end of the literal to its cards: planMerbabu imports it and
 * writes it as channelId into each card. As both use the constant, a new value reaches both, and
 * the cards can't end up on a channel that the community lacks. The calendar has no such link.
 * planning.ts repeats ch_p_nggn and ch_crt_mlm as plain strings, with the names Api Unggun and
 * Cerita Malam beside them, so whoever changes those voice and stage channels must change the
 * plans as well. Nothing in either file compares the two.
 */
export const boardId = 'ch_prspn'

/**
 * Owner, admins and members don't overlap, and together they are the twelve residents. Lines stand
 * oldest first, since writeTalk adds them as listed. A key must come before its replyTo in the
 * same conversation: dimas's tent offer sets 'tenda', so sari's next line finds it, whereas in
 * reverse order her replyTo would be null. Unread counts from the end: 2 in ch_mm covers the lines
 * at 24m and 19m. Names in reactions are split at spaces and unchecked by the compiler, unlike by
 * and members. Voice and stage channels have neither lines nor threads.
 */
export const pendakiNusantara: Community = {
  id: demoColonyId,
  name: 'Pendaki Nusantara',
  description: 'Naik pelan, turun lengkap. Tempat merencanakan pendakian, berbagi foto, dan bertanya tanpa malu.',
  icon: 'c-pendaki',
  color: 'bg-indigo-600',
  category: 'hobi',
  tags: ['gunung', 'alam', 'pemula'],
  owner: 'reza',
  admins: ['ayu', 'yoga'],
  members: ['cuaca', 'nadia', 'bagas', 'sari', 'dimas', 'kirana', 'lintang', 'hendra', 'mega'],
  more: {
    serverTag: { name: 'NAIK', badge: 'flame', color: '#f97316' },
    emojis: [
      { id: 'emj_tenda', name: 'tenda', code: ':tenda:', url: '⛺', char: '⛺' },
      { id: 'emj_ransel', name: 'ransel', code: ':ransel:', url: '🎒', char: '🎒' },
      { id: 'emj_puncak', name: 'puncak', code: ':puncak:', url: '🏔️', char: '🏔️' },
      { id: 'emj_oren', name: 'oren', code: ':oren:', url: '/art/kucing.svg', char: '' },
    ],
    stickers: [{ id: 'stk_oren', name: 'Oren setuju', url: '/art/kucing.svg', tags: ['kucing', 'setuju'] }],
    installedApps: [
      {
        id: 'cuaca',
        name: 'Cuaca Gunung',
        icon: '⛅',
        description: 'Prakiraan cuaca untuk 40 jalur pendakian.',
        category: 'Informasi',
        verified: false,
        enabled: true,
        slashCommands: ['/cuaca'],
        allowedChannels: [],
      },
    ],
  },
  channels: {
    INFORMASI: [
      {
        id: 'ch_pngmmn',
        name: 'pengumuman',
        type: 'announcement',
        description: 'Kabar dari pengurus',
        unread: 1,
        lines: [
          {
            by: 'ayu',
            at: '9 10:05',
            text: 'Iuran kas bulan ini ditiadakan. Sisa kas bulan lalu cukup untuk mengganti dua matras yang bolong.',
            reactions: { '👍': 'yoga sari dimas kirana lintang' },
          },
          {
            by: 'reza',
            at: '5 19:00',
            text: 'Pendakian bersama berikutnya: **Merbabu lewat Selo**. Kuota 14 orang, daftar di rencana-merbabu. Yang pertama kali naik, baca dulu panduan-pemula.',
            pinned: true,
            reactions: { '🔥': 'nadia bagas sari lintang mega', '🎉': 'kirana dimas hendra' },
          },
          {
            by: 'ayu',
            at: '52m',
            text: 'Jalur Selo dibuka lagi setelah perbaikan jembatan di Pos 1. Wajib lapor turun, jangan lupa bawa pulang sampahnya.',
            reactions: { '👍': 'reza yoga bagas nadia' },
          },
        ],
      },
      {
        id: 'ch_pndn_pml',
        name: 'panduan-pemula',
        type: 'text',
        description: 'Baca ini sebelum naik pertama kali',
        lines: [
          {
            by: 'mega',
            at: '30 09:00',
            text: '**Seminggu sebelumnya**: jalan cepat 30 menit sehari, tidur cukup, potong kuku kaki. Kuku yang panjang kalah di turunan.',
            pinned: true,
            reactions: { '👍': 'nadia kirana lintang dimas' },
          },
          {
            by: 'yoga',
            at: '30 09:04',
            text: '**Isi tas**: jas hujan di saku luar, baju ganti di plastik, makanan yang bisa dimakan sambil jalan. Berat tas paling banyak seperempat berat badan.',
            pinned: true,
            reactions: { '👍': 'nadia sari', '🎒': 'lintang kirana' },
          },
          {
            by: 'hendra',
            at: '30 09:30',
            text: 'Di jalur: yang paling pelan berjalan paling depan. Gunung tidak ke mana-mana.',
            reactions: { '❤️': 'reza ayu yoga nadia bagas sari kirana lintang mega' },
          },
        ],
      },
    ],
    OBROLAN: [
      { ...planningRoom, lines: merbabu },
      {
        id: 'ch_mm',
        name: 'umum',
        type: 'text',
        description: 'Apa saja, asal santun',
        unread: 2,
        lines: [
          { by: 'kirana', at: '1 16:12', text: 'Oren tidur di dalam carrier saya. Ini tandanya saya dilarang naik?', key: 'oren' },
          { by: 'dimas', at: '1 16:15', text: 'Itu tandanya dia mau ikut.', reactions: { '😂': 'kirana nadia sari lintang' } },
          {
            by: 'hendra',
            at: '1 16:40',
            text: 'Tahun 1991 ada ayam ikut kami sampai Pos 3. Turunnya digendong.',
            replyTo: 'oren',
            reactions: { '😮': 'kirana bagas nadia' },
          },
          { by: 'nadia', at: '1 20:02', text: 'Latihan hari ini: 5 km, tiga kali berhenti, satu kali karena tukang bakso.' },
          { by: 'yoga', at: '1 20:06', text: 'Bakso masuk hitungan pemulihan. Besok naik tangga saja, lututnya biar kenal beban.' },
          {
            by: 'mega',
            at: '1 20:11',
            text: 'Setuju. Tangga 20 menit, lalu regangkan betis. Jangan langsung duduk.',
            reactions: { '👍': 'nadia yoga' },
          },
          { by: 'lintang', at: '74m', text: 'Ada yang lihat awan di atas Merapi pagi ini? Bentuknya seperti topi.' },
          { by: 'cuaca', at: '70m', text: 'Awan lentikular. Angin di puncak kencang, sekitar 45 km/jam sampai sore.' },
          { by: 'bagas', at: '24m', text: 'Lihat, dan sudah saya potret dari atap rumah. Nanti saya taruh di foto-perjalanan.' },
          { by: 'sari', at: '19m', text: 'Atap rumah siapa, Gas?', reactions: { '😂': 'lintang dimas reza' } },
        ],
      },
      {
        id: 'ch_ft_prjlnn',
        name: 'foto-perjalanan',
        type: 'text',
        description: 'Satu foto, satu cerita',
        unread: 1,
        lines: [
          {
            by: 'lintang',
            at: '6 17:20',
            text: 'Ranu Kumbolo, jam sembilan pagi. Airnya baru bangun.',
            picture: { file: 'danau', name: 'ranu-kumbolo.jpg', size: '2.4 MB' },
            reactions: { '❤️': 'nadia sari mega reza kirana bagas', '😮': 'dimas' },
          },
          { by: 'bagas', at: '6 17:31', text: 'Pantulannya bersih sekali. Pakai lensa berapa?' },
          { by: 'lintang', at: '6 17:33', text: 'Pakai HP dan doa.', reactions: { '😂': 'bagas ayu yoga nadia hendra' } },
          {
            by: 'yoga',
            at: '2 06:48',
            text: 'Hutan pinus sebelum Pos 2. Dua titik kecil itu Ayu dan Nadia.',
            picture: { file: 'hutan', name: 'pinus-pos-2.jpg', size: '1.9 MB' },
            reactions: { '❤️': 'ayu nadia lintang', '🌲': 'hendra mega' },
          },
          { by: 'nadia', at: '2 07:02', text: 'Saya yang sedang pura-pura tidak capek.' },
          { by: 'bagas', at: '12m', text: 'Versi penuhnya menyusul malam ini. Sedang saya rapikan warnanya.' },
        ],
      },
      {
        id: 'ch_lt_swa',
        name: 'alat-dan-sewa',
        type: 'text',
        description: 'Pinjam, sewa, jual',
        lines: [
          {
            by: 'dimas',
            at: '3 11:00',
            text: 'Tenda kapasitas 4: tiga buah, Rp 45.000 semalam. Matras gratis selama dicuci.',
            pinned: true,
            key: 'tenda',
          },
          { by: 'sari', at: '3 11:26', text: 'Saya ambil dua tenda untuk Merbabu, ya.', replyTo: 'tenda' },
          { by: 'dimas', at: '3 11:28', text: 'Siap. Diambil Kamis sore saja, sekalian saya ajari melipatnya.' },
          { by: 'mega', at: '1 13:05', text: 'Ada yang punya trekking pole cadangan? Punya saya patah dipakai menjemur handuk.' },
          { by: 'hendra', at: '1 13:20', text: 'Ada. Kayu, buatan sendiri, tidak pernah patah.', reactions: { '❤️': 'mega reza kirana' } },
        ],
      },
      {
        id: 'ch_rng_pngrs',
        name: 'ruang-pengurus',
        type: 'text',
        description: 'Hanya untuk pengurus',
        isPrivate: true,
        lines: [
          { by: 'ayu', at: '2 21:10', text: 'Asuransi 14 orang sudah dibayar. Kuitansinya saya simpan.' },
          { by: 'reza', at: '2 21:14', text: 'Makasih, Yu. Saya yang jemput kunci basecamp.' },
        ],
      },
    ],
    SUARA: [
      { id: 'ch_p_nggn', name: 'Api Unggun', type: 'voice', userLimit: 8 },
      { id: 'ch_rng_tnng', name: 'Ruang Tenang', type: 'voice' },
      { id: 'ch_crt_mlm', name: 'Cerita Malam', type: 'stage', description: 'Satu orang bercerita, yang lain mendengar' },
    ],
    'TANYA JAWAB': [
      { id: 'ch_tny_pndk', name: 'tanya-pendaki', type: 'forum', description: 'Tidak ada pertanyaan bodoh', threads: questions },
    ],
    PAPAN: [{ id: boardId, name: 'persiapan-merbabu', type: 'kanban', description: 'Siapa mengerjakan apa' }],
  },
}
