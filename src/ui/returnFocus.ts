/** Dialogs are opened by their owner's state, not by a trigger: what had the focus before each of them is remembered here. */
const openers = new WeakMap<EventTarget, Element | null>()

const panels = '[role="menu"], [role="dialog"]'

/**
 * A message's toolbar goes when the focus leaves its row: the row itself stays.
 * Menus, popovers and dialogs that make place for another are gone when it closes: the focus then belongs to what opened them.
 * When the pressed button was switched off meanwhile, nothing has the focus: its dialog, which is closing, still tells.
 */
export function findOpener(focused: Element | null): Element | null {
  const element = focused ?? document.querySelector('[role="dialog"][data-state="closed"]')
  const row = element?.closest('article [role="toolbar"]')?.closest('article')
  if (row) return row
  const panel = element?.closest(panels)
  if (!panel) return element
  if (panel.matches('[role="menu"]')) return findOpener(document.getElementById(panel.getAttribute('aria-labelledby') ?? ''))
  return panel.matches('[data-slot="popover-content"], [data-state="closed"]') ? (openers.get(panel) ?? null) : element
}

// A field with `autoFocus` has the focus before its dialog can ask where it was: only the event itself still tells.
document.addEventListener('focusin', ({ target, relatedTarget }) => {
  const panel = target instanceof Element ? target.closest('[role="dialog"]') : null
  if (!panel || openers.has(panel)) return
  const trigger = document.querySelector(`[aria-controls="${panel.id}"]`)
  openers.set(panel, findOpener(trigger ?? (relatedTarget instanceof Element ? relatedTarget : null)))
})

/**
 * For a dialog that has closed, unless its owner has led the focus elsewhere, or somebody is in another panel by now. When
 * what opened it is gone, as a deleted row is, the dialog under it has the focus.
 */
export function returnFocus(event: Event): void {
  const opener = event.currentTarget && openers.get(event.currentTarget)
  if (event.defaultPrevented || !(opener instanceof HTMLElement)) return
  event.preventDefault()
  if (document.activeElement?.closest(panels)) return
  const under = [...document.querySelectorAll<HTMLElement>('[role="dialog"][data-state="open"]')].at(-1)
  const target = opener.isConnected ? opener : under
  target?.focus({ preventScroll: true })
}
