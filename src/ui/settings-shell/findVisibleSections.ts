export const findSection = (container: HTMLElement, id: string): HTMLElement | null =>
  container.querySelector<HTMLElement>(`[id=${JSON.stringify(id)}]`)

const longestLoad = 10_000

/** Runs when the section stands on its page, which may have to be loaded first; never for a section that no page has. */
export function whenSectionThere(container: HTMLElement, id: string, run: (section: HTMLElement) => void): void {
  const found = findSection(container, id)
  if (found) {
    run(found)
    return
  }
  const pageLoads = new MutationObserver(() => {
    const section = findSection(container, id)
    if (!section) return
    pageLoads.disconnect()
    run(section)
  })
  pageLoads.observe(container, { childList: true, subtree: true })
  setTimeout(() => pageLoads.disconnect(), longestLoad)
}

/**
 * Which sections a reader sees: those that reach clearly into the container. When there is none, the last one that has begun
 * near the container's top stands in, else the first.
 */
export function findVisibleSections(container: HTMLElement, ids: string[]): string[] {
  const frame = container.getBoundingClientRect()
  if (frame.top === frame.bottom) return [] // a narrow screen shows the list in place of the page
  const sections = ids.flatMap((id) => {
    const element = findSection(container, id)
    return element ? [{ id, box: element.getBoundingClientRect() }] : []
  })
  const visible = sections.filter(({ box }) => box.top < frame.bottom - 40 && box.bottom > frame.top + 30)
  if (visible.length > 0) return visible.map(({ id }) => id)
  const begun = sections.findLast(({ box }) => box.top <= frame.top + 100)
  return [begun?.id ?? ids[0]].filter((id) => id !== undefined)
}
