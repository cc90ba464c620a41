import { type ReactNode, useState } from 'react'

const stretch = 40
const reach = '1000px'

type LongListProps<T> = { items: T[]; children(item: T): ReactNode; className?: string }

/** Draws the first rows of a list; the next ones come before the reader gets there. */
export function LongList<T>({ items, children, className }: LongListProps<T>) {
  const [drawn, setDrawn] = useState(stretch)

  const watchEnd = (end: HTMLLIElement) => {
    const root = end.closest('[data-slot=scroll-area-viewport], [data-slot=settings-page]')
    const observer = new IntersectionObserver(
      ([entry]) => {
        if (entry?.isIntersecting) setDrawn(drawn + stretch)
      },
      { root, rootMargin: reach },
    )
    observer.observe(end)
    return () => observer.disconnect()
  }

  return (
    <ul className={className}>
      {items.slice(0, drawn).map(children)}
      {items.length > drawn && <li key={`end ${drawn}`} ref={watchEnd} aria-hidden className="h-px" />}
    </ul>
  )
}
