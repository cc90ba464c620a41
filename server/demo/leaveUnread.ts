import type { Store } from '../store/Store'

/** Marks a channel as read but for its last messages, so that there is something to find. */
export function leaveUnread(store: Store, channelId: string, userId: string, unread = 0): void {
  const lastRead = store.messages.latest({ channelId }, unread + 1)[unread]
  if (lastRead) store.readMarks.put({ id: `${channelId}:${userId}`, channelId, userId, readAt: lastRead.createdAt })
}
