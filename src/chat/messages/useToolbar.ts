import { type FocusEvent, type MouseEvent, type PointerEvent, useRef, useState } from 'react'

const controls = 'a, button, input, textarea, video, [role=slider]'

/** Whether it was on the row itself: not on a control, nor in a dialog that the row has opened. */
const isOnRow = ({ target, currentTarget }: MouseEvent) =>
  target instanceof Element && currentTarget.contains(target) && target.closest(controls) === null

// After a tap phones go on to say that the finger is over the row.
const isUnderMouse = (row: Element) => window.matchMedia?.('(hover: hover)').matches && row.matches(':hover')

/** A row has its toolbar while the mouse is over it, while the focus is in it, and after a tap or a long press on it. */
export function useToolbar() {
  const [isOpen, setOpen] = useState(false)
  const isTouched = useRef(false) // from the finger's touch to what comes of it

  const open = () => setOpen(true)
  const close = () => setOpen(false)

  return {
    isOpen,

    /** A finger has no way to leave the row again. */
    closeAfterTouch: () => isTouched.current && close(),

    row: {
      // Not as it enters: a row that takes another one's place under a resting mouse is never entered.
      onPointerOver: ({ pointerType, target, currentTarget }: PointerEvent) => {
        if (pointerType !== 'touch' && target instanceof Node && currentTarget.contains(target)) open()
      },
      onPointerLeave: ({ pointerType, currentTarget }: PointerEvent) =>
        pointerType !== 'touch' && !currentTarget.querySelector(':focus-visible') && close(),
      onPointerDown: ({ pointerType }: PointerEvent) => {
        isTouched.current = pointerType === 'touch'
      },
      // Not before the click: it would land on the toolbar that has just come up under the finger.
      onClick: (event: MouseEvent<HTMLElement>) => {
        if (!isTouched.current) return
        isTouched.current = false
        if (!isOnRow(event)) return
        event.currentTarget.focus({ preventScroll: true }) // a tap elsewhere then closes it
        open()
      },
      onContextMenu: () => {
        if (isTouched.current) open()
        isTouched.current = false
      },
      // A finger's focus is none that shows, also when a picture that has been looked at gives it back.
      onFocus: ({ target }: FocusEvent) => target.matches(':focus-visible') && open(),
      onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
        if (!isUnderMouse(currentTarget) && !currentTarget.contains(relatedTarget)) close()
      },
    },
  }
}
