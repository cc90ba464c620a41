/**
 * Makes `is-hover` and `is-focus` look like a control under the pointer and in focus, so that all states can stand side by side.
 * They are the real rules: a copy of the style sheet in which the classes stand for the states.
 */
export function drawPinnedStates(): void {
  const rules = [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules]).filter((rule) => !(rule instanceof CSSFontFaceRule))
  const styles = rules.map((rule) => rule.cssText).join('\n')
  const copy = document.createElement('style')
  copy.textContent = styles.replaceAll(':hover', '.is-hover').replaceAll(':focus-visible', '.is-focus')
  document.head.append(copy)
}
