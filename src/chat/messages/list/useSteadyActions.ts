/*
 * Gives message rows one set of callbacks whose identity lasts as long as the component, while
 * each call reaches the newest actions. The wrappers share the variable `latest`, which `renew`
 * replaces after a render has been committed.
 */
import { useInsertionEffect, useState } from 'react'
import type { MessageItemProps } from '../MessageItem'

export type ItemActions = Pick<
  MessageItemProps,
  'onToggleReaction' | 'onTogglePin' | 'onReply' | 'onStartThread' | 'onDeleteMessage' | 'onJoinActivity' | 'onJumpToMessage'
>

/**
 * Whether an optional action exists is settled by the first set: one missing then stays undefined,
 * and one that goes missing later turns into a call that does nothing.
 */
function createSteadyActions(first: ItemActions) {
  let latest = first
  const steady: ItemActions = {
    onToggleReaction: (...given) => latest.onToggleReaction(...given),
    onTogglePin: (...given) => latest.onTogglePin(...given),
    onReply: first.onReply && ((...given) => latest.onReply?.(...given)),
    onStartThread: first.onStartThread && ((...given) => latest.onStartThread?.(...given)),
    onDeleteMessage: (...given) => latest.onDeleteMessage(...given),
    onJoinActivity: first.onJoinActivity && ((...given) => latest.onJoinActivity?.(...given)),
    onJumpToMessage: (...given) => latest.onJumpToMessage(...given),
  }
  const renew = (next: ItemActions) => {
    latest = next
  }
  return { steady, renew }
}

/** Actions that stay the same while their owner's change, so that no row is drawn anew for their sake. */
export function useSteadyActions(actions: ItemActions): ItemActions {
  // The initializer runs for the first render only, which is what keeps `steady` the same object.
  const [{ steady, renew }] = useState(() => createSteadyActions(actions))
  // Insertion effects run before layout effects, so those already reach the new actions. Assigning
  // during render could leave behind the actions of a render that was never committed.
  useInsertionEffect(() => renew(actions))
  return steady
}
