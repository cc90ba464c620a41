import { type ReactNode, useEffect, useRef, useState } from 'react'
import { mergeClassNames } from '../mergeClassNames'
import { smoothScroll } from '../smoothScroll'

type ScrollingTextProps = {
  label: string
  /** How many lines there are, where the list grows at its end: the newest stays in view. */
  followed?: number
  className?: string
  children: ReactNode
}

/** Scrolls a list of nothing but text. Where it is longer than its frame the keyboard can stop there: Safari offers that nowhere by itself. */
export function ScrollingText({ label, followed = 0, className, children }: ScrollingTextProps) {
  const frame = useRef<HTMLElement>(null)
  const [isLonger, setIsLonger] = useState(false)

  useEffect(() => {
    const element = frame.current
    if (!element?.firstElementChild) return
    const observer = new ResizeObserver(() => setIsLonger(element.scrollHeight > element.clientHeight))
    observer.observe(element)
    observer.observe(element.firstElementChild)
    return () => observer.disconnect()
  }, [])
  useEffect(() => {
    if (followed > 0) frame.current?.scrollTo?.({ top: frame.current.scrollHeight, behavior: smoothScroll() })
  }, [followed])

  return (
    <section
      ref={frame}
      aria-label={label}
      tabIndex={isLonger ? 0 : undefined}
      className={mergeClassNames('min-h-0 overflow-y-auto -outline-offset-2', className)}
    >
      <div>{children}</div>
    </section>
  )
}
