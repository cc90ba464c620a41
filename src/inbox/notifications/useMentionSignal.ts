import { useRef } from 'react'
import { decryptMessageText } from '@/core/encryption'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { announce } from '@/core/windowEvents'

/** The writer's page posts the notification after the message: mostly within the first pause, on a slow line later. */
const pause = 1000
const longPause = 5000

const look = () => announce('quorvane_notification_updated')

/** The service tells nobody of a new notification, but everybody of a message: one that calls somebody may have made one. */
export function useMentionSignal(socket: AppSocket, ownId: string | undefined): void {
  const next = useRef<ReturnType<typeof setTimeout>>(undefined)
  const last = useRef<ReturnType<typeof setTimeout>>(undefined)
  useSocketEvent(socket, 'COMMUNITY_CHAT_MESSAGE', async ({ senderId, content = '', channelId = '' }) => {
    if (senderId === ownId) return
    const { text } = await decryptMessageText(content, channelId)
    if (!text.includes('@')) return
    // In a busy channel one look serves many.
    next.current ??= setTimeout(() => {
      next.current = undefined
      look()
    }, pause)
    clearTimeout(last.current)
    last.current = setTimeout(look, longPause)
  })
}
