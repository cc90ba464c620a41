import { createLiveValue } from '@/core/liveValue'
import type { Thread } from '@/core/records'

export type ForumSort = 'newest' | 'active'

/**
 * What is being written and searched for around threads. It outlives the view that shows it, and a key pressed there
 * renders nothing else.
 */
export const createThreadTexts = () => ({
  threadSearchQuery: createLiveValue<string>(''),
  newThreadName: createLiveValue<string>(''),
  newThreadInitialMsg: createLiveValue<string>(''),
  /** By thread, so that no answer ends up in another one. */
  threadInputTexts: createLiveValue<Record<string, string>>({}),
  forumSearchQuery: createLiveValue<string>(''),
  forumSort: createLiveValue<ForumSort>('newest'),
  isForumComposerOpen: createLiveValue<boolean>(false),
  forumNewTitle: createLiveValue<string>(''),
  forumNewMessage: createLiveValue<string>(''),
})

/** A thread written here keeps this name when the service gives it another id. */
export const threadKey = ({ id, clientId }: Thread): string => clientId ?? id
