import { type FocusEvent, type PointerEvent, type SyntheticEvent, useRef, useState } from 'react'

const controls = 'a, button, input, textarea, video, [role=slider]'
const isOnControl = ({ target }: SyntheticEvent) => target instanceof Element && target.closest(controls) !== null

/** A row has its toolbar while the mouse is over it, while the focus is in it, and after a tap or a long press on it. */
export function useToolbar() {
  const [isOpen, setOpen] = useState(false)
  const isTouched = useRef(false)

  const open = () => setOpen(true)
  const close = () => setOpen(false)

  return {
    isOpen,

    /** A finger has no way to leave the row again. */
    closeAfterTouch: () => isTouched.current && close(),

    row: {
      onPointerEnter: ({ pointerType }: PointerEvent) => pointerType !== 'touch' && open(),
      onPointerLeave: ({ pointerType, currentTarget }: PointerEvent) =>
        pointerType !== 'touch' && !currentTarget.querySelector(':focus-visible') && close(),
      onPointerDown: ({ pointerType }: PointerEvent) => {
        isTouched.current = pointerType === 'touch'
      },
      onPointerUp: (event: PointerEvent<HTMLElement>) => {
        if (event.pointerType !== 'touch' || isOnControl(event)) return
        event.currentTarget.focus({ preventScroll: true }) // a tap elsewhere then closes it
        open()
      },
      onContextMenu: () => isTouched.current && open(),
      onFocus: open,
      onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
        const isOver = !isTouched.current && currentTarget.matches(':hover')
        if (!isOver && !currentTarget.contains(relatedTarget)) close()
      },
    },
  }
}
