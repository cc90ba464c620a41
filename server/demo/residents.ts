/*
 * Lists the demo's people and turns their short names into user ids. The keys of residents are the
 * names used across the demo data, and the type Name is derived from them, so adding a person here
 * is enough to let them speak in a conversation. idsOf splits a string and casts each piece to
 * Name, so a misspelt name in reactions, votes or going still compiles and yields the id of
 * nobody.
 */
import type { Profile } from '@/core/records'

/**
 * The picture is stated separately because it needn't match the key: kirana's is 'kucing'. Profile
 * fields are optional, and none are filled in here.
 */
type Resident = { first: string; last: string; username: string; picture: string; profile?: Partial<Profile> }

/** The people of the demo communities, by the name that the conversations use for them. */
export const residents = {
  reza: {
    first: 'Reza',
    last: 'Maulana',
    username: 'reza_m',
    picture: 'reza',
    profile: { statusThought: 'Cek logistik', bio: 'Pemandu paruh waktu, tukang kopi penuh waktu.', bannerColor: '#9a4a22' },
  },
  ayu: {
    first: 'Ayu',
    last: 'Lestari',
    username: 'ayulestari',
    picture: 'ayu',
    profile: { bio: 'Mengurus izin, obat-obatan, dan orang yang lupa bawa jaket.', pronouns: 'dia', bannerColor: '#256468' },
  },
  yoga: {
    first: 'Yoga',
    last: 'Aditama',
    username: 'yoga_a',
    picture: 'yoga',
    profile: { customStatus: 'dnd', bio: 'Sudah 31 puncak. Yang ke-32 bulan depan.', bannerColor: '#365b8c' },
  },
  nadia: {
    first: 'Nadia',
    last: 'Prameswari',
    username: 'nadia_p',
    picture: 'nadia',
    profile: { statusThought: 'Latihan lari dulu', bio: 'Baru dua gunung, tapi sudah punya tiga tas.', bannerColor: '#7a5aa6' },
  },
  bagas: {
    first: 'Bagas',
    last: 'Wicaksono',
    username: 'bagas_w',
    picture: 'bagas',
    profile: {
      bio: 'Memotret kabut sejak 2016.',
      bannerColor: '#3f7391',
      widgets: { activity: { title: 'Memilah 412 foto kabut', subtitle: 'Sisa 398', icon: '📷' } },
    },
  },
  sari: {
    first: 'Sari',
    last: 'Anindya',
    username: 'sari_a',
    picture: 'sari',
    profile: { statusThought: 'Bagian dapur', bio: 'Tidak ada yang turun gunung dalam keadaan lapar.', bannerColor: '#b0433c' },
  },
  dimas: {
    first: 'Dimas',
    last: 'Pratama',
    username: 'dimaspr',
    picture: 'dimas',
    profile: { customStatus: 'idle', bio: 'Menyewakan tenda, meminjamkan headlamp, menagih keduanya.', bannerColor: '#5f7d4c' },
  },
  kirana: {
    first: 'Kirana',
    last: 'Dewi',
    username: 'kirana',
    picture: 'kucing',
    profile: { customStatus: 'idle', statusThought: 'Libur sampai Senin', bio: 'Foto profil: Oren, ketua RT.', bannerColor: '#4f9488' },
  },
  lintang: {
    first: 'Lintang',
    last: 'Wulan',
    username: 'lintang_w',
    picture: 'lintang',
    profile: { bio: 'Mahasiswa geologi. Batu itu bukan cuma batu.', bannerColor: '#4a5fb8' },
  },
  hendra: {
    first: 'Hendra',
    last: 'Saputra',
    username: 'hendra_s',
    picture: 'hendra',
    profile: { customStatus: 'offline', bio: 'Naik Merbabu pertama kali tahun 1988, sepatunya masih ada.', bannerColor: '#58735f' },
  },
  mega: {
    first: 'Mega',
    last: 'Puspita',
    username: 'megapus',
    picture: 'mega',
    profile: { customStatus: 'offline', bio: 'Perawat. Tanya saya soal lutut.', bannerColor: '#a84c68' },
  },
  cuaca: {
    first: 'Cuaca',
    last: 'Gunung (demo)',
    username: 'cuaca',
    picture: 'cuaca',
    profile: { statusThought: 'Prakiraan pukul 05.00 dan 17.00', bio: 'Prakiraan cuaca untuk 40 jalur pendakian.', bannerColor: '#3f8fe0' },
  },
} satisfies Record<string, Resident>

/**
 * This works because residents is checked with satisfies, which keeps its exact keys. Annotated as
 * Record<string, Resident> instead, it would make Name a plain string type, and a wrong name in by
 * or members would no longer be a compile error.
 */
export type Name = keyof typeof residents
/**
 * Built from the key, not the username: ayu becomes usr_demo_ayu although her username is
 * ayulestari. Changing a key therefore changes the person's id.
 */
export const idOf = (name: Name): string => `usr_demo_${name}`
/** Names with spaces between them. */
export const idsOf = (names: string): string[] => names.split(' ').map((name) => idOf(name as Name))
