import { changeMessages, messagesOf } from '../messageCache'
import type { Unsent } from '../records'
import { removeItem } from '../storage'
import { tellOtherTabs } from './otherTabs'
import { withoutForeign } from './outbox'
import { threadMessageShelf, threadShelf } from './threadShelves'
import { dropFiles } from './unsentFiles'

/** The unsent words of whoever used this browser before: one who leaves a colony takes only their own along. */
function onlyForeign<T extends Unsent>(list: T[]): T[] {
  const own = new Set(withoutForeign(list))
  return list.filter((record) => !own.has(record))
}

/** What was written in a place goes with it, its threads too. */
export function dropWords(channelId: string): void {
  for (const { id, attachments } of withoutForeign(messagesOf(channelId))) {
    dropFiles(attachments)
    tellOtherTabs({ channelId, id })
  }
  changeMessages(channelId, onlyForeign)
  const threads = threadShelf(channelId)
  for (const { id } of threads.read()) {
    const messages = threadMessageShelf(id)
    for (const { attachments } of withoutForeign(messages.read())) dropFiles(attachments)
    messages.write(onlyForeign)
  }
  threads.write(onlyForeign)
  removeItem('quorvane_threads', channelId)
}
