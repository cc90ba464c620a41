/*
 * Loads, marks, creates and deletes notifications at the service, and keeps no list of its own. A
 * new one takes another way than the rest: it goes through the outbox as a mention, tied to its
 * message.
 */
import { apiPath } from '../http'
import { sendChange } from '../outbox/messageChangeShelf'
import type { Notification } from '../records'
import { ask, loadList } from './answers'

/**
 * `messageId` is required because the change on the shelf is filed under it. The caller can't set
 * `id`, `isRead` or `createdAt`.
 */
type NewNotification = Partial<Omit<Notification, 'id' | 'isRead' | 'createdAt'>> & { messageId: string }

const notificationsPath = '/v1/community/notifications'

export const notificationsApi = {
  /** Null when no list came: the notifications on screen stay. */
  loadNotifications: (userId?: string) => loadList<Notification>(notificationsPath, { userId }, ['title', 'summary', 'createdAt']),

  markAsRead: (id: string) => ask('PUT', apiPath`/v1/community/notifications/${id}/read`, {}),
  markAllAsRead: () => ask('PUT', `${notificationsPath}/read-all`, {}),
  /** Without an answer it goes out later. */
  createNotification: (notice: NewNotification) => sendChange({ action: 'mention', messageId: notice.messageId, notice }),
  deleteNotification: (id: string) => ask('DELETE', apiPath`/v1/community/notifications/${id}`),
  clearAllNotifications: () => ask('DELETE', notificationsPath),
}
