import { useEffect, useState } from 'react'
import { withoutDeleted } from '@/core/mergeAnswer'
import { watchMessages } from '@/core/messageCache'
import { withoutForeign } from '@/core/outbox/outbox'
import { applyDelivery } from '@/core/outbox/putRecord'
import { threadMessageShelf } from '@/core/outbox/threadShelves'
import type { ThreadMessage } from '@/core/records'
import { threadsApi } from '@/core/services/threadsApi'
import { occasionOf, useLoad } from '@/core/useLoad'
import { type Delivered, listen } from '@/core/windowEvents'

type Talk = { threadId: string; messages: ThreadMessage[]; isLoaded: boolean }

const pause = 10_000

/** What this device holds of a thread stands there before the service has answered. */
const storedTalk = (threadId: string): Talk => ({
  threadId,
  messages: threadId ? withoutForeign(threadMessageShelf(threadId).read()) : [],
  isLoaded: false,
})

/** The messages of the open thread, what still waits among them. `looks` counts up when it is time to load them anew. */
export function useThreadTalk(threadId: string, looks: number) {
  const [talk, setTalk] = useState(() => storedTalk(threadId))
  const [replies, setReplies] = useState(0)
  if (talk.threadId !== threadId) setTalk(storedTalk(threadId))

  useLoad(occasionOf(threadId, looks, replies), async () => {
    const messages = await threadsApi.loadThreadMessages(threadId)
    if (messages) setTalk((latest) => (latest.threadId === threadId ? { threadId, messages, isLoaded: true } : latest))
  })

  // While it is open it asks now and then: the service tells nobody of others' replies.
  useEffect(() => {
    if (!threadId) return
    const timer = setInterval(() => document.visibilityState === 'visible' && setReplies((count) => count + 1), pause)
    return () => clearInterval(timer)
  }, [threadId])

  useEffect(() => {
    const take = (delivered: Delivered<ThreadMessage>) => {
      const id = (delivered.now ?? delivered.was)?.threadId
      setTalk((latest) => (latest.threadId === id ? { ...latest, messages: applyDelivery(latest.messages, delivered) } : latest))
      if (delivered.was && delivered.now && !delivered.now.delivery) setReplies((count) => count + 1)
    }
    return listen('quorvane_thread_message_delivery', take)
  }, [])

  useEffect(
    () =>
      watchMessages(() =>
        setTalk((latest) => {
          const messages = withoutDeleted(latest.messages)
          return messages === latest.messages ? latest : { ...latest, messages }
        }),
      ),
    [],
  )

  return talk
}
