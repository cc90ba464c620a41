import { useRef } from 'react'
import { decryptMessageText } from '@/core/encryption'
import type { Identity } from '@/core/people'
import { playNotificationSound } from '@/core/playNotificationSound'
import { readSettings } from '@/core/services/userSettings'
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
  const { currentUser, activeChannelId, channels } = useWhereabouts()
  const lastSound = useRef(0)
  useLastUsedTab()
  useSocketEvent(useSocket(), 'COMMUNITY_CHAT_MESSAGE', async ({ channelId = '', senderId, content = '' }) => {
    // Before anybody has touched the page, browsers let nothing be heard.
    if (!currentUser || !isLastUsedTab() || navigator.userActivation?.hasBeenActive === false) return
    const chosen = readItem('quorvane_notif', channelId)
    const isBusy = readItem('quorvane_user_profile')?.customStatus === 'dnd'
    const arrival = {
      isOwn: senderId === currentUser.id,
      isRead: channelId === activeChannelId && isReading() && document.hasFocus(),
      isCall:
        chosen?.level === 'mentions' &&
        !readItem('quorvane_blocked_users').includes(senderId) &&
        isCalled(currentUser, (await decryptMessageText(content, channelId)).text),
      isMuted: isBusy || chosen?.isMuted === true || channels.some(({ id, isMuted }) => id === channelId && isMuted === true),
      level: chosen?.level,
    }
    if (!isMessageHeard(arrival, readSettings().notifications) || Date.now() - lastSound.current < pause) return
    lastSound.current = Date.now()
    playNotificationSound('message')
  })
}
