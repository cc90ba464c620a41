import { apiPath } from '../http'
import { sendChange } from '../outbox/messageChangeShelf'
import type { Notification } from '../records'
import { loadList, send } from './answers'

type NewNotification = Partial<Omit<Notification, 'id' | 'isRead' | 'createdAt'>> & { messageId: string }

const notificationsPath = '/v1/community/notifications'

export const notificationsApi = {
  /** Null when no list came: the notifications on screen stay. */
  loadNotifications: (userId?: string) => loadList<Notification>(notificationsPath, { userId }, ['title', 'summary', 'createdAt']),

  markAsRead: (id: string) => send('PUT', apiPath`/v1/community/notifications/${id}/read`, {}),
  markAllAsRead: () => send('PUT', `${notificationsPath}/read-all`, {}),
  /** Without an answer it goes out later. */
  createNotification: (notice: NewNotification) => sendChange({ action: 'mention', messageId: notice.messageId, notice }),
  deleteNotification: (id: string) => send('DELETE', apiPath`/v1/community/notifications/${id}`),
  clearAllNotifications: () => send('DELETE', notificationsPath),
}
