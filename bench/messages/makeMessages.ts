/*
 * Makes each message from its place by remainders, without chance, so that runs and pages compare
 * the same rows. Only the creation time follows the clock.
 */
import type { Message } from '@/core/records'

const people = ['Reza Maulana', 'Ayu Lestari', 'Bagas Wicaksono', 'Sari Anindya', 'Dimas Pratama', 'Nadia Prameswari']
const faces = ['reza', 'ayu', 'bagas', 'sari', 'dimas', 'nadia']
const texts = [
  'Izin lewat Selo keluar untuk **14 orang**. Daftar alatnya ada di `logistik.md`.',
  'Tenda dan kompor aman. @bagas.w jadi bawa kamera?',
  'Jadi, dong. Kemarin sekalian survei ke Sabana 2.',
  'Oke.',
  'Kalau hujan di Sabana 1, dirikan tenda di sisi timur. Sisi barat jadi sungai kecil, dan angin malam datang dari lembah. Bawa juga tali cadangan dan pasak yang panjang, tanahnya gembur.',
  'Peta: https://contoh.id/jalur\nBaris kedua\nBaris ketiga',
]
const minute = 60_000

/** The same conversation at every run: texts of all lengths, answers, reactions and now and then a picture. */
export function makeMessage(place: number, count: number): Message {
  // Since 7 % 6 is 1, neighbours have different senders, and all six take turns.
  const person = (place * 7) % people.length
  // Place 45 of 100 comes from person 3 with text 3, has reactions (45 % 5 is 0), answers m44 (45
  // % 9 is 0), has no picture (45 % 23 is 22) and is 55 × 7 = 385 minutes old.
  return {
    id: `m${place}`,
    channelId: 'bench',
    senderId: `u${person}`,
    senderName: people[person] ?? '',
    senderUsername: faces[person],
    senderAvatar: `/art/${faces[person]}.svg`,
    senderRole: person === 0 ? 'owner' : 'member',
    content: texts[(place * 5) % texts.length] ?? '',
    createdAt: new Date(Date.now() - (count - place) * 7 * minute).toISOString(),
    attachments: place % 23 === 0 ? [{ type: 'image', url: '/art/fajar.svg', name: 'fajar.svg' }] : [],
    reactions: place % 5 === 0 ? { '❤️': ['u1', 'u2'], '🔥': ['u3'] } : {},
    replyTo:
      place % 9 === 0 && place > 0
        ? { id: `m${place - 1}`, senderId: 'u2', senderName: 'Bagas', senderUsername: 'bagas', senderAvatar: null, content: 'Oke.' }
        : null,
  }
}

/**
 * The last message has place count - 1 and is seven minutes old. One added later with place equal
 * to count is dated now.
 */
export const makeMessages = (count: number): Message[] => Array.from({ length: count }, (_, place) => makeMessage(place, count))
