import type { KeyboardEvent } from 'react'

const steps: Partial<Record<string, number>> = { ArrowUp: -1, ArrowDown: 1 }

/** Arrow keys go from message to message; from the list itself, to the lowest one in sight. */
export function moveBetweenRows(event: KeyboardEvent<HTMLElement>): void {
  const { target, currentTarget: frame, key } = event
  const step = steps[key]
  if (!step || !(target instanceof HTMLElement) || !(target === frame || target.matches('article'))) return
  const rows = [...frame.querySelectorAll<HTMLElement>('article')]
  const edge = frame.getBoundingClientRect().bottom
  const next = target === frame ? rows.findLast((row) => row.getBoundingClientRect().top < edge) : rows[rows.indexOf(target) + step]
  if (!next) return
  event.preventDefault()
  next.focus()
}
