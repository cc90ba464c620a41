/** The moments at which somebody has last typed, and last pressed anything. */
export const latest = { typing: 0, press: 0 }

const notePress = () => {
  latest.press = Date.now()
}
window.addEventListener('pointerdown', notePress, true) // menus open with it
window.addEventListener('click', notePress, true) // comes from keys, too

/** Marks the fields of dialogs in which somebody has typed: a new version of the page waits until they are empty or gone. */
window.addEventListener(
  'input',
  ({ target }) => {
    latest.typing = Date.now()
    if (target instanceof HTMLElement && target.closest('[role="dialog"]')) target.dataset.typed = ''
  },
  true,
)
