/*
 * Renders the sign-in dialog with callbacks that record themselves, then checks its accessible
 * name, the order of closing and signing in, and the prompt for an address. All callbacks write to
 * one shared list, so a single comparison covers both order and arguments.
 */
import { cleanup, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { ComponentProps } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { SignInDialog } from './SignInDialog'

const calls: unknown[][] = []
/**
 * Makes a callback that appends its name and arguments: note('developer') called with 2 records
 * ['developer', 2].
 */
const note =
  (name: string) =>
  (...details: unknown[]) =>
    void calls.push([name, ...details])

/**
 * Only closing and Google have defaults, and given props are spread last. A provider without a
 * handler here therefore takes the dialog's fallback path.
 */
function open(props: Partial<ComponentProps<typeof SignInDialog>> = {}) {
  render(
    <I18nProvider>
      <SignInDialog isOpen onClose={note('close')} onGoogleSignIn={note('google')} {...props} />
    </I18nProvider>,
  )
}
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }))

// Emptied in place, because the callbacks hold on to this very array.
beforeEach(() => {
  calls.length = 0
})
afterEach(cleanup)

// The getBy lookups throw when nothing matches, so they are the assertions. The first dialog is
// unmounted before the second opens, and the empty title shows that '' counts as no title.
test('it names the feature that asked, else itself', () => {
  open({ featureTitle: 'Gabung Colony & Komunitas' })
  screen.getByRole('dialog', { name: 'Gabung Colony & Komunitas' })
  screen.getByText(/^Pilih akun untuk melanjutkan/)
  cleanup()
  open({ featureTitle: '' })
  screen.getByRole('dialog', { name: 'Masuk ke Quorvane' })
})

// Closing is merely recorded and isOpen stays true, so the same dialog can be pressed again and
// again. The last two entries come from the "later" button and the Escape key, which start no
// sign-in.
test('it closes before a sign-in starts', async () => {
  open({ onOktaSignIn: note('okta'), onSsoLogin: note('mail'), onDevMockLogin: note('developer') })
  await press('Lanjutkan dengan Google')
  await press('Lanjutkan dengan Okta')
  await press('Dev Admin')
  await press('Nanti Saja')
  await userEvent.keyboard('{Escape}')
  expect(calls).toEqual([['close'], ['google'], ['close'], ['okta'], ['close'], ['developer', 2], ['close'], ['close']])
})

// Spaces around an address are trimmed, text without "@" is dropped, and null stands for a
// cancelled prompt. In the last two cases the dialog has still closed.
test.each([
  [' ayu@office.example ', [['close'], ['mail', 'ayu@office.example', undefined, 'Microsoft Entra ID']]],
  ['ayu', [['close']]],
  [null, [['close']]],
])('a provider without a way of its own asks for an address: %j', async (typed, expected) => {
  vi.stubGlobal('prompt', () => typed)
  open({ onSsoLogin: note('mail') })
  await press('Lanjutkan dengan Microsoft')
  expect(calls).toEqual(expected)
})
