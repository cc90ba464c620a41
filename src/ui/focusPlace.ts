/** Takes the focus only this once: a click into the place should not move it there. */
export function focusPlace(place: HTMLElement): void {
  const isReachable = place.hasAttribute('tabindex')
  if (!isReachable) place.tabIndex = -1
  place.focus({ preventScroll: true })
  if (!isReachable) place.addEventListener('blur', () => place.removeAttribute('tabindex'), { once: true })
}
