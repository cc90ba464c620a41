/*
 * Holds the hike's calendar entries and board cards as plain data, which planMerbabu turns into
 * stored records. Times are offsets in days from the first start and people are residents' names,
 * so the data stays the same whenever the demo is set up.
 */
import type { Assignment, CalendarEvent } from '@/core/records'
import type { Name } from './residents'

/**
 * The picked fields go into the event unchanged, while the four added ones become startTime,
 * creatorId and attendeeIds. The creator isn't added to the attendees: ayu calls the Cerita Malam
 * evening but isn't in its going, so she isn't listed as coming.
 */
type Plan = Pick<CalendarEvent, 'title' | 'description' | 'type' | 'channelId' | 'channelName'> & {
  day: number
  time: string
  by: Name
  going: string
}

/** `day`: how many days after the first start. */
export const plans: Plan[] = [
  {
    title: 'Bahas jam berangkat',
    description: 'Siapa naik mobil mana, dan siapa yang bawa kunci basecamp.',
    type: 'meeting',
    channelId: 'ch_p_nggn',
    channelName: 'Api Unggun',
    day: 1,
    time: '20:00',
    by: 'reza',
    going: 'reza ayu yoga nadia sari',
  },
  {
    title: 'Cerita Malam: tersesat di Raung',
    description: 'Pak Hendra bercerita, kita membawa minuman hangat sendiri-sendiri.',
    type: 'meeting',
    channelId: 'ch_crt_mlm',
    channelName: 'Cerita Malam',
    day: 4,
    time: '21:00',
    by: 'ayu',
    going: 'hendra kirana lintang mega dimas bagas',
  },
  {
    title: 'Merbabu lewat Selo',
    description: 'Kumpul di basecamp pukul 22.00. Tas sudah ditimbang, sepatu sudah kering.',
    type: 'activity',
    channelName: 'Basecamp Selo, Boyolali',
    day: 9,
    time: '22:00',
    by: 'reza',
    going: 'reza ayu yoga nadia bagas sari dimas kirana lintang hendra',
  },
]

/**
 * A due of null gives a card without a due date; a number counts days from the first start, like a
 * plan's day.
 */
type Card = Pick<Assignment, 'title' | 'description' | 'columnId' | 'priority' | 'tags'> & { for: Name; due: number | null }

/**
 * The column decides about completion: planMerbabu sets completedAt for 'done' and null for the
 * others. The open cards are due on days 1 to 8, before the hike on day 9.
 */
export const cards: Card[] = [
  {
    title: 'Timbang semua tas',
    description: 'Paling berat seperempat berat badan.',
    columnId: 'todo',
    priority: 'medium',
    tags: ['alat'],
    for: 'yoga',
    due: 8,
  },
  {
    title: 'Belanja bahan nasi liwet',
    description: 'Untuk 14 orang. Teri jangan lupa.',
    columnId: 'todo',
    priority: 'high',
    tags: ['dapur'],
    for: 'sari',
    due: 7,
  },
  { title: 'Pinjam dua trekking pole', description: '', columnId: 'todo', priority: 'low', tags: ['alat'], for: 'nadia', due: 6 },
  {
    title: 'Pesan bus Solo–Selo',
    description: 'Tanya juga harga kalau berangkat Kamis.',
    columnId: 'in_progress',
    priority: 'urgent',
    tags: ['transportasi'],
    for: 'reza',
    due: 2,
  },
  {
    title: 'Perbaiki resleting tenda besar',
    description: 'Sudah diberi lilin, masih ngambek.',
    columnId: 'in_progress',
    priority: 'medium',
    tags: ['tenda'],
    for: 'dimas',
    due: 4,
  },
  {
    title: 'Daftar golongan darah',
    description: 'Kurang tiga orang.',
    columnId: 'review',
    priority: 'high',
    tags: ['izin', 'kesehatan'],
    for: 'ayu',
    due: 1,
  },
  {
    title: 'Peta jalur Selo',
    description: 'Tandai sumber air dan tempat berkemah.',
    columnId: 'done',
    priority: 'medium',
    tags: ['jalur'],
    for: 'lintang',
    due: null,
  },
  {
    title: 'Kotak P3K',
    description: 'Isinya sudah diberi label.',
    columnId: 'done',
    priority: 'high',
    tags: ['kesehatan'],
    for: 'mega',
    due: null,
  },
]
