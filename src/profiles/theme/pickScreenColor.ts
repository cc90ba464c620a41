/**
 * Picks a colour from the screen with the browser's EyeDropper, declared optional because not
 * every browser has one. Ask canPickScreenColor before offering it.
 */
declare global {
  interface Window {
    EyeDropper?: new () => { open(): Promise<{ sRGBHex: string }> }
  }
}

export const canPickScreenColor = (): boolean => window.EyeDropper !== undefined

/** Null when nothing was picked after all. */
export async function pickScreenColor(): Promise<string | null> {
  if (!window.EyeDropper) return null
  // The promise rejects when somebody leaves with Escape, which counts here as no choice and not
  // as an error.
  return new window.EyeDropper().open().then(
    ({ sRGBHex }) => sRGBHex,
    () => null,
  )
}
