import { useEffect, useState } from 'react'
import { lastingId } from '@/core/givenIds'
import { isJustDeleted } from '@/core/mergeAnswer'
import { messagesOf } from '@/core/messageCache'
import { withoutForeign } from '@/core/outbox/outbox'
import { isSameRecord } from '@/core/outbox/putRecord'
import { threadShelf } from '@/core/outbox/threadShelves'
import type { Channel, Colony, CurrentUser, Message, Thread, ThreadMessage } from '@/core/records'
import { isRefused, type Refused, type Reply, refused } from '@/core/services/answers'
import { isLostChannel } from '@/core/services/colony/lostColony'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'
import { threadsApi } from '@/core/services/threadsApi'
import { toast } from '@/core/toast'
import { useReturns } from '@/core/useReturns'
import { listen } from '@/core/windowEvents'
import { useOpening } from '@/ui/forms/useOpening'
import type { Translate } from '@/ui/translation/translate'
import { conversationKind } from '../messages/conversationKind'
import { buildSenderFields } from '../sending/senderFields'
import { createThreadTexts, replyTo } from './threadTexts'
import { useThreadForm } from './useThreadForm'
import { useThreadLists } from './useThreadLists'
import { useThreadTalk } from './useThreadTalk'

type Input = {
  activeChannel: Channel | undefined
  activeColony: Colony | undefined
  /** What people ask in the colony's forums stands in its channel list too. */
  colonyChannels: Channel[]
  currentUser: CurrentUser | null
  /** Counts up when the connection was away. */
  reconnections?: number
  /** In the open channel. */
  mayWrite?: boolean
  mayManageMessages?: boolean
  t: Translate
}

type SenderFields = ReturnType<typeof buildSenderFields>

/** What this device holds of a channel's threads stands there before the service has answered. */
const storedThreads = (channelId: string): Thread[] => withoutForeign(threadShelf(channelId).read())

/** The message on which it was begun stands in the channel, too: there it is at once. A thread that is gone shows what was never sent. */
function shownIn({ channelId, messageId, delivery }: Thread, messages: ThreadMessage[]): (Message | ThreadMessage)[] {
  if (delivery === 'refused') return messages.filter((message) => message.delivery)
  if (!messageId || messages.some(({ id }) => id === messageId)) return messages
  return [...messagesOf(channelId).filter(({ id }) => id === messageId), ...messages]
}

/** Threads belong to the channels of a colony. */
const threadedChannel = (channel?: Channel): string => (channel && conversationKind(channel) === 'colony' ? channel.id : '')

