/*
 * Clamps a text to two lines and offers a button to unfold it, but only when there is more to see.
 */
import { useState } from 'react'
import { mergeClassNames } from './mergeClassNames'
import { useTranslation } from './texts'

/** Two lines of a text, and the way to the rest. */
export function FoldedText({ text, className }: { text: string; className?: string }) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const [isLonger, setIsLonger] = useState(false)
  // Being a new function on each render, this ref is detached and attached again every time, so a
  // changed text is measured anew.
  const measure = (element: HTMLElement | null) => {
    if (!element) return
    // The half line absorbs rounding: at 20px a line the limit is 50px, so two lines (40px) get no
    // button and three (60px) do. scrollHeight counts the clamped lines as well.
    const twoLines = 2.5 * Number.parseFloat(getComputedStyle(element).lineHeight)
    const observer = new ResizeObserver(() => setIsLonger(element.scrollHeight > twoLines))
    observer.observe(element)
    return () => observer.disconnect()
  }
  return (
    <>
      <p ref={measure} className={mergeClassNames('wrap-anywhere whitespace-pre-line', className, !isOpen && 'line-clamp-2')}>
        {text}
      </p>
      {isLonger && (
        <button
          type="button"
          onClick={() => setIsOpen(!isOpen)}
          className="relative touch-target text-xs/4.5 font-medium text-link hover:underline"
        >
          {t(isOpen ? 'Lebih sedikit' : 'Selengkapnya')}
        </button>
      )}
    </>
  )
}
