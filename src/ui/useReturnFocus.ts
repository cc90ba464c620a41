import { useRef } from 'react'

/** A menu is gone when the dialog that it opened closes: the focus then belongs to what opened the menu. */
function findOpener(element: Element | null): Element | null {
  const menu = element?.closest('[role="menu"]')
  const opener = document.getElementById(menu?.getAttribute('aria-labelledby') ?? '')
  return menu ? findOpener(opener) : element
}

type Handlers = { onOpenAutoFocus?(event: Event): void; onCloseAutoFocus?(event: Event): void }

/** Dialogs are opened by their owner's state, not by a trigger: they remember themselves where the focus was. */
export function useReturnFocus({ onOpenAutoFocus, onCloseAutoFocus }: Handlers): Required<Handlers> {
  const opener = useRef<Element | null>(null)
  return {
    onOpenAutoFocus(event) {
      opener.current = findOpener(document.activeElement)
      onOpenAutoFocus?.(event)
    },
    onCloseAutoFocus(event) {
      onCloseAutoFocus?.(event)
      if (event.defaultPrevented || !(opener.current instanceof HTMLElement)) return
      event.preventDefault()
      opener.current.focus({ preventScroll: true })
    },
  }
}
