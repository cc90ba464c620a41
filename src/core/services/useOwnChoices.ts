import { useSocket } from '../socket/SocketProvider'
import { useSocketEvent } from '../socket/useSocketEvent'
import { noteNotification } from './channelsApi'
import { takePresence } from './ownProfile'
import { settleSettings } from './userSettings'

/** What somebody chooses holds at once on all of their devices, also on those that nobody looks at. */
export function useOwnChoices(): void {
  const socket = useSocket()
  useSocketEvent(socket, 'COMMUNITY_CHANNEL_NOTIFICATION', noteNotification)
  useSocketEvent(socket, 'COMMUNITY_OWN_CHOICE', ({ settings, customStatus }) => {
    if (settings) settleSettings(settings)
    if (customStatus) takePresence(customStatus)
  })
}
