import { useRef } from 'react'

/** Panel -> what had the focus before it. */
const openers = new WeakMap<Element, Element | null>()

/** Menus, popovers and dialogs that make place for this one are gone when it closes: the focus then belongs to what opened them. */
function findOpener(element: Element | null): Element | null {
  const panel = element?.closest('[role="menu"], [role="dialog"]')
  if (!panel) return element
  if (panel.matches('[role="menu"]')) return findOpener(document.getElementById(panel.getAttribute('aria-labelledby') ?? ''))
  if (panel.matches('[data-slot="popover-content"]')) return findOpener(document.querySelector(`[aria-controls="${panel.id}"]`))
  return panel.matches('[data-state="closed"]') ? (openers.get(panel) ?? null) : element
}

type Handlers = { onOpenAutoFocus?(event: Event): void; onCloseAutoFocus?(event: Event): void }

/** Dialogs are opened by their owner's state, not by a trigger: they remember themselves where the focus was. */
export function useReturnFocus({ onOpenAutoFocus, onCloseAutoFocus }: Handlers): Required<Handlers> {
  const opener = useRef<Element | null>(null)
  return {
    onOpenAutoFocus(event) {
      opener.current = findOpener(document.activeElement)
      if (event.currentTarget instanceof Element) openers.set(event.currentTarget, opener.current)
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
