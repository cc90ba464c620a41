const controls = 'a, button, input, label, [tabindex]' // what lies within, such as an icon, may change with each press
const openMenu = ':is([role="menu"], [role="listbox"])[data-state="open"]' // it makes the page around it deaf: a press there only closes it

/** What the latest press was meant for, and the one before. Missing after a key, a step back or a menu: then both presses are meant. */
let pressed: Element | null | undefined
let before = pressed

const controlAt = (target: EventTarget | null) => (target instanceof Element ? target.closest(controls) : null)
const forget = () => {
  pressed = undefined
}
window.addEventListener('keydown', forget, true)
window.addEventListener('popstate', forget)
window.addEventListener(
  'pointerdown',
  ({ target }) => {
    before = pressed
    pressed = controlAt(target)
    if (!pressed && document.querySelector(openMenu)) forget()
  },
  true,
)

/** A dialog takes any press beside it for a wish to close it, also the second half of the double click that has opened it. */
function keepDialogs(): void {
  const press = 'dismissableLayer.pointerDownOutside'
  const keep = (event: Event) => event.preventDefault()
  window.addEventListener(press, keep, true)
  setTimeout(() => window.removeEventListener(press, keep, true))
}

/**
 * The second half of a double click counts only where it meets the same as the first: a pressed button may have gone with its row,
 * and that of the next row lies there now. Dialogs, which listen on the document, hear of it all the same, or they would wait for it.
 */
document.documentElement.addEventListener(
  'click',
  (event) => {
    if (event.detail === 1 && pressed === undefined && controlAt(event.target)) pressed = null // a finger presses what lay behind the menu, too
    const isSecond = event.detail > 1 // missing where a switch tells its form
    if (!isSecond || before === undefined || pressed === before) return
    event.preventDefault()
    event.stopPropagation()
    keepDialogs()
    pressed = before // nor does a third one count
  },
  true,
)
