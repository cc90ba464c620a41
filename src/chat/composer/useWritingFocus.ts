import type { KeyboardEvent, MouseEvent, PointerEvent, RefObject } from 'react'

const isTouch = ({ nativeEvent }: MouseEvent): boolean =>
  nativeEvent instanceof globalThis.PointerEvent && nativeEvent.pointerType === 'touch'

/** A button beside the text that does its work at once; those that open something have the focus themselves. */
const isSimpleButton = ({ target, currentTarget }: MouseEvent): boolean =>
  target instanceof Element && currentTarget.contains(target) && target.closest('button:not([aria-haspopup])') !== null

/**
 * Whoever writes goes on writing: a button that is pressed leaves the focus in the text, and with it a phone's keyboard.
 * What goes away with the focus (a sent text takes its button along) gives it to the text.
 */
export function useWritingFocus(field: RefObject<HTMLElement | null>) {
  'use memo'
  const takeOver = () => queueMicrotask(() => document.activeElement === document.body && field.current?.focus())
  return {
    onPointerDown: (event: PointerEvent) => {
      if (document.activeElement === field.current && isSimpleButton(event)) event.preventDefault()
    },
    onClick: (event: MouseEvent) => {
      if (isSimpleButton(event) && !isTouch(event)) takeOver()
    },
    onKeyDown: ({ key }: KeyboardEvent) => {
      if (key === 'Enter' || key === 'Escape') takeOver()
    },
  }
}
