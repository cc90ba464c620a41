import { messagesOf, setMessages } from '../messageCache'
import { removeItem } from '../storage'
import { tellOtherTabs } from './otherTabs'
import { threadMessageShelf, threadShelf } from './threadShelves'
import { dropFiles } from './unsentFiles'

/** What was written in a place goes with it, its threads too. */
export function dropWords(channelId: string): void {
  for (const { id, attachments } of messagesOf(channelId)) {
    dropFiles(attachments)
    tellOtherTabs({ channelId, id })
  }
  setMessages(channelId, [])
  const threads = threadShelf(channelId)
  for (const { id } of threads.read()) {
    const messages = threadMessageShelf(id)
    for (const { attachments } of messages.read()) dropFiles(attachments)
    messages.write(() => [])
  }
  threads.write(() => [])
  removeItem('quorvane_threads', channelId)
}
