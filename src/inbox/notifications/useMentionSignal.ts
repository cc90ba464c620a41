import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { announce } from '@/core/windowEvents'

/** The service tells whom it has something new for. */
export function useMentionSignal(socket: AppSocket): void {
  useSocketEvent(socket, 'COMMUNITY_NOTIFICATION', () => announce('quorvane_notification_updated'))
}
