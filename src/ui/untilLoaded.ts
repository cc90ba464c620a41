import { isPageKept } from '@/core/keepingPage'
import { createLiveValue } from '@/core/liveValue'
import { isCovered } from './covers'
import { loadTexts } from './translation/defineTexts'

const longestPause = 10_000
const wait = (time = 0) => new Promise((done) => setTimeout(done, time))

/** A newer version has been published, and a part of this one is wanted that is gone. `kept`: its reader has stayed all the same. */
export const renewal = createLiveValue<'none' | 'due' | 'kept'>('none')

/** A newer version of the page has been published since this one was opened, so this one's parts are gone. */
async function isReplaced(): Promise<boolean> {
  const page = await fetch(window.location.href, { cache: 'no-cache' }).catch(() => null) // what a reload would bring, or it never ends
  if (!page?.ok) return false
  const text = await page.text()
  return [...document.querySelectorAll('script[type=module]')].some((script) => !text.includes(script.getAttribute('src') ?? ''))
}

/** Words in a dialog, which go with the page (`noteTyping.ts`). */
const holdsWords = () => [...document.querySelectorAll<HTMLInputElement>('[data-typed]')].some(({ value }) => value)

/** Whether somebody would miss what is on the screen. An empty dialog counts only once they have stayed: it may wait for its own part. */
const isInUse = () => isPageKept() || holdsWords() || (renewal.read() === 'kept' && isCovered() && !document.hidden)

/**
 * The browser asks once whoever would lose something. If they stay, this ends when the page is no longer in use: the new version
 * comes once the service has been asked anew, since a reload during an outage would end at the browser's error page.
 */
async function renewPage(): Promise<void> {
  const isFirst = renewal.read() === 'none'
  if (isFirst) renewal.write('due')
  await wait() // a call keeps the page by then
  if (!isInUse()) return window.location.reload()
  if (isFirst) {
    const isAsked = isPageKept() && navigator.userActivation?.hasBeenActive !== false // a page that nobody has touched would go unasked
    if (isAsked) window.location.reload()
    await wait(1_000)
    renewal.write('kept')
  }
  while (isInUse()) await wait(1_000)
}

/** Asks for a part of the page, and the texts it shows, until they come: the service may be away at the very moment when somebody opens it. */
export async function untilLoaded<T>(load: () => Promise<T>, pause = 500): Promise<T> {
  try {
    const part = await load()
    await loadTexts()
    return part
  } catch {
    if (await isReplaced()) await renewPage()
    await wait(pause)
    return untilLoaded(load, Math.min(2 * pause, longestPause))
  }
}
