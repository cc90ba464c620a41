import { messagesOf, setMessages } from '../messageCache'
import { readItem, removeItem } from '../storage'
import { tellOtherTabs } from './otherTabs'
import { dropFiles } from './unsentFiles'

/** What was written in a place goes with it, its threads too. */
export function dropWords(channelId: string): void {
  for (const { id, attachments } of messagesOf(channelId)) {
    dropFiles(attachments)
    tellOtherTabs({ channelId, id })
  }
  setMessages(channelId, [])
  for (const { id } of readItem('quorvane_threads', channelId)) {
    for (const { attachments } of readItem('quorvane_thread_msgs', id)) dropFiles(attachments)
    removeItem('quorvane_thread_msgs', id)
  }
  removeItem('quorvane_threads', channelId)
}
