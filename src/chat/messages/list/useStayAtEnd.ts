import { type RefObject, type UIEvent, useEffect, useLayoutEffect, useRef } from 'react'
import type { CurrentUser, Message } from '@/core/records'

const nearEnd = 40 // pixels

const endOf = (element: Element): number => element.getBoundingClientRect().bottom

export function scrollToEnd(frame: HTMLElement | null): void {
  if (frame) frame.scrollTop = frame.scrollHeight
}

/**
 * At the end the reader stays at the end, whatever grows there. A new message takes along who is nearly there, and who has
 * written it; everybody else goes on reading. Answers what to do at every scroll.
 */
export function useStayAtEnd(frame: RefObject<HTMLElement | null>, messages: Message[], currentUser?: CurrentUser | null) {
  const distance = useRef(0) // as the reader has left it
  const lastTop = useRef(0)
  const known = useRef({ count: 0, newest: '' })
  const count = messages.length
  const { id = '', clientId: newest = id, senderId } = messages.at(-1) ?? {}
  const isOwn = senderId === currentUser?.id

  useLayoutEffect(() => {
    // The earlier part of a history also makes the list longer when it comes late.
    const isNew = count > known.current.count && newest !== known.current.newest
    known.current = { count, newest }
    // Others' words also come to stand before one's own that still waits. At the end nobody waits for the observer: until it
    // tells of them, a scroll by which the browser makes up for something would look like the reader's.
    if (isNew && (isOwn || distance.current < nearEnd)) distance.current = 0 // also while rows turn out higher than they were taken for
    if (distance.current >= 1 || !frame.current) return
    scrollToEnd(frame.current)
    lastTop.current = frame.current.scrollTop // whoever is led away before the browser tells of it has left the end, too
  }) // also when only the rows around the reader have changed, as when a history comes above a few new messages

  useEffect(() => {
    const element = frame.current
    if (!element?.firstElementChild) return
    const observer = new ResizeObserver(() => distance.current < 1 && scrollToEnd(element))
    observer.observe(element)
    observer.observe(element.firstElementChild)
    return () => observer.disconnect()
  }, [frame])

  return ({ currentTarget: element }: UIEvent<HTMLElement>): void => {
    const { scrollTop, firstElementChild } = element
    if (!firstElementChild) return
    const now = endOf(firstElementChild) - endOf(element)
    // The end also moves away when something grows. Only a scroll upwards means that the reader has left it, and not the one by
    // which a browser makes up for what has shrunk further up: that leads less far from the end.
    const up = lastTop.current - scrollTop
    const isLeaving = up > 0 && (now > nearEnd || now >= up - 1)
    if (now < distance.current || isLeaving) distance.current = now
    lastTop.current = scrollTop
  }
}
