import { focusPlace } from './focusPlace'

const places = 'article, li, main, nav, aside, section[aria-label]'
/** They give the focus back by themselves, once they have faded away, but lose it when a button within goes away. */
const panels = '[role="dialog"][data-state], [role="menu"]'
const patience = 100 // milliseconds, for whoever else wants to have it

/**
 * What lies around the element that had the focus last, the innermost first, and after each row the ones beside it. Missing once
 * somebody has pressed elsewhere.
 */
let around: HTMLElement[] | undefined
let panel: HTMLElement | null = null
let waiting = 0

/** Not while somebody is in the browser's own buttons, or another window. */
const isLost = () => around !== undefined && document.activeElement === document.body && document.hasFocus()

function note(target: EventTarget | null): void {
  if (!(target instanceof Element) || target === document.body) return
  panel = target.closest<HTMLElement>(panels)
  if (panel) {
    around ??= [] // a dialog that was there first leaves its reader in the main area
    return
  }
  around = []
  for (let place = target.closest<HTMLElement>(places); place; place = place.parentElement?.closest<HTMLElement>(places) ?? null) {
    const beside = place.matches('li') ? [place.nextElementSibling, place.previousElementSibling] : []
    around.push(place, ...beside.filter((row) => row instanceof HTMLElement))
  }
}

/** When a pressed button goes away with its row or its view, the keyboard and screen readers go on from the place around it. */
function keepFocus(): void {
  if (!isLost()) return
  if (panel?.isConnected && panel.dataset.state === 'open') panel.focus({ preventScroll: true })
  if (document.querySelector(panels)) return
  const place = around?.find((element) => element.getClientRects().length > 0) ?? document.querySelector('main')
  if (place) focusPlace(place, 'reader')
}

note(document.activeElement)
document.addEventListener('focusin', ({ target }) => note(target))
document.addEventListener(
  'pointerdown',
  ({ target }) => {
    around = undefined
    if (target instanceof Node && document.activeElement?.contains(target)) note(document.activeElement) // it has the focus already
  },
  true,
)
new MutationObserver(() => {
  if (!isLost()) return
  clearTimeout(waiting)
  waiting = window.setTimeout(keepFocus, patience)
}).observe(document.body, { childList: true, subtree: true })
