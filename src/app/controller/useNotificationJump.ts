import { useEffect, useEffectEvent } from 'react'
import { navigate } from 'wouter/use-browser-location'
import { passEnd } from '@/chat/messages/endInSight'
import { findMessageRow } from '@/chat/messages/findMessageRow'
import { holds } from '@/core/history/loadHistory'
import { homeColonyId } from '@/core/localCache'
import type { Notification } from '@/core/records'
import { messagesApi } from '@/core/services/messagesApi'
import { listen } from '@/core/windowEvents'
import type { HomeView } from '../homeViews'

type Input = {
  setActiveColonyId(id: string): void
  showChannel(id: string): void
  setHomeView(view: HomeView | null): void
  handleMarkNotificationRead(id: string): void
  handleJumpToMessage(messageId: string): void
  endSearch(): void
  openThread(channelId: string, threadId: string): void
}

type Spot = Pick<Notification, 'colonyId' | 'channelId' | 'messageId' | 'threadId'>

const pause = 150
const mostTries = 21

/** The message stands there only once its channel has been loaded; one that never comes is not waited for any longer. */
function whenShown(messageId: string, jump: (messageId: string) => void, tries = mostTries): void {
  if (tries === 0) return
  passEnd()
  setTimeout(() => (findMessageRow(messageId) ? jump(messageId) : whenShown(messageId, jump, tries - 1)), pause)
}

/** Takes people to what a notification tells of, also when the inbox asks for it. */
export function useNotificationJump(input: Input): (notification: Notification) => void {
  const jumpTo = ({ colonyId, channelId, messageId, threadId }: Spot) => {
    if (!colonyId && !channelId) return // it tells of no place
    input.setActiveColonyId(colonyId ?? homeColonyId)
    input.showChannel(channelId ?? '')
    input.setHomeView(null)
    navigate(window.location.pathname) // an entry of its own in the history: the address follows what is shown
    if (!messageId) return
    input.endSearch() // it may hide the message
    if (threadId) input.openThread(channelId ?? '', threadId)
    else void messagesApi.loadBack(channelId ?? '', holds(messageId))
    whenShown(messageId, input.handleJumpToMessage)
  }

  const onAsked = useEffectEvent(jumpTo)
  useEffect(() => listen('quorvane_jump_to_channel', (spot) => onAsked(spot)), [])

  return (notification) => {
    input.handleMarkNotificationRead(notification.id)
    jumpTo(notification)
  }
}
