/*
 * Plays through a save that is answered only after its form was closed and opened again. The page
 * holds each answer back until the test gives it.
 */
import { act, cleanup, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { afterEach, expect, test } from 'vitest'
import type { Reply } from '@/core/services/answers'
import { I18nProvider } from '../translation/I18nProvider'
import { SaveDialog } from './SaveDialog'

afterEach(cleanup)

/**
 * One entry for each save still waiting; `pop` answers the latest.
 */
const answers: ((reply: Reply) => void)[] = []

/**
 * With `isKept` the same dialog lives through both openings, so it has to tell them apart itself;
 * otherwise closing unmounts it.
 */
function Page({ isKept }: { isKept: boolean }) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <button type="button" onClick={() => setIsOpen(true)}>
        Ubah
      </button>
      {(isKept || isOpen) && (
        <SaveDialog
          open={isOpen}
          title="Jadwal"
          onClose={() => setIsOpen(false)}
          onSave={() => new Promise((resolve) => answers.push(resolve))}
        >
          <input aria-label="Judul" />
        </SaveDialog>
      )}
    </>
  )
}

test.each([
  ['is made anew for each opening', false],
  ['stays and is only hidden', true],
])('a late answer closes the form that asked, and not the next one, where the dialog %s', async (_, isKept) => {
  const user = userEvent.setup()
  render(<Page isKept={isKept} />, { wrapper: I18nProvider })
  const open = () => user.click(screen.getByRole('button', { name: 'Ubah' }))
  const answer = () => act(async () => answers.pop()?.({}))

  await open()
  await user.click(screen.getByRole('button', { name: 'Simpan' }))
  await user.keyboard('{Escape}')
  await open()
  await user.type(screen.getByRole('textbox'), 'Yang berikut')
  await answer()
  // The first save's answer arrives while the second form is open, which must keep both its place
  // and its text.
  expect(screen.getByRole('textbox')).toHaveProperty('value', 'Yang berikut')

  // Now the open form asks for itself, and its answer does close it.
  await user.click(screen.getByRole('button', { name: 'Simpan' }))
  await answer()
  expect(screen.queryByRole('dialog')).toBeNull()
})
