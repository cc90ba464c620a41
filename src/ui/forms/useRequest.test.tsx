/*
 * Tests what useRequest tells of an answer that comes after its form has changed. Both tests hold
 * a request open by keeping the promise's resolve function, close or unmount the form meanwhile,
 * and only then let the answer in.
 */
import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { type Refused, refused } from '@/core/services/answers'
import { listen } from '@/core/windowEvents'
import { I18nProvider } from '../translation/I18nProvider'
import { useRequest } from './useRequest'

test.each([
  ['is open all the time', [true], [], true],
  ['closes', [true], [false], false],
  ['closes and opens anew', [true], [false, true], false],
  ['has closed already', [true, false], [], false],
  ['opens only then', [false], [true], false],
])('who asks for a form that %s before the answer hears whether it is still open', async (_, before, after, isStillOpen) => {
  // The loop below renders the first value once more, which changes nothing: the effect in
  // useOpening runs again only when `isOpen` differs.
  const { result, rerender } = renderHook((isOpen) => useRequest({ isOpen }), { initialProps: before[0], wrapper: I18nProvider })
  for (const isOpen of before) rerender(isOpen)
  let answer = (_: object) => {}
  const asked = result.current.ask(() => new Promise<object>((resolve) => (answer = resolve)))
  // Closing and opening anew puts a new object in the ref, so the one noted by the request no
  // longer matches, though the form is open.
  for (const isOpen of after) rerender(isOpen)
  await act(async () => {
    answer({})
    await asked
  })
  expect(result.current.isStillOpen()).toBe(isStillOpen)
})

test('a refusal is told elsewhere once its form has closed, and the browser asks whoever leaves before the answer', async () => {
  const told: string[] = []
  const stop = listen('quorvane_refused_unseen', (text) => told.push(text))
  // `dispatchEvent` gives false when a listener has cancelled the event, so false means that the
  // browser would ask before leaving.
  const mayLeave = () => window.dispatchEvent(new Event('beforeunload', { cancelable: true }))
  const { result, unmount } = renderHook(() => useRequest(), { wrapper: I18nProvider })
  let answer = (_: Refused) => {}
  const ask = () => result.current.ask(() => new Promise<Refused>((resolve) => (answer = resolve)), 'Gagal menyimpan nama.')

  // Not awaited yet, because the request must still be running when `mayLeave` is tried.
  const seen = act(async () => void (await ask()))
  expect(mayLeave()).toBe(false)
  answer(refused('Nama sudah dipakai.'))
  await seen
  expect(mayLeave()).toBe(true)
  expect(told).toEqual([])

  const unseen = ask()
  unmount()
  expect(mayLeave()).toBe(false)
  answer(refused('Nama sudah dipakai.'))
  await unseen
  // The full stop of the failure text has become a colon, and the reason follows it.
  expect(told).toEqual(['Gagal menyimpan nama: Nama sudah dipakai.'])
  stop()
})
