/*
 * Checks that the answer to a delete request shows up only in the dialog that asked for it. The
 * test holds each answer back and gives it by hand, before and after the dialog has moved on to
 * another category.
 */
import { act, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test } from 'vitest'
import { type Refused, refused } from '@/core/services/answers'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { DeleteCategoryDialog } from './DeleteCategoryDialog'

test('a refusal stands under its own question, and under no later one', async () => {
  let answer = (_: Refused) => {}
  // Each request puts its own resolve into answer, so calling answer settles the latest one.
  const request = () => new Promise<Refused>((resolve) => (answer = resolve))
  const about = (name?: string) => (
    <DeleteCategoryDialog category={name ? { id: name, name } : null} onClose={() => {}} onDeleteCategory={request} />
  )
  const { rerender } = render(about('RUTE'), { wrapper: I18nProvider })
  const press = () => userEvent.click(screen.getByRole('button', { name: 'Hapus' }))
  await press()
  await act(async () => answer(refused('RUTE masih dipakai')))
  expect(screen.getByText('RUTE masih dipakai')).toBeDefined()

  await press()
  // Without a category the dialog closes while its request still runs, and then opens for another
  // one.
  rerender(about())
  rerender(about('ALAT'))
  await act(async () => answer(refused('RUTE masih dipakai')))
  expect(screen.getByRole('dialog').textContent).toContain('ALAT')
  expect(screen.queryByText('RUTE masih dipakai')).toBeNull()
})
