import { useSyncExternalStore } from 'react'
import { allMessages, saveStoredMessages, watchMessages } from '@/core/messageCache'
import type { MessagesMap } from '@/core/records'
import type { Setter } from './Setter'

const setMessagesMap: Setter<MessagesMap> = (next) => saveStoredMessages(typeof next === 'function' ? next(allMessages()) : next)

/** Screens show the device's own messages, so what a service, the outbox or another tab changes there stands here at once. */
export function useMessagesMap(): [MessagesMap, Setter<MessagesMap>] {
  return [useSyncExternalStore(watchMessages, allMessages), setMessagesMap]
}
