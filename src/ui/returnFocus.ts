/** Dialogs are opened by their owner's state, not by a trigger: what had the focus before each of them is remembered here. */
const openers = new WeakMap<EventTarget, Element | null>()

/** Menus, popovers and dialogs that make place for another are gone when it closes: the focus then belongs to what opened them. */
function findOpener(element: Element | null): Element | null {
  const panel = element?.closest('[role="menu"], [role="dialog"]')
  if (!panel) return element
  if (panel.matches('[role="menu"]')) return findOpener(document.getElementById(panel.getAttribute('aria-labelledby') ?? ''))
  if (panel.matches('[data-slot="popover-content"]')) return findOpener(document.querySelector(`[aria-controls="${panel.id}"]`))
  return panel.matches('[data-state="closed"]') ? (openers.get(panel) ?? null) : element
}

// A field with `autoFocus` has the focus before its dialog can ask where it was: only the event itself still tells.
document.addEventListener('focusin', ({ target, relatedTarget }) => {
  const panel = target instanceof Element ? target.closest('[role="dialog"]') : null
  if (panel && !openers.has(panel)) openers.set(panel, relatedTarget instanceof Element ? findOpener(relatedTarget) : null)
})

/** For a dialog that has closed, unless its owner has led the focus elsewhere. */
export function returnFocus(event: Event): void {
  const opener = event.currentTarget && openers.get(event.currentTarget)
  if (event.defaultPrevented || !(opener instanceof HTMLElement)) return
  event.preventDefault()
  opener.focus({ preventScroll: true })
}
