/*
 * Plays through what happens when a part of the page fails to load, either in an outage or because
 * a newer version has replaced it. Fake timers drive the retries, a stubbed `fetch` decides
 * whether the service answers and with which page, and a stubbed `location` counts reloads. As
 * that reload leaves the page standing, the loop in `untilLoaded` goes on and may reload again, so
 * several checks ask only for more than zero.
 */
import { cleanup, fireEvent, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { keepPage } from '@/core/keepingPage'
import { useCover } from './covers'
import { renewal, untilLoaded } from './untilLoaded'

beforeEach(() => {
  vi.useFakeTimers()
  // `renewal` belongs to the module, so a `kept` from one test would otherwise make an open dialog
  // count as in use in the next.
  renewal.write('none')
})
afterEach(() => {
  cleanup()
  // Drops the pending fake timers, which ends the retry loops that tests leave running.
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const away = () => Promise.reject(new TypeError('Failed to fetch'))

/**
 * The headers arrive but the body fails, which must count as an outage and not as a new version.
 */
const breakingOff = async () => ({ ok: true, text: away })

test.each([away, breakingOff])('a part that can not be fetched comes when the service is back', async (fetch) => {
  vi.stubGlobal('fetch', fetch)
  let isAway = true
  const load = vi.fn(async () => {
    if (isAway) throw new TypeError('Failed to fetch dynamically imported module')
    return 'part'
  })
  const part = untilLoaded(load)
  await vi.advanceTimersByTimeAsync(60_000)
  // The pause doubles from 0.5 s up to 10 s, so tries fall at 0, 0.5, 1.5, 3.5, 7.5, 15.5 and then
  // every 10 s: ten within the minute.
  expect(load.mock.calls.length).toBeLessThan(15)
  isAway = false
  await vi.advanceTimersByTimeAsync(10_000)
  expect(await part).toBe('part')
})

/** A part is wanted that a newer version doesn't have. Answers how often the page reloads within so many seconds from now. */
function wantOldPart({ isAsked = true } = {}) {
  // `old.js` is missing from the page that `answer` serves, which is how this version is seen to
  // be replaced.
  document.body.innerHTML = '<script type="module" src="/assets/old.js"></script><div role="dialog"><input></div>'
  const reload = vi.fn()
  vi.stubGlobal('location', { href: '/', reload })
  // The click must come first: `untilLoaded` takes the moment of the last press when it is called.
  if (isAsked) fireEvent.click(document.body)
  void untilLoaded(away)
  return async (seconds: number) => {
    reload.mockClear()
    await vi.advanceTimersByTimeAsync(seconds * 1_000)
    return reload.mock.calls.length
  }
}
const answer = async () => new Response('<script type="module" src="/assets/new.js"></script>')

test('nobody is asked for the sake of a part that they have not asked for', async () => {
  vi.stubGlobal('fetch', answer)
  const letGo = keepPage()
  const reloadsWithin = wantOldPart({ isAsked: false })
  // The kept page is in use, and without a press there is no reload that would make the browser
  // ask.
  expect(await reloadsWithin(60)).toBe(0)
  letGo()
  expect(await reloadsWithin(15)).toBeGreaterThan(0)
})

test('whoever has stayed with an old version for their call gets the new one when no dialog is open, and the service answers', async () => {
  vi.stubGlobal('fetch', answer)
  const hangUp = keepPage()
  const reloadsWithin = wantOldPart()
  expect(await reloadsWithin(5)).toBe(1) // the browser asks, and they stay
  const { unmount: closeDialog } = renderHook(() => useCover(true))
  hangUp()
  // The call is over, but by now `renewal` is `kept`, so the open dialog alone keeps the page in
  // use.
  expect(await reloadsWithin(60)).toBe(0)
  vi.stubGlobal('fetch', away)
  closeDialog()
  // With the dialog closed the loop asks the service again, and without an answer it only pauses
  // and retries.
  expect(await reloadsWithin(60)).toBe(0)
  vi.stubGlobal('fetch', answer)
  expect(await reloadsWithin(15)).toBeGreaterThan(0)
})

test('in a call, a part of the open dialog that was pressed for during an outage says that it is gone', async () => {
  vi.stubGlobal('fetch', away)
  const hangUp = keepPage()
  renderHook(() => useCover(true))
  const reloadsWithin = wantOldPart()
  // After 20 s the press is older than the 5 s of patience, so the answer that follows brings
  // `kept` instead of a reload.
  await reloadsWithin(20)
  vi.stubGlobal('fetch', answer)
  expect(await reloadsWithin(30)).toBe(0)
  expect(renewal.read()).toBe('kept')
  hangUp()
})

test('a new version waits for words in a dialog, and not for one that nobody looks at', async () => {
  vi.stubGlobal('fetch', answer)
  const reloadsWithin = wantOldPart()
  const field = document.querySelector('input') as HTMLInputElement
  fireEvent.input(field, { target: { value: 'Rencana' } })
  renderHook(() => useCover(true))
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  // A hidden page makes the open dialog not count; the typed words alone hold the reload back.
  expect(await reloadsWithin(60)).toBe(0)
  field.value = ''
  expect(await reloadsWithin(15)).toBeGreaterThan(0)
})

test('a new version comes at once for whoever waits for it, and for somebody who writes once they pause or look elsewhere', async () => {
  vi.stubGlobal('fetch', answer)
  const type = () => fireEvent.input(document.body)
  type()
  await vi.advanceTimersByTimeAsync(100)
  // The press is later than the typing, so the reload doesn't wait for the writing to pause.
  expect(await wantOldPart()(0.1)).toBe(1)

  const reloadsWithin = wantOldPart()
  for (let count = 0; count < 10; count++) {
    // Typed at the same instant as the press, which therefore no longer counts as waiting. Each
    // round of 9 s stays below the 10 s that end writing.
    type() // they have gone on
    expect(await reloadsWithin(9)).toBe(0)
  }
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  // On a hidden page even fresh typing doesn't count as writing.
  type()
  expect(await reloadsWithin(9)).toBeGreaterThan(0)
  isHidden.mockRestore()
  type()
  expect(await reloadsWithin(9)).toBe(0)
  expect(await reloadsWithin(15)).toBeGreaterThan(0)
})
