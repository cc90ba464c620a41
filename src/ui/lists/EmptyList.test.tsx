/*
 * Checks what `EmptyList` says as a list from `useServiceList` is waited for, fails, is asked for
 * again, arrives empty and is dropped at logout. The test holds each answer back until it chooses
 * to give it, so the moments in between can be looked at too.
 */
import { act, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test } from 'vitest'
import { announce } from '@/core/windowEvents'
import { I18nProvider } from '../translation/I18nProvider'
import { EmptyList } from './EmptyList'
import { useServiceList } from './useServiceList'

/**
 * Null stands for a list that could not be loaded, an empty array for one that came with nothing
 * in it.
 */
type Answer = { id: string }[] | null

function List({ load }: { load(): Promise<Answer> }) {
  const { arrival, refetch } = useServiceList('start', load)
  return (
    <EmptyList arrival={arrival} onRetry={refetch}>
      <p>Belum ada apa-apa</p>
    </EmptyList>
  )
}

test('an empty list says so only once it has come, and offers another try when it did not', async () => {
  // Each call of `load` adds its resolver here, and `answer` takes the last one off.
  const answers: ((list: Answer) => void)[] = []
  const load = () => new Promise<Answer>((resolve) => answers.push(resolve))
  // The async `act` lets React finish the updates that follow the promise before anything is
  // checked.
  const answer = (list: Answer) => act(async () => answers.pop()?.(list))
  render(<List load={load} />, { wrapper: I18nProvider })
  const isSaidEmpty = () => screen.queryByText('Belum ada apa-apa') !== null
  // Still waiting: neither the empty text nor an alert.
  expect([isSaidEmpty(), screen.queryByRole('alert')]).toEqual([false, null])

  await answer(null)
  expect([isSaidEmpty(), screen.getByRole('alert').textContent]).toEqual([false, expect.stringContaining('tidak dapat dimuat')])
  await userEvent.click(screen.getByRole('button', { name: 'Coba lagi' }))
  expect([isSaidEmpty(), screen.queryByRole('alert')]).toEqual([false, null])
  await answer([])
  expect(isSaidEmpty()).toBe(true)

  act(() => announce('quorvane_logout'))
  expect(isSaidEmpty()).toBe(false)
})