/** The threads of the open channel, and the one that is open: beside the conversation, or as a forum's post. */
export function useThreads({ activeChannel, activeColony, colonyChannels, currentUser, reconnections = 0, ...input }: Input) {
  const { mayWrite = true, mayManageMessages = false, t } = input
  const channelId = threadedChannel(activeChannel)
  const forumIds = colonyChannels.filter((channel) => resolveChannelKind(channel) === 'forum').map(({ id }) => id)
  const looks = useReturns() + reconnections
  const [openings, setOpenings] = useState(0)
  const { threadsMap, countReply } = useThreadLists(channelId, forumIds, looks, openings)
  // What could not be deleted after all is there again.
  useEffect(() => listen('quorvane_message_change_refused', () => setOpenings((count) => count + 1)), [])
  const channelThreads = threadsMap[channelId] ?? storedThreads(channelId)

  const [texts] = useState(createThreadTexts)
  const [isThreadsPopoverOpen, setIsThreadsPopoverOpen] = useState(false)
  const threadForm = useThreadForm(channelId, t)
  const [writtenForum, setWrittenForum] = useState('') // where the form of a post is open, also while one reads elsewhere
  const [opened, setActiveThread] = useState<Thread | null>(null)
  // A channel and its thread may be opened together: only a thread from elsewhere closes.
  if (opened && lastingId(opened.channelId) !== lastingId(channelId)) setActiveThread(null)
  const activeThread = opened && (channelThreads.find((thread) => isSameRecord(thread, opened)) ?? opened)
  const talk = useThreadTalk(activeThread?.id ?? '', looks)
  useEffect(
    () =>
      listen('quorvane_thread_delivery', ({ was, now }) => {
        if (was && !now) setActiveThread((latest) => (latest && isSameRecord(latest, was) ? null : latest))
      }),
    [],
  )

  const sender: Partial<SenderFields> = currentUser ? buildSenderFields(currentUser, [], activeColony) : {}
  const { senderName: creatorName, senderAvatar: creatorAvatar } = sender

  const noteThreadForm = useOpening(threadForm.isOpen)
  const notePostForm = useOpening(writtenForum)

  const createThread = async (
    isStillOpen: () => boolean,
    given: Parameters<typeof threadsApi.createThread>[1],
  ): Promise<Thread | Refused> => {
    if (!channelId) return refused()
    const answer = await threadsApi.createThread(channelId, { ...given, creatorName, creatorAvatar })
    if (!isRefused(answer) && isStillOpen()) {
      setIsThreadsPopoverOpen(false)
      setActiveThread((latest) => (latest === opened ? answer : latest)) // whoever reads another one by now goes on there
    }
    return answer
  }

  const handleCreateThread = async (name: string, initialMessage?: string): Promise<Thread | Refused> => {
    const answer = await createThread(noteThreadForm(), { name, initialMessage, messageId: threadForm.start?.id })
    if (!isRefused(answer)) toast.success(t('Thread #{{name}} berhasil dibuat! 🧵', { name }))
    return answer
  }

  const handleCreateForumPost = async (name: string, initialMessage?: string): Promise<Thread | Refused> => {
    const isStillOpen = notePostForm()
    const answer = await createThread(isStillOpen, { name, initialMessage })
    if (isRefused(answer)) return answer
    if (isStillOpen()) setWrittenForum('')
    toast.success(t('Post "{{name}}" berhasil dibuat! 💬', { name }))
    return answer
  }

  /** What is refused comes back to its author when nothing new has been written; else it stays in the thread, marked. */
  const handleSendThreadMessage = async (thread: Thread, content: string): Promise<Reply> => {
    const reply = replyTo(thread)
    reply.write('')
    const answer = await threadsApi.sendThreadMessage(thread.id, thread.channelId, { ...sender, content })
    if (!isRefused(answer)) countReply(thread, answer)
    else if (answer.refused && !reply.read() && !isLostChannel(thread.channelId) && !isJustDeleted(thread.id)) {
      reply.write(content)
      await threadsApi.takeBackThreadMessage(thread.id, answer.refused.id, thread.channelId)
      return answer
    }
    return {}
  }

  return {
    texts,
    threadsMap,
    channelThreads,
    areThreadsLoaded: threadsMap[channelId] !== undefined || activeChannel?.delivery !== undefined,
    activeThread,
    setActiveThread,
    /** Also one of which this page hasn't heard. */
    openThread(place: string, id: string) {
      setOpenings((count) => count + 1)
      setActiveThread({ id, channelId: place, name: '' })
    },
    /** Of a thread that still waits there is nothing to load. */
    talk: {
      messages: activeThread ? shownIn(activeThread, talk.messages) : [],
      isLoaded: talk.isLoaded || activeThread?.delivery !== undefined,
    },
    /** Counts up when it is time to load anew what the service tells nobody of. */
    looks,
    /** A forum shows its open post in its own place. */
    isThreadDrawerOpen: activeThread !== null && resolveChannelKind(activeChannel) !== 'forum',
    isThreadsPopoverOpen,
    setIsThreadsPopoverOpen(isOpen: boolean) {
      if (isOpen) setOpenings((count) => count + 1) // the service tells nobody of others' threads
      setIsThreadsPopoverOpen(isOpen)
    },
    isCreateThreadModalOpen: threadForm.isOpen,
    closeCreateThread: threadForm.close,
    newThread: threadForm.newThread,
    /** The message on which the new thread is begun. */
    start: threadForm.start,
    isWritingPost: channelId !== '' && writtenForum === lastingId(channelId),
    setIsWritingPost: (isWriting: boolean) => setWrittenForum(isWriting ? lastingId(channelId) : ''),
    mayWrite,
    mayDelete: (writerId = '') => mayManageMessages || writerId === currentUser?.id || writerId === 'me',
    /** Missing where there are no threads, and for those who may not write. */
    openCreateThread: channelId && mayWrite ? threadForm.open : undefined,
    handleCreateThread,
    handleCreateForumPost,
    handleSendThreadMessage,
  }
}

export type Threads = ReturnType<typeof useThreads>
