/*
 * Makes one message of a test conversation from nothing but its place in the channel, so any place
 * can be computed without the ones before it. Texts, people, pictures, reactions and answers
 * follow from remainders of the place; only the times depend on when it runs.
 */
import type { StoredMessage } from '../server/store/rows'

const texts = [
  'Izin lewat Selo keluar untuk **14 orang**. Daftar alatnya ada di `logistik.md`.',
  'Tenda dan kompor aman. @bagas.w jadi bawa kamera?',
  'Jadi, dong. Kemarin sekalian survei ke Sabana 2.',
  'Oke.',
  'Kalau hujan di Sabana 1, dirikan tenda di sisi timur. Sisi barat jadi sungai kecil, dan angin malam datang dari lembah. Bawa juga tali cadangan dan pasak yang panjang, tanahnya gembur.',
  'Peta: https://contoh.id/jalur\nBaris kedua\nBaris ketiga',
]
const minute = 60_000

/**
 * Steps of 5 through 6 texts visit each before one repeats: places 0, 1, 2 give texts 0, 5, 4.
 */
export const textAt = (place: number): string => texts[(place * 5) % texts.length] ?? ''

/** The same conversation at every run: texts of all lengths, answers, reactions and now and then a picture. */
export function makeMessage(channelId: string, people: string[], place: number, count: number): StoredMessage {
  // With 200 people, place 30 gives person 210 % 200 = 10. An empty list of people gives an empty
  // id.
  const personAt = (place: number) => people[(place * 7) % people.length] ?? ''
  const idAt = (place: number) => `${channelId}_${place}`
  return {
    id: idAt(place),
    channelId,
    senderId: personAt(place),
    postedBy: personAt(place),
    content: place === count - 1 ? `Akhir ${channelId}` : textAt(place),
    createdAt: new Date(Date.now() - (count - place) * 7 * minute).toISOString(),
    attachments: place % 23 === 0 ? [{ type: 'image', url: '/art/fajar.svg', name: 'fajar.svg' }] : [],
    reactions: place % 5 === 0 ? { '❤️': people.slice(0, 2), '🔥': people.slice(2, 3) } : {},
    replyTo: place % 9 === 0 && place > 0 ? { id: idAt(place - 1), senderId: personAt(place - 1), content: 'Oke.' } : null,
    poll: null,
    isPinned: false,
    pinnedAt: null,
    pinnedBy: null,
  }
}
