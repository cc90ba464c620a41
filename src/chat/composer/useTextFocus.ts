import { type RefObject, useEffect } from 'react'
import { findOpener } from '@/ui/returnFocus'
import { hasKeyboard } from './placeCaret'

/** Whoever opens a place to write goes on writing there, behind what they have begun. */
export function focusText(panel: EventTarget | null): boolean {
  const field = panel instanceof Element && panel.querySelector('textarea')
  if (!field) return false
  field.setSelectionRange(field.value.length, field.value.length) // before it has the focus, which then scrolls there
  field.focus()
  return true
}

/**
 * For a panel beside the page. When it closes, what opened it has the focus again. On touch screens a keyboard would come up
 * over what there is to read.
 */
export function useTextFocus(panel: RefObject<Element | null>): void {
  useEffect(() => {
    const { activeElement, body } = document
    const opener = findOpener(activeElement === body ? null : activeElement)
    if (hasKeyboard()) focusText(panel.current)
    return () => {
      if (document.activeElement === document.body && opener instanceof HTMLElement) opener.focus()
    }
  }, [panel])
}
