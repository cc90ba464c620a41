import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { applyDelivery, isSameRecord } from '@/core/outbox/putRecord'
import { threadShelf } from '@/core/outbox/threadShelves'
import type { Thread, ThreadMessage } from '@/core/records'
import { threadsApi } from '@/core/services/threadsApi'
import { occasionOf, useLoad } from '@/core/useLoad'
import { type Delivered, listen } from '@/core/windowEvents'
import { loadGoneThreads } from './loadGoneThreads'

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
  const load = async (id: string, isCurrent = () => true) => {
    const before = threadShelf(id).read()
    const threads = await threadsApi.getThreads(id)
    if (!threads) return
    const ids = new Set(threads.map((thread) => thread.id))
    const gone = before.filter((thread) => !thread.delivery && !ids.has(thread.id))
    if (gone.length > 0) void loadGoneThreads().then(({ loseThread }) => gone.forEach(loseThread))
    if (isCurrent()) setThreadsMap(changeList(id, () => threads))
  }

  const onReply = useLoad(occasionOf(channelId, looks, openings), (isCurrent) => load(channelId, isCurrent))
  useLoad(occasionOf(forumIds.join(), looks), async (isCurrent) => {
    for (const id of forumIds) if (id !== channelId) void load(id, isCurrent)
  })

  useEffect(
    () =>
      listen('quorvane_thread_delivery', (delivered) => {
        const id = (delivered.now ?? delivered.was)?.channelId
        if (!id) return
        const change = changeList(id, (threads) => applyDelivery(threads, delivered, true))
        setThreadsMap((lists) => (delivered.was && !lists[id] ? lists : change(lists))) // a list that is yet to come knows it
      }),
    [],
  )

  // A list that came while replies still waited doesn't count them: it is asked for anew when they have gone out, or were taken back.
  const waiting = useRef(new Set<string>())
  const countSent = useEffectEvent(({ was, now }: Delivered<ThreadMessage>) => {
    if (was?.channelId && !now?.delivery && waiting.current.delete(was.id)) void load(was.channelId)
  })
  useEffect(() => listen('quorvane_thread_message_delivery', countSent), [])

  const countReply = (thread: Thread, { id, delivery }: ThreadMessage) => {
    if (delivery) waiting.current.add(id)
    onReply()
    const count = changeList(thread.channelId, (threads) => threads.map((one) => (isSameRecord(one, thread) ? withReply(one) : one)))
    setThreadsMap((lists) => (lists[thread.channelId] ? count(lists) : lists)) // one that is yet to come counts it itself
  }

  return { threadsMap, countReply }
}
