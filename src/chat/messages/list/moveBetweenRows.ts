import type { KeyboardEvent } from 'react'
import { messagesOf } from '@/core/messageCache'
import { messagesApi } from '@/core/services/messagesApi'
import { findMessageRow, messageRowId } from '../findMessageRow'
import { scrollToEnd } from './useStayAtEnd'

const steps: Partial<Record<string, number>> = { ArrowUp: -1, ArrowDown: 1 }

const scrollToStart = (frame: HTMLElement) => frame.firstElementChild?.scrollIntoView({ block: 'start' })

const rowsIn = (frame: HTMLElement) => [...frame.querySelectorAll<HTMLElement>('article')]

/** What is missing up to the first message is fetched, unless the reader does something else meanwhile. */
async function goToStart(frame: HTMLElement, channelId: string): Promise<void> {
  const other = new AbortController()
  const { signal } = other
  const abort = () => other.abort()
  for (const name of ['keydown', 'pointerdown', 'wheel']) window.addEventListener(name, abort, { capture: true, signal })
  scrollToStart(frame)
  await messagesApi.loadBack(channelId, () => signal.aborted)
  const land = () => {
    if (!signal.aborted) {
      const { id = '' } = messagesOf(channelId)[0] ?? {}
      const first = document.getElementById(messageRowId(id)) ?? findMessageRow(id) ?? rowsIn(frame)[0] // a search may have left it out
      first?.focus({ preventScroll: true })
      scrollToStart(frame)
    }
    abort()
  }
  requestAnimationFrame(() => setTimeout(land)) // once the reader's place has been held: see `useHeldPlace`
}

/**
 * Arrow keys go from message to message; from the list itself, to the lowest one in sight. End goes to the newest, which `showEnd`
 * brings into the page, Home to the first of all.
 */
export function moveBetweenRows(event: KeyboardEvent<HTMLElement>, channelId: string, showEnd: () => void): void {
  const { target, currentTarget: frame, key } = event
  if (!(target instanceof HTMLElement) || !(target === frame || target.matches('article'))) return
  if (key === 'End') {
    event.preventDefault() // a browser glides to where the end is now: it moves on when rows come
    showEnd()
    rowsIn(frame).at(-1)?.focus({ preventScroll: true })
    scrollToEnd(frame)
    return
  }
  if (key === 'Home') {
    event.preventDefault()
    if (!event.repeat) void goToStart(frame, channelId)
    return
  }
  const step = steps[key]
  if (!step) return
  const rows = rowsIn(frame)
  const edge = frame.getBoundingClientRect().bottom
  const next = target === frame ? rows.findLast((row) => row.getBoundingClientRect().top < edge) : rows[rows.indexOf(target) + step]
  if (!next) return
  event.preventDefault()
  next.focus()
}
