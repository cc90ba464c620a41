import { useRef } from 'react'
import { decryptMessageText } from '@/core/encryption'
import type { Identity } from '@/core/people'
import { playNotificationSound } from '@/core/playNotificationSound'
import { noteNotification, wishFor } from '@/core/services/channelsApi'
import { readPresence, takePresence } from '@/core/services/ownProfile'
import { readSettings, settleSettings } from '@/core/services/userSettings'
import { useSocket } from '@/core/socket/SocketProvider'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { readItem } from '@/core/storage'
import { useWhereabouts } from '@/core/whereabouts'
import { isReading } from '../messages/isReading'
import { mentionNames, mentions } from '../sending/mentionNames'
import { isMessageHeard } from './isMessageHeard'
import { isLastUsedTab, useLastUsedTab } from './useLastUsedTab'

/** However many messages arrive at once, they are one sound. */
const pause = 1500

const isCalled = (person: Identity, text: string): boolean =>
  [...mentionNames(person), 'everyone', 'here'].some((name) => mentions(text, name))

/** Messages of others are heard as the person has chosen. */
export function useMessageSounds(): void {
  const { currentUser, activeChannelId } = useWhereabouts()
  const socket = useSocket()
  const lastSound = useRef(0)
  useLastUsedTab()

  // What the person has chosen holds on all of their devices, also on those that nobody looks at.
  useSocketEvent(socket, 'COMMUNITY_CHANNEL_NOTIFICATION', noteNotification)
  useSocketEvent(socket, 'COMMUNITY_OWN_CHOICE', ({ settings, customStatus }) => {
    if (settings) settleSettings(settings)
    if (customStatus) takePresence(customStatus)
  })

  useSocketEvent(socket, 'COMMUNITY_CHAT_MESSAGE', async ({ channelId = '', senderId, content = '' }) => {
    // Before anybody has touched the page, browsers let nothing be heard.
    if (!currentUser || !isLastUsedTab() || navigator.userActivation?.hasBeenActive === false) return
    const { isMuted, notificationLevel: level } = wishFor(channelId)
    const arrival = {
      isOwn: senderId === currentUser.id,
      isRead: channelId === activeChannelId && isReading() && document.hasFocus(),
      isCall:
        level === 'mentions' &&
        !readItem('quorvane_blocked_users').includes(senderId) &&
        isCalled(currentUser, (await decryptMessageText(content, channelId)).text),
      isMuted: isMuted === true || readPresence() === 'dnd',
      level,
    }
    if (!isMessageHeard(arrival, readSettings().notifications) || Date.now() - lastSound.current < pause) return
    lastSound.current = Date.now()
    playNotificationSound('message')
  })
}
