import type { KeyboardEvent } from 'react'
import { scrollToEnd } from './useStayAtEnd'

const steps: Partial<Record<string, number>> = { ArrowUp: -1, ArrowDown: 1 }

/** Arrow keys go from message to message; from the list itself, to the lowest one in sight. End goes to the newest. */
export function moveBetweenRows(event: KeyboardEvent<HTMLElement>): void {
  const { target, currentTarget: frame, key } = event
  if (!(target instanceof HTMLElement) || !(target === frame || target.matches('article'))) return
  if (key === 'End') {
    event.preventDefault() // a browser glides to where the end is now: it moves on when rows come
    scrollToEnd(frame)
    return
  }
  const step = steps[key]
  if (!step) return
  const rows = [...frame.querySelectorAll<HTMLElement>('article')]
  const edge = frame.getBoundingClientRect().bottom
  const next = target === frame ? rows.findLast((row) => row.getBoundingClientRect().top < edge) : rows[rows.indexOf(target) + step]
  if (!next) return
  event.preventDefault()
  next.focus()
}
