/**
 * Takes the focus only this once: a click into the place should not move it there. `caught`: a lost focus waits there, until its owner
 * presses something.
 */
export function focusPlace(place: HTMLElement, caught?: 'reader' | 'writer'): void {
  const isReachable = place.hasAttribute('tabindex')
  if (!isReachable) place.tabIndex = -1
  if (caught) place.dataset.caught = caught
  place.focus({ preventScroll: true })
  const leave = () => {
    if (!isReachable) place.removeAttribute('tabindex')
    delete place.dataset.caught
  }
  place.addEventListener('blur', leave, { once: true })
}
