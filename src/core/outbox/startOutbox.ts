import { storedToken } from '../http'
import { changeMessages } from '../messageCache'
import { getSocket } from '../socket/socket'
import { announce } from '../windowEvents'
import { channelShelf } from './channelShelf'
import { colonyShelf } from './colonyShelf'
import { groupShelf, sendGroupMembers } from './groupShelf'
import { sendListChanges } from './listChangeShelf'
import { sendWaitingChanges } from './messageChangeShelf'
import { waitingMessageShelves } from './messageShelf'
import { hearOtherTabs } from './otherTabs'
import { sendWaiting } from './outbox'
import { putRecord } from './putRecord'
import { settingsShelf } from './settingsShelf'
import { waitingThreadMessageShelves, waitingThreadShelves } from './threadShelves'

/** Everything that waits, each list in its own order. */
export function sendAllWaiting(): void {
  if (!storedToken()) return
  void sendWaiting(settingsShelf)
  sendListChanges()
  void sendWaiting(groupShelf)
  void sendGroupMembers()
  void sendWaiting(colonyShelf)
  void sendWaiting(channelShelf)
  waitingMessageShelves().forEach(sendWaiting)
  waitingThreadShelves().forEach(sendWaiting)
  void sendWaitingChanges()
  waitingThreadMessageShelves().forEach(sendWaiting)
  announce('quorvane_outbox_sends')
}

function onVisibilityChange(): void {
  if (document.visibilityState === 'visible') sendAllWaiting()
}

/**
 * Sends what an earlier page left waiting, and tries again whenever the service may be back. Runs until the answered
 * function is called. Between these moments each list tries by itself, ever more seldom.
 */
export function startOutbox(): () => void {
  const socket = getSocket()
  socket.on('connect', sendAllWaiting)
  window.addEventListener('online', sendAllWaiting)
  document.addEventListener('visibilitychange', onVisibilityChange)
  const stopHearing = hearOtherTabs(({ channelId, id, now }) =>
    changeMessages(channelId, (messages) => (now ? putRecord(messages, now) : messages.filter((one) => one.id !== id))),
  )
  sendAllWaiting()
  return () => {
    stopHearing()
    socket.off('connect', sendAllWaiting)
    window.removeEventListener('online', sendAllWaiting)
    document.removeEventListener('visibilitychange', onVisibilityChange)
  }
}
