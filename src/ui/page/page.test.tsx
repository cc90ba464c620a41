/*
 * Checks what the page parts show and how the search bar behaves, by drawn text, roles and focus.
 * Each test draws through `draw`, which supplies the translations, so the expected words are the
 * Indonesian ones.
 */
import { cleanup, render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { type ReactNode, useState } from 'react'
import { afterEach, expect, test } from 'vitest'
import { I18nProvider } from '../translation/I18nProvider'
import { CollapsibleSearchInput } from './CollapsibleSearchInput'
import { EmptyState } from './EmptyState'
import { FilterSheet } from './FilterSheet'
import { FilterToggleButton } from './FilterToggleButton'
import { SectionHeader } from './SectionHeader'
import { SidebarToggleButton } from './SidebarToggleButton'

// Elements left over from an earlier test would make `getByRole('button')` find several, and then
// it throws.
afterEach(cleanup)

const draw = (element: ReactNode) => render(<I18nProvider>{element}</I18nProvider>)

// The second value is the heading's whole text. A count of 0 is still shown, while a label without
// a count shows nothing.
test.each([
  [{ count: 0 }, 'Teman(0)'],
  [{ count: 3, countLabel: 'online' }, 'Teman(3 online)'],
  [{ countLabel: 'online' }, 'Teman'],
])('a section header with %o reads %s', (counter, text) => {
  expect(draw(<SectionHeader title="Teman" {...counter} />).container.textContent).toBe(text)
})

// An empty string also proves that the provider adds no element of its own.
test('without something to open there is no sidebar button', () => {
  expect(draw(<SidebarToggleButton />).container.innerHTML).toBe('')
})

test('an empty state shows its picture in place of the icon', () => {
  draw(<EmptyState title="Kosong" icon={<i>icon</i>} media={<i>media</i>} />)
  // `queryByText` gives null for what is absent, where `getByText` would throw.
  expect([screen.queryByText('icon'), screen.queryByText('media') !== null]).toEqual([null, true])
})

/**
 * The input gets its value from outside, so something has to hold the query. Held here, it is not
 * lost when the bar closes.
 */
function Search() {
  const [query, setQuery] = useState('')
  return <CollapsibleSearchInput value={query} onChange={setQuery} />
}

test('the search bar takes the focus; Escape clears it first and closes it second', async () => {
  draw(<Search />)
  const toggle = screen.getByRole('button', { name: 'Cari...' })
  await userEvent.click(toggle)
  // Keys go to whatever has the focus. The text can only arrive if opening the bar has moved the
  // focus into its field.
  await userEvent.keyboard('tenda')
  // Looked up afresh at each call, because the bar leaves the document when it closes.
  const bar = () => document.querySelector('search')
  const field = () => bar()?.querySelector('input')
  expect(field()?.value).toBe('tenda')
  await userEvent.keyboard('{Escape}')
  // After the first Escape the field is empty but still there and still focused.
  expect([field()?.value, document.activeElement]).toEqual(['', field()])
  await userEvent.keyboard('{Escape}')
  // After the second the bar is gone, and the focus is back on the button that opened it.
  expect([bar(), document.activeElement]).toEqual([null, toggle])
})

// Closing with "tenda" typed must leave the dot; clearing the search must remove it.
test('a query outlives its bar, and the button says so', async () => {
  const { container } = draw(<Search />)
  await userEvent.click(screen.getByRole('button', { name: 'Cari...' }))
  await userEvent.keyboard('tenda')
  await userEvent.click(screen.getByRole('button', { name: 'Tutup' }))
  expect(container.querySelector('[data-slot=search-dot]')).not.toBeNull()
  await userEvent.click(screen.getByRole('button', { name: 'Hapus pencarian' }))
  expect(container.querySelector('[data-slot=search-dot]')).toBeNull()
})

// The text runs on without a space because the label and the counter are separate elements:
// "Tutup" and 2 read "Tutup2". The last case shows that `label` wins over the state.
test.each([
  [{}, 'Filter'],
  [{ isOpen: true }, 'Sembunyikan Filter'],
  [{ isOpen: true, openLabel: 'Tutup', activeCount: 2 }, 'Tutup2'],
  [{ isOpen: false, closedLabel: 'Saring' }, 'Saring'],
  [{ isOpen: true, label: 'Saring' }, 'Saring'],
])('a filter button with %o reads %s', (props, text) => {
  draw(<FilterToggleButton {...props} />)
  expect(screen.getByRole('button').textContent).toBe(text)
})

// The title uses the first two values; the third says whether the reset button is expected.
test.each([
  [0, 'Saring', false],
  [2, 'Saring(2)Atur ulang', true],
])('a sheet with %i filters set offers a reset: %s', (activeFilterCount, text, hasReset) => {
  draw(<FilterSheet open onOpenChange={() => {}} title="Saring" activeFilterCount={activeFilterCount} onReset={() => {}} />)
  // The sheet's `header` element has the role `banner`. `screen` searches the whole document, so
  // it is found wherever the sheet is mounted.
  expect(screen.getByRole('banner').textContent).toBe(text)
  expect(screen.queryByRole('button', { name: 'Atur ulang' }) !== null).toBe(hasReset)
})
