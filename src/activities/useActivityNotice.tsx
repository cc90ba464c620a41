/*
 * Keeps one short message at a time, and returns the element that shows it together with the
 * function that sets it. `tell` replaces whatever is there and so restarts the five seconds; when
 * they are over the text goes and the element stays, so that a screen reader already knows the
 * region when the next text enters it.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

const shownFor = 5000

/**
 * `count` grows with each `tell` and serves as the key, so the same text told twice still mounts a
 * new paragraph.
 */
type Notice = { text: string; count: number }

/** What has just happened to everybody, or why a press changed nothing. Put `notice` into the pane, which must be `relative`. */
export function useActivityNotice(className = 'bottom-3'): { notice: ReactNode; tell(text: string): void } {
  const [notice, setNotice] = useState<Notice>({ text: '', count: 0 })
  useEffect(() => {
    if (!notice.text) return
    const timer = setTimeout(() => setNotice(({ count }) => ({ text: '', count })), shownFor)
    return () => clearTimeout(timer)
  }, [notice])

  return {
    tell: (text) => setNotice(({ count }) => ({ text, count: count + 1 })),
    notice: (
      <div role="status" className={mergeClassNames('pointer-events-none absolute inset-x-3 z-30 flex justify-center', className)}>
        {notice.text && (
          <p
            key={notice.count}
            className="floating max-w-120 rounded-lg border border-border bg-popover px-3 py-2 text-sm text-popover-foreground shadow-near"
          >
            {notice.text}
          </p>
        )}
      </div>
    ),
  }
}
