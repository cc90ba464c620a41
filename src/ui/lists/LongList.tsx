import { type ReactNode, useState } from 'react'

const first = 40
const next = 10 // few enough for one frame
const reach = '1000px'

type LongListProps<T> = {
  items: T[]
  children(item: T): ReactNode
  /** This one is drawn at once, however far down it stands. */
  shownId?: string
  className?: string
}

/** Draws the first rows of a list; the next ones come before the reader gets there. */
export function LongList<T extends { id: string }>({ items, children, shownId, className }: LongListProps<T>) {
  const [reached, setReached] = useState(first)
  const most = items.length + first
  if (reached > most) setReached(most) // a search has left few; when it ends, the others come bit by bit
  const drawn = shownId ? Math.max(reached, items.findIndex(({ id }) => id === shownId) + 1) : reached

  const watchEnd = (end: HTMLLIElement) => {
    const observer = new IntersectionObserver(
      (sightings) => {
        if (sightings.some(({ isIntersecting }) => isIntersecting)) setReached(drawn + next) // a busy page tells several at once
      },
      { root: scrollerOf(end), rootMargin: reach },
    )
    observer.observe(end)
    return () => observer.disconnect()
  }

  return (
    <ul className={className}>
      {items.slice(0, drawn).map((item) => (
        <Row key={item.id} item={item} draw={children} />
      ))}
      {items.length > drawn && <li key={`end ${drawn}`} ref={watchEnd} aria-hidden className="h-px" />}
    </ul>
  )
}

/** A component of its own, so that the rows that are there already aren't drawn again when others come. */
const Row = <T,>({ item, draw }: { item: T; draw(item: T): ReactNode }) => draw(item)

/** What the rows move in. A margin around anything else would not reach them. */
function scrollerOf({ parentElement }: Element): Element | null {
  if (!parentElement || /auto|scroll/.test(getComputedStyle(parentElement).overflowY)) return parentElement
  return scrollerOf(parentElement)
}
