import { type RefObject, useLayoutEffect, useRef } from 'react'
import type { CurrentUser, Message } from '@/core/records'

const tolerance = 40 // pixels

/**
 * The frame holds its place by itself. Only somebody who is nearly at the end, or has just written something, is taken to the
 * new message.
 */
export function useStayAtEnd(frame: RefObject<HTMLElement | null>, messages: Message[], currentUser?: CurrentUser | null) {
  const isNearEnd = useRef(true)
  const lastCount = useRef(messages.length)
  const isOwn = messages.at(-1)?.senderId === currentUser?.id
  const count = messages.length

  useLayoutEffect(() => {
    const isNew = count > lastCount.current
    lastCount.current = count
    if (isNew && (isOwn || isNearEnd.current)) frame.current?.scrollTo({ top: 0 })
  }, [count, isOwn, frame])

  return () => {
    // The frame counts from its end upwards, in negative figures.
    isNearEnd.current = frame.current !== null && -frame.current.scrollTop < tolerance
  }
}
