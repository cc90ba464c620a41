import { createLiveValue, useLiveValue } from '../liveValue'
import { messagesOf } from '../messageCache'
import { getSocket } from '../socket/socket'
import { readItem, writeItem } from '../storage'

/** Whether this device holds a channel's history back to its first message, or only its last part. */
export type Reach = 'whole' | 'part'

const reaches = createLiveValue<Record<string, Reach>>({})

/** Nothing before the service has answered. */
export const reachOf = (channelId: string): Reach | undefined => reaches.read()[channelId]

export const useReachOf = (channelId: string): Reach | undefined => useLiveValue(reaches)[channelId]

export function setReach(channelId: string, reach: Reach): void {
  if (reachOf(channelId) !== reach) reaches.write((latest) => ({ ...latest, [channelId]: reach }))
}

/** Channels whose newest messages could not be loaded the last time. */
const failures = createLiveValue<Record<string, boolean>>({})

export const useHasFailed = (channelId: string): boolean => useLiveValue(failures)[channelId] ?? false

export function noteArrival(channelId: string, hasFailed: boolean): void {
  if ((failures.read()[channelId] ?? false) !== hasFailed) failures.write((latest) => ({ ...latest, [channelId]: hasFailed }))
}

// ---------- Up to when nothing is missing ----------

/** Channels whose every new message has been heard since their list came. */
const followed = createLiveValue<string[]>([])
let losses = 0

function noteMarks(channelIds = followed.read()): void {
  const marks = [...channelIds].map((id) => [id, messagesOf(id).findLast(({ delivery }) => !delivery)?.createdAt ?? ''])
  if (marks.length > 0) writeItem('quorvane_unbroken_until', { ...readItem('quorvane_unbroken_until'), ...Object.fromEntries(marks) })
}

function onLoss(): void {
  losses += 1
  noteMarks()
  followed.write([])
}

if (typeof window !== 'undefined') {
  const socket = getSocket()
  socket.on('disconnect', onLoss)
  socket.on('connect_error', onLoss)
  window.addEventListener('pagehide', () => noteMarks())
}

/** Call this before asking for the newest messages, and the function that it answers once they stand in the list. */
export function beginFollowing(channelId: string): () => void {
  const before = losses
  return () => {
    if (losses !== before) noteMarks([channelId])
    else if (!isFollowed(channelId)) followed.write((latest) => [...latest, channelId])
  }
}

/** Whoever has lost sight of a channel hears nothing of it, until it is open to them again. */
export function stopFollowing(channelId: string): void {
  if (!isFollowed(channelId)) return
  followed.write((latest) => latest.filter((id) => id !== channelId))
  noteMarks([channelId])
}

/** Whether this device has heard of every deletion since the list came. */
export const isFollowed = (channelId: string): boolean => followed.read().includes(channelId)

export const watchFollowed = followed.watch

/** Whether the messages held lack none up to this moment; later ones may have gaps between them. */
export const isUnbrokenUntil = (channelId: string, moment: string): boolean =>
  isFollowed(channelId) || moment <= (readItem('quorvane_unbroken_until')?.[channelId] ?? '')
