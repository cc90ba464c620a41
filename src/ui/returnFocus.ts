/** Dialogs are opened by their owner's state, not by a trigger: what had the focus before each panel is remembered here. */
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

function noteOpener(to: EventTarget | null, from: EventTarget | null): void {
  const panel = to instanceof Element ? to.closest(panels) : null
  if (!panel || openers.has(panel)) return
  const trigger = document.querySelector(`[aria-controls="${panel.id}"]`)
  const opener = trigger ?? (from instanceof Element ? from : null)
  openers.set(panel, panel.matches('[role="menu"]') ? opener : findOpener(opener))
}

// A field with `autoFocus` has the focus before its dialog can ask where it was: only the events themselves still tell. They are
// heard before a row of tabs passes the focus on to one of them. Of a field for a time, Safari tells only what lost the focus to it.
document.addEventListener('focusin', ({ target, relatedTarget }) => noteOpener(target, relatedTarget), true)
document.addEventListener('focusout', ({ target, relatedTarget }) => noteOpener(relatedTarget, target), true)

/**
 * For a panel that has closed, unless its owner has led the focus elsewhere, or somebody has while it faded away. When what
 * opened it is gone, as a deleted row is, the dialog under it has the focus.
 */
export function returnFocus(event: Event): void {
  if (event.defaultPrevented) return
  const { activeElement, body } = document
  const opener = event.currentTarget && openers.get(event.currentTarget)
  if (activeElement !== body) {
    event.preventDefault()
    // A dialog that had to load first may come in the very moment when its menu has gone, and nothing has the focus.
    const next = activeElement?.closest(panels)
    if (next && opener && !openers.get(next)) openers.set(next, findOpener(opener))
    return
  }
  if (!(opener instanceof HTMLElement)) return
  event.preventDefault()
  const under = [...document.querySelectorAll<HTMLElement>('[role="dialog"][data-state="open"]')].at(-1)
  const target = opener.isConnected ? opener : under
  target?.focus({ preventScroll: true })
}
