/*
 * Tests how addresses and stored records are read, then plays a user's way through the board. The
 * board is rendered inside a small parent that keeps the record, so every press works on the
 * result of the one before.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { newLink } from './newLink'
import { ProfileWidgetsBoard } from './ProfileWidgetsBoard'
import { type ProfileWidgets, readWidgets } from './profileWidgets'

afterEach(cleanup)

test.each([
  ['github.com/ayu', 'https://github.com/ayu'],
  ['http://ayu.test', 'http://ayu.test'],
  ['Https://ayu.test', 'Https://ayu.test'],
  ['javascript:alert(1)', 'https://javascript:alert(1)'],
])('the address %s becomes %s', (typed, url) => expect(newLink(' Situs ', typed)).toMatchObject({ label: 'Situs', url }))

test('stored widgets of another shape count as missing, unknown keys ride along', () => {
  expect(readWidgets({ customNote: 'x', interests: { tags: ['a', 3] }, activity: null, wishlist: [1] })).toMatchObject({
    customNote: null,
    interests: { title: '', tags: ['a'] },
    showActivity: true,
    wishlist: [1],
  })
})

function Board({ persist }: { persist(widgets: ProfileWidgets): void }) {
  const [widgets, setWidgets] = useState(readWidgets({ wishlist: [1] }))
  // Passing the record back in is what moves the test on: without it the board would still lack a
  // note, and the second 'Tambah Widget' would open the note form again.
  const keep = (next: ProfileWidgets) => {
    persist(next)
    setWidgets(next)
  }
  return <ProfileWidgetsBoard profileWidgets={widgets} persistWidgets={keep} userColoniesList={[]} />
}

test('each change hands over the whole record once', () => {
  const persist = vi.fn<(widgets: ProfileWidgets) => void>()
  render(<Board persist={persist} />, { wrapper: I18nProvider })
  // Takes the first match, where `getByRole` would throw if several buttons had the name.
  const press = (name: string) => fireEvent.click(screen.getAllByRole('button', { name })[0] as HTMLElement)

  press('Tambah Widget')
  press('Simpan Catatan')
  expect(screen.getByRole('alert').textContent).toBe('Judul atau isi catatan diperlukan')
  fireEvent.change(screen.getByRole('textbox', { name: 'Judul Catatan' }), { target: { value: ' Target ' } })
  press('Simpan Catatan')
  // The emoji comes from the board's initial draft, and the title has lost the spaces typed around
  // it.
  expect(persist.mock.lastCall?.[0]).toMatchObject({
    customNote: { title: 'Target', content: '', emoji: '📌' },
    wishlist: [1],
  })

  press('Tambah Widget') // the next missing one: interests
  // Found once and used for all three tags, so the same input element has to stay mounted while
  // tags are added.
  const tag = screen.getByRole('textbox', { name: 'Minat & Keahlian' })
  const add = (value: string) => {
    fireEvent.change(tag, { target: { value } })
    press('+ Tambah')
  }
  add('Desain')
  add('Desain')
  expect(screen.getByRole('alert').textContent).toBe('Tag sudah ada di daftar!')
  add('desain')
  expect(persist.mock.lastCall?.[0].interests?.tags).toEqual(['Desain', 'desain'])
  // Four calls: the note, the empty interests, 'Desain' and 'desain'. The empty note and the
  // repeated 'Desain' were refused before anything was handed over.
  expect(persist).toHaveBeenCalledTimes(4)
})
