import { loadTexts } from './translation/defineTexts'

const longestPause = 10_000

/** A newer version of the page has been published since this one was opened, so this one's parts are gone. */
async function isReplaced(): Promise<boolean> {
  const page = await fetch('/').catch(() => null)
  const text = page?.ok ? await page.text() : null
  const ownScripts = [...document.querySelectorAll('script[type=module]')]
  return text !== null && ownScripts.some((script) => !text.includes(script.getAttribute('src') ?? ''))
}

/** Asks for a part of the page, and the texts it shows, until they come: the service may be away at the very moment when somebody opens it. */
export async function untilLoaded<T>(load: () => Promise<T>, pause = 500): Promise<T> {
  try {
    const part = await load()
    await loadTexts()
    return part
  } catch {
    if (await isReplaced()) window.location.reload()
    await new Promise((done) => setTimeout(done, pause))
    return untilLoaded(load, Math.min(2 * pause, longestPause))
  }
}
