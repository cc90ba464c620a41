const distance = 8

/**
 * For the `ref` of a panel above the text: `--room` is the height that a tall text or a phone's keyboard leaves for it. What
 * stood higher could not be reached.
 */
export function fitAbove(panel: HTMLElement | null): (() => void) | undefined {
  const dock = panel?.offsetParent
  const page = panel?.closest('main')
  if (!dock || !page) return undefined
  const observer = new ResizeObserver(() => {
    const room = dock.getBoundingClientRect().top - page.getBoundingClientRect().top - 2 * distance
    panel.style.setProperty('--room', `${room}px`)
  })
  observer.observe(dock)
  observer.observe(page)
  return () => observer.disconnect()
}
