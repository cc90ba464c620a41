/*
 * Checks that DialogPane survives a child that throws: the failure dialog appears, can be closed,
 * and the next opening shows the real dialog. The steps depend on each other, because the test
 * changes the shared isBroken halfway.
 */
import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { Dialog, DialogContent, DialogTitle } from './Dialog'
import { DialogPane } from './DialogPane'
import { I18nProvider } from './translation/I18nProvider'

let isBroken = true

function Greeting({ isOpen }: { isOpen: boolean }) {
  // Throws while rendering, and only when open, so the page itself can be drawn before the first
  // click and after closing.
  if (isOpen && isBroken) throw new Error('A broken record')
  return (
    <Dialog open={isOpen}>
      <DialogContent>
        <DialogTitle>Halo</DialogTitle>
      </DialogContent>
    </Dialog>
  )
}

function Page() {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <button type="button" onClick={() => setIsOpen(true)}>
        Sapa
      </button>
      <DialogPane isOpen={isOpen} onClose={() => setIsOpen(false)}>
        <Greeting isOpen={isOpen} />
      </DialogPane>
    </>
  )
}

test('a dialog that fails says so, and opens the next time', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {}) // React tells of the failure
  render(<Page />, { wrapper: I18nProvider })
  await userEvent.click(screen.getByRole('button', { name: 'Sapa' }))
  await screen.findByRole('dialog', { name: 'Bagian ini tidak dapat ditampilkan' })
  // Closing goes through onClose to setIsOpen(false), so the second click is a fresh opening and
  // not a retry.
  await userEvent.click(screen.getByRole('button', { name: 'Tutup' }))
  expect(screen.queryByRole('dialog')).toBeNull()

  // Greeting reads this when it renders, so it has to change before the click.
  isBroken = false
  await userEvent.click(screen.getByRole('button', { name: 'Sapa' }))
  await screen.findByRole('dialog', { name: 'Halo' })
})
