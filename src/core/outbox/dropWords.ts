import { messagesOf, setMessages } from '../messageCache'
import { readItem, removeItem } from '../storage'
import { tellOtherTabs } from './otherTabs'
import { threadMessageShelf } from './threadShelves'
import { dropFiles } from './unsentFiles'

/** What was written in a place goes with it, its threads too. */
export function dropWords(channelId: string): void {
  for (const { id, attachments } of messagesOf(channelId)) {
    dropFiles(attachments)
    tellOtherTabs({ channelId, id })
  }
  setMessages(channelId, [])
  for (const { id } of readItem('quorvane_threads', channelId)) {
    const messages = threadMessageShelf(id)
    for (const { attachments } of messages.read()) dropFiles(attachments)
    messages.write(() => [])
  }
  removeItem('quorvane_threads', channelId)
}
