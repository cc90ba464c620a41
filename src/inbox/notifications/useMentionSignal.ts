import { useRef } from 'react'
import { decryptMessageText } from '@/core/encryption'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { announce } from '@/core/windowEvents'

/** The writer's page posts the notification after the message. In a busy channel one look serves many. */
const pause = 1000

/** The service tells nobody of a new notification, but everybody of a message: one that calls somebody may have made one. */
export function useMentionSignal(socket: AppSocket, ownId: string | undefined): void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const look = () => {
    timer.current = undefined
    announce('quorvane_notification_updated')
  }
  useSocketEvent(socket, 'COMMUNITY_CHAT_MESSAGE', async ({ senderId, content = '', channelId = '' }) => {
    if (senderId === ownId) return
    const { text } = await decryptMessageText(content, channelId)
    if (text.includes('@')) timer.current ??= setTimeout(look, pause)
  })
}
