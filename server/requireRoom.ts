import { homeColony } from './channelRecord'
import { Refusal } from './refusal'
import type { Store } from './store/Store'

type Size = { count: number; octets: number }
/** One person's part of a list that others read. */
const most: Size = { count: 5000, octets: 4_000_000 }

/**
 * Comes after the change, which its refusal takes back. A list ends long before it would be too long to be read; nobody gets
 * near who adds by hand.
 */
export function requireRoom(...parts: Size[]): void {
  const isOver = (key: keyof Size) => parts.reduce((sum, part) => sum + part[key], 0) > most[key]
  if (isOver('count') || isOver('octets')) throw new Refusal(422, 'Tempat di sini sudah penuh. Hapus dulu yang tidak dipakai lagi.')
}

/** Whether a change makes it longer: what is too full already can still be made smaller. */
export const grows = (before: object, after: object): boolean => JSON.stringify(after).length > JSON.stringify(before).length

/** For the events and cards of this person in a colony. What is private is read by nobody else. */
export function requireRoomForPlans(store: Store, colonyId: string, userId: string): void {
  if (colonyId === homeColony) return
  requireRoom(store.events.size({ colonyId, creatorId: userId }), store.assignments.size({ colonyId, givenBy: userId }))
}
