import { useRef } from 'react'
import { playNotificationSound } from '@/core/playNotificationSound'
import { wishFor } from '@/core/services/channelsApi'
import { readPresence } from '@/core/services/ownProfile'
import { readSettings } from '@/core/services/userSettings'
import { useSocket } from '@/core/socket/SocketProvider'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { useWhereabouts } from '@/core/whereabouts'
import { isReading } from '../messages/isReading'
import { isMessageHeard } from './isMessageHeard'
import { isLastUsedTab, useLastUsedTab } from './useLastUsedTab'

/** However many messages arrive at once, they are one sound. */
const pause = 1500

/** Messages of others are heard as the person has chosen. */
export function useMessageSounds(): void {
  const { currentUser, activeChannelId } = useWhereabouts()
  const socket = useSocket()
  const lastSound = useRef(0)
  useLastUsedTab()

  const arrive = (channelId: string, { isOwn = false, isCall = false }) => {
    // Before anybody has touched the page, browsers let nothing be heard.
    if (!currentUser || !isLastUsedTab() || navigator.userActivation?.hasBeenActive === false) return
    const { isMuted = false, notificationLevel: level } = wishFor(channelId)
    const isRead = channelId === activeChannelId && isReading() && document.hasFocus()
    const arrival = { isOwn, isRead, isCall, isMuted: isMuted || readPresence() === 'dnd', level }
    if (!isMessageHeard(arrival, readSettings().notifications) || Date.now() - lastSound.current < pause) return
    lastSound.current = Date.now()
    playNotificationSound('message')
  }
  useSocketEvent(socket, 'COMMUNITY_CHAT_MESSAGE', ({ channelId = '', senderId }) =>
    arrive(channelId, { isOwn: senderId === currentUser?.id }),
  )
  // Whom a message calls, the service says: its own sound has been heard where all messages are wanted.
  useSocketEvent(socket, 'COMMUNITY_NOTIFICATION', ({ channelId = '' }) => {
    if (wishFor(channelId).notificationLevel === 'mentions') arrive(channelId, { isCall: true })
  })
}
