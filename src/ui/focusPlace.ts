/**
 * Takes the focus only this once: a click into the place should not move it there. `caught`: a lost focus waits there, until its owner
 * presses something.
 */
export function focusPlace(place: HTMLElement, caught?: 'reader' | 'writer'): void {
  const isReachable = place.hasAttribute('tabindex')
  if (!isReachable) place.tabIndex = -1
  if (caught) place.dataset.caught = caught
  place.focus({ preventScroll: true })
  const release = () => delete place.dataset.caught
  const leave = () => {
    if (document.activeElement === place) return // its owner looks at another window, and will be back
    place.removeEventListener('blur', leave)
    if (!isReachable) place.removeAttribute('tabindex')
    document.removeEventListener('pointerdown', release, true)
    release()
  }
  place.addEventListener('blur', leave)
  document.addEventListener('pointerdown', release, true)
}
