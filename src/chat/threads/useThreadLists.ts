import { useEffect, useState } from 'react'
import { applyDelivery, isSameRecord } from '@/core/outbox/putRecord'
import type { Thread } from '@/core/records'
import { threadsApi } from '@/core/services/threadsApi'
import { occasionOf, useLoad } from '@/core/useLoad'
import { listen } from '@/core/windowEvents'

/** Channel id -> its threads, newest first. */
type ThreadsMap = Record<string, Thread[]>

const changeList =
  (channelId: string, change: (threads: Thread[]) => Thread[]) =>
  (lists: ThreadsMap): ThreadsMap => ({ ...lists, [channelId]: change(lists[channelId] ?? []) })

const withReply = (thread: Thread): Thread => ({
  ...thread,
  messageCount: (thread.messageCount ?? 0) + 1,
  lastMessageAt: new Date().toISOString(),
})

/** The threads of the open channel and of the colony's forums. `looks` counts up when it is time to load them anew, `openings`
 * with each look at the channel's own. */
export function useThreadLists(channelId: string, forumIds: string[], looks: number, openings = 0) {
  const [threadsMap, setThreadsMap] = useState<ThreadsMap>({})

  // Every answer has a place of its own: a late one changes nothing elsewhere.
  const load = async (id: string) => {
    const threads = await threadsApi.getThreads(id)
    setThreadsMap(changeList(id, () => threads))
  }

  useLoad(occasionOf(channelId, looks, openings), () => load(channelId))
  useLoad(occasionOf(forumIds.join(), looks), async () => {
    for (const id of forumIds) if (id !== channelId) void load(id)
  })

  useEffect(
    () =>
      listen('quorvane_thread_delivery', (delivered) => {
        const id = (delivered.now ?? delivered.was)?.channelId
        if (id) setThreadsMap(changeList(id, (threads) => applyDelivery(threads, delivered, true)))
      }),
    [],
  )

  const countReply = (thread: Thread) =>
    setThreadsMap(changeList(thread.channelId, (threads) => threads.map((one) => (isSameRecord(one, thread) ? withReply(one) : one))))

  return { threadsMap, countReply }
}
