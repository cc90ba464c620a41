/** Takes query parameters out of the page's address, without a new entry in the history. */
export function removeFromAddress(...names: string[]): void {
  const address = new URL(window.location.href)
  for (const name of names) address.searchParams.delete(name)
  window.history.replaceState(null, '', address)
}
