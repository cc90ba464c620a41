/*
 * Tests the form select and the context menu through what a person meets: roles, names, shown text
 * and reported values. The select tests share one option list and open it by keyboard; the last
 * test checks where a submenu lands in the document. Each test starts from an emptied page,
 * because the queries search the whole screen and a leftover field would make them ambiguous.
 */
import { cleanup, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ContextMenu, ContextMenuTrigger } from './ContextMenu'
import { ContextMenuContent, ContextMenuSub, ContextMenuSubContent, ContextMenuSubTrigger } from './ContextMenuContent'
import { FormSelect } from './FormSelect'
import { I18nProvider } from './translation/I18nProvider'

beforeEach(() => {
  // What this test's document cannot do: it has no layout.
  Object.assign(Element.prototype, { hasPointerCapture: () => false, scrollIntoView: () => {} })
})
afterEach(() => {
  cleanup()
})

const options = [
  { value: '', label: 'Tanpa kategori' },
  { value: 'news', label: 'Berita', description: 'Kabar terbaru' },
  { value: 'old', label: 'Arsip', disabled: true },
]

/**
 * Opens the list with Enter on the focused field, then clicks the option by its accessible name.
 * It expects exactly one combobox on the screen and a closed list.
 */
async function choose(label: string) {
  screen.getByRole('combobox').focus()
  await userEvent.keyboard('{Enter}')
  await userEvent.click(screen.getByRole('option', { name: label }))
}

test('"none" is a choice like any other: it is shown, and reported as the empty text', async () => {
  const told: string[] = []
  render(
    <FormSelect
      label="Kategori"
      options={options}
      defaultValue=""
      onChange={(value) => told.push(`change ${value}`)}
      onValueChange={(value) => told.push(`value ${value}`)}
    />,
    { wrapper: I18nProvider },
  )
  const field = screen.getByRole('combobox', { name: 'Kategori' })
  expect(field.textContent).toBe('Tanpa kategori')
  await choose('Berita')
  expect(field.textContent).toBe('Berita')
  await choose('Tanpa kategori')
  expect(field.textContent).toBe('Tanpa kategori')
  // Both callbacks hear of each choice, `onChange` first. The field has only a `defaultValue`, so
  // it changes its text by itself.
  expect(told).toEqual(['change news', 'value news', 'change ', 'value '])
})

test('a select with a value shows only what its owner passes; without one it shows the placeholder', async () => {
  const { rerender } = render(<FormSelect options={options} value="news" />, { wrapper: I18nProvider })
  // The choice is made, but the owner goes on passing `news`, so the field must still say Berita.
  await choose('Tanpa kategori')
  expect(screen.getByRole('combobox').textContent).toBe('Berita')
  // The new key mounts a fresh field instead of updating the old one. `slice(1)` takes out Tanpa
  // kategori, so the passed value matches no option and the placeholder appears.
  rerender(<FormSelect key="new" options={options.slice(1)} value="" />)
  expect(screen.getByRole('combobox').textContent).toBe('Pilih opsi...')
})

test('an error takes the place of the description, and the field is announced with it', () => {
  render(<FormSelect label="Kategori" required options={options} description="Boleh kosong." error="Pilih satu." />, {
    wrapper: I18nProvider,
  })
  const field = screen.getByRole('combobox')
  expect(screen.queryByText('Boleh kosong.')).toBeNull()
  // Follows `aria-describedby` to the element it names, which proves that the error is tied to the
  // field and not merely visible near it. The lookup takes the attribute as a single id, so a list
  // of several would find nothing.
  expect(document.getElementById(field.getAttribute('aria-describedby') ?? '')?.textContent).toBe('Pilih satu.')
  expect(field.getAttribute('aria-invalid')).toBe('true')
})

test('the submenu of a context menu stands outside the clipped menu', () => {
  render(
    <ContextMenu>
      <ContextMenuTrigger>Pesan</ContextMenuTrigger>
      <ContextMenuContent>
        <ContextMenuSub open>
          <ContextMenuSubTrigger>Reaksi</ContextMenuSubTrigger>
          <ContextMenuSubContent>Setuju</ContextMenuSubContent>
        </ContextMenuSub>
      </ContextMenuContent>
    </ContextMenu>,
  )
  // The event has to bubble, since React listens at the root of its tree. It is dispatched by
  // hand, so the menu may be drawn a little later, hence the waiting below.
  screen.getByText('Pesan').dispatchEvent(new MouseEvent('contextmenu', { bubbles: true }))
  return vi.waitFor(() => {
    const submenu = screen.getByText('Setuju')
    // No ancestor is the menu's content: the submenu has been put elsewhere in the document, where
    // the menu's clipping can't cut it off.
    expect(submenu.closest('[data-slot="context-menu-content"]')).toBeNull()
  })
})
