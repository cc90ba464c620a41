import { createLiveValue, type LiveValue } from '@/core/liveValue'
import type { Thread } from '@/core/records'
import { readTabText, writeTabText } from '@/core/tabText'

export type ForumSort = 'newest' | 'active'

/** Words that nobody has sent yet outlive a reload. */
function createDraft<T extends string | Record<string, string>>(name: string, none: T): LiveValue<T> {
  const key = `quorvane_draft_${name}`
  const draft = createLiveValue<T>(JSON.parse(readTabText(key) || 'null') ?? none)
  draft.watch(() => writeTabText(key, draft.read() && JSON.stringify(draft.read())))
  return draft
}

/**
 * What is being written and searched for around threads. It outlives the view that shows it, and a key pressed there
 * renders nothing else.
 */
export const createThreadTexts = () => ({
  threadSearchQuery: createLiveValue<string>(''),
  newThreadName: createDraft<string>('thread', ''),
  newThreadInitialMsg: createDraft<string>('thread_start', ''),
  /** By thread, so that no answer ends up in another one. */
  threadInputTexts: createDraft<Record<string, string>>('replies', {}),
  forumSearchQuery: createLiveValue<string>(''),
  forumSort: createLiveValue<ForumSort>('newest'),
  isForumComposerOpen: createLiveValue<boolean>(false),
  forumNewTitle: createDraft<string>('post', ''),
  forumNewMessage: createDraft<string>('post_start', ''),
})

/** A thread written here keeps this name when the service gives it another id. */
export const threadKey = ({ id, clientId }: Thread): string => clientId ?? id
