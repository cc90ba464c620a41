import { draftAt } from '@/core/drafts'
import { createLiveValue, type LiveValue } from '@/core/liveValue'
import type { Thread } from '@/core/records'

export type ForumSort = 'newest' | 'active'

/** What is searched for around threads. It outlives the view that shows it, and a key pressed there renders nothing else. */
export const createThreadTexts = () => ({
  threadSearchQuery: createLiveValue<string>(''),
  forumSearchQuery: createLiveValue<string>(''),
  forumSort: createLiveValue<ForumSort>('newest'),
})

/** A thread written here keeps this name when the service gives it another id. */
export const threadKey = ({ id, clientId }: Thread): string => clientId ?? id

export const replyTo = (thread: Thread): LiveValue<string> => draftAt(thread.channelId, threadKey(thread))

/** What a channel's next thread or post is to be called, and how it begins. */
export const newThreadIn = (channelId: string) => ({ name: draftAt(channelId, 'name'), message: draftAt(channelId, 'message') })

export type NewThread = ReturnType<typeof newThreadIn>

/** Answers what brings back the words that stood there before, unless somebody has made the new ones their own. */
export function layOver(draft: LiveValue<string>, text: string): () => void {
  const before = draft.read()
  draft.write(text)
  return () => draft.write((latest) => (latest === text ? before : latest || before))
}
