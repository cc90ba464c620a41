/** The parameters of the page's address. */
export const query = (): URLSearchParams => new URLSearchParams(window.location.search)

export function searchWith(changes: Record<string, string | null>): string {
  const params = query()
  for (const [name, value] of Object.entries(changes)) {
    if (value === null) params.delete(name)
    else params.set(name, value)
  }
  return params.size > 0 ? `?${params}` : ''
}

/** Rewrites the address in place, beside the router: no new history entry, and the screen keeps its state. */
export function replaceAddress(path: string, search: string): void {
  if (path === window.location.pathname && search === window.location.search) return
  try {
    window.history.replaceState(null, '', path + search)
  } catch {
    // A browser may refuse too many rewrites in a row; the next change writes the address again.
  }
}

export const changeQuery = (changes: Record<string, string | null>): void => replaceAddress(window.location.pathname, searchWith(changes))

/** Without a new entry in the history. */
export const removeFromAddress = (...names: string[]): void => changeQuery(Object.fromEntries(names.map((name) => [name, null])))
