import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { I18nProvider } from '../translation/I18nProvider'
import { useRequest } from './useRequest'

test.each([
  ['is open all the time', [true], [], true],
  ['closes', [true], [false], false],
  ['closes and opens anew', [true], [false, true], false],
  ['has closed already', [true, false], [], false],
  ['opens only then', [false], [true], false],
])('who asks for a form that %s before the answer hears whether it is still open', async (_, before, after, isStillOpen) => {
  const { result, rerender } = renderHook((isOpen) => useRequest({ isOpen }), { initialProps: before[0], wrapper: I18nProvider })
  for (const isOpen of before) rerender(isOpen)
  let answer = (_: object) => {}
  const asked = result.current.ask(() => new Promise<object>((resolve) => (answer = resolve)))
  for (const isOpen of after) rerender(isOpen)
  await act(async () => {
    answer({})
    await asked
  })
  expect(result.current.isStillOpen()).toBe(isStillOpen)
})
