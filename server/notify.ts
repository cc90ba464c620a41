/*
 * Stores an unread notification for one person and then signals it to them.
 */
import { newId } from './ids'
import type { Live } from './live'
import type { StoredNotification } from './store/rows'
import type { Store } from './store/Store'

type News = Pick<StoredNotification, 'actorId' | 'colonyId' | 'title' | 'summary'>

/** Tells somebody of what no message says. */
export function notify(store: Store, live: Live, userId: string, news: News): void {
  store.notifications.add({
    id: newId('ntf'),
    type: 'other',
    ...news,
    messageId: null,
    channelId: null,
    channelName: null,
    hubName: null,
    userId,
    isRead: false,
    createdAt: new Date().toISOString(),
  })
  // The event carries no content, so the row is stored first, ready for whoever looks after the
  // signal.
  live.send([userId], 'COMMUNITY_NOTIFICATION', {})
}
