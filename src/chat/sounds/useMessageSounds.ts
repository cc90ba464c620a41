import { useRef } from 'react'
import { playNotificationSound } from '@/core/playNotificationSound'
import { readSettings } from '@/core/services/userSettings'
import { useSocket } from '@/core/socket/SocketProvider'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { readItem } from '@/core/storage'
import { useWhereabouts } from '@/core/whereabouts'
import { isMessageHeard } from './isMessageHeard'

/** However many messages arrive at once, they are one sound. */
const pause = 1500

const quietLevels: unknown[] = ['mentions', 'nothing']

function isQuiet(channelId: string): boolean {
  const chosen = readItem('quorvane_notif', channelId)
  return chosen?.isMuted === true || quietLevels.includes(chosen?.level) || readItem('quorvane_user_profile')?.customStatus === 'dnd'
}

/** Messages of others are heard as the person has chosen. */
export function useMessageSounds(): void {
  const { currentUser, activeChannelId, channels } = useWhereabouts()
  const lastSound = useRef(0)
  useSocketEvent(useSocket(), 'COMMUNITY_CHAT_MESSAGE', ({ channelId, senderId }) => {
    const arrival = {
      isOwn: senderId === currentUser?.id,
      isRead: channelId === activeChannelId && document.hasFocus(),
      isMuted: isQuiet(channelId) || channels.some(({ id, isMuted }) => id === channelId && isMuted === true),
    }
    // Before anybody has touched the page, browsers let nothing be heard.
    const mayPlay = navigator.userActivation?.hasBeenActive !== false && Date.now() - lastSound.current > pause
    if (!mayPlay || !isMessageHeard(arrival, readSettings().notifications)) return
    lastSound.current = Date.now()
    playNotificationSound('message')
  })
}
