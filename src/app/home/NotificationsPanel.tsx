/*
 * Hands the notifications of the home state to their view, along with the marking handlers and the
 * jump to a message.
 */
import { NotificationsView } from '@/inbox/notifications/NotificationsView'
import type { MainContentProps } from '../layout/regions/MainContentProps'

/**
 * Without a signed-in user `currentUserId` is undefined, so the view has to cope with that.
 */
export default function NotificationsPanel({ home, currentUser, onJumpToNotification, onOpenSidebar }: MainContentProps) {
  const { notifications, arrival, refetch, handleMarkAsRead, handleMarkAllAsRead } = home.notifications
  return (
    <NotificationsView
      notifications={notifications}
      arrival={arrival}
      onMarkAsRead={handleMarkAsRead}
      onMarkAllAsRead={handleMarkAllAsRead}
      onJumpToMessage={onJumpToNotification}
      onLook={refetch}
      onOpenSidebar={onOpenSidebar}
      currentUserId={currentUser?.id}
    />
  )
}
