import { apiPath } from '../http'
import type { Notification } from '../records'
import { loadList, send } from './answers'

type NewNotification = Partial<Omit<Notification, 'id' | 'isRead' | 'createdAt'>>

const notificationsPath = '/v1/community/notifications'

export const notificationsApi = {
  /** Null when no list came: the notifications on screen stay. */
  loadNotifications: (userId?: string) => loadList<Notification>(notificationsPath, { userId }, ['title', 'summary', 'createdAt']),

  markAsRead: (id: string) => send('PUT', apiPath`/v1/community/notifications/${id}/read`, {}),
  markAllAsRead: () => send('PUT', `${notificationsPath}/read-all`, {}),
  createNotification: (notification: NewNotification) => send<Notification>('POST', notificationsPath, notification),
  deleteNotification: (id: string) => send('DELETE', apiPath`/v1/community/notifications/${id}`),
  clearAllNotifications: () => send('DELETE', notificationsPath),
}
