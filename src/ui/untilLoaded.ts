import { isPageKept } from '@/core/keepingPage'
import { createLiveValue } from '@/core/liveValue'
import { isCovered } from './covers'
import { latest } from './noteTyping'
import { loadTexts } from './translation/defineTexts'

const longestPause = 10_000
const patience = 5_000 // whoever has pressed something no longer looks for it then
const wait = (time = 0) => new Promise((done) => setTimeout(done, time))

/** A newer version has been published, and a part of this one is wanted that is gone. `kept`: its reader goes on with this one. */
export const renewal = createLiveValue<'none' | 'due' | 'kept'>('none')

/** A newer version of the page has been published since this one was opened, so this one's parts are gone. */
async function isReplaced(): Promise<boolean> {
  const page = await fetch(window.location.href, { cache: 'no-cache' }).catch(() => null) // what a reload would bring, or it never ends
  const text = page?.ok && (await page.text().catch(() => '')) // the line may break off halfway
  if (!text) return false
  return [...document.querySelectorAll('script[type=module]')].some((script) => !text.includes(script.getAttribute('src') ?? ''))
}

/** Words in a dialog, which go with the page (`noteTyping.ts`). */
const holdsWords = () => [...document.querySelectorAll<HTMLInputElement>('[data-typed]')].some(({ value }) => value)

/** Whether somebody would miss what is on the screen. An empty dialog counts only once they have stayed: it may wait for its own part. */
const isInUse = () => isPageKept() || holdsWords() || (renewal.read() === 'kept' && isCovered() && !document.hidden)

/** Letters that are typed while the page loads anew would be missing. */
const isWriting = () => !document.hidden && Date.now() - latest.typing < 10_000

let hasAsked = false // whoever has stayed once isn't asked again

/**
 * Whoever awaits a part that is gone gets the new version at once, and the browser asks them if they would lose something. For all
 * others it comes once the page is no longer in use: this ends then, and the service is asked anew, since a reload during an outage
 * would end at the browser's error page.
 */
async function renewPage(askedAt: number): Promise<void> {
  const isAwaited = askedAt > Math.max(latest.typing, Date.now() - patience)
  const isFirst = isAwaited && !hasAsked
  if (isFirst || renewal.read() === 'none') renewal.write('due')
  await wait() // a call keeps the page by then
  if (!isInUse() && (isAwaited || !isWriting())) return window.location.reload()
  if (isFirst && isPageKept()) {
    hasAsked = true
    window.location.reload()
  }
  do {
    await wait(1_000)
    // What says that a part is gone may be a dialog, which takes the focus; what somebody has pressed for may belong to the open one.
    const isBusy = isWriting() || (isCovered() && askedAt === 0)
    if (isInUse() && (isAwaited || !isBusy)) renewal.write('kept')
  } while (isInUse() || isWriting())
}

/**
 * Asks for a part of the page, and the texts it shows, until they come: the service may be away at the very moment when somebody
 * opens it. `askedAt` is the moment of the press that did; nobody has asked for what comes in a quiet moment.
 */
export async function untilLoaded<T>(load: () => Promise<T>, askedAt = latest.press, pause = 500): Promise<T> {
  try {
    const part = await load()
    await loadTexts()
    return part
  } catch {
    if (await isReplaced()) await renewPage(askedAt)
    await wait(pause)
    return untilLoaded(load, askedAt, Math.min(2 * pause, longestPause))
  }
}
