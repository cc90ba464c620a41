import type { KeyboardEvent } from 'react'

/** Arrow keys walk over the buttons of a grid; the number of its columns follows from how they stand. */
export function moveInGrid(event: KeyboardEvent<HTMLElement>): void {
  const cells = [...event.currentTarget.querySelectorAll('button')]
  const at = cells.findIndex((cell) => cell.matches(':focus'))
  const columns = cells.filter(({ offsetTop }) => offsetTop === cells[0]?.offsetTop).length
  const steps: Partial<Record<string, number>> = { ArrowRight: 1, ArrowLeft: -1, ArrowDown: columns, ArrowUp: -columns }
  const next = cells[at + (steps[event.key] ?? 0)]
  if (at < 0 || !next || !steps[event.key]) return
  event.preventDefault()
  next.focus()
}
