/**
 * Makes `is-hover` and `is-focus` look like a control under the pointer and in focus, so that all states can stand side by side.
 * They are the real rules: a copy of the style sheet in which the classes stand for the states.
 */
export function drawPinnedStates(): void {
  const styles = [...document.querySelectorAll('style')].map((style) => style.textContent).join('\n')
  const copy = document.createElement('style')
  copy.textContent = styles.replaceAll(':hover', '.is-hover').replaceAll(':focus-visible', '.is-focus')
  document.head.append(copy)
}
