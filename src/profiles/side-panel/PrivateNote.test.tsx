/*
 * Checks that a private note is stored per author and person, survives `clearBrowser`, and follows
 * a change made in another tab.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import { clearBrowser } from '@/core/session/clearBrowser'
import { itemKey, writeItem } from '@/core/storage'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { PrivateNote } from './PrivateNote'

afterEach(cleanup)

function noteOf(ownId: string, userId: string) {
  // Unmounts the previous note first: `getByRole` throws when it finds two textboxes.
  cleanup()
  render(<PrivateNote ownId={ownId} userId={userId} />, { wrapper: I18nProvider })
  return screen.getByRole<HTMLTextAreaElement>('textbox')
}

test('a note outlives a sign-out, and is there for nobody but its author', () => {
  fireEvent.change(noteOf('ayu', 'bima'), { target: { value: 'Pinjam lensa 35 mm' } })
  clearBrowser()
  expect(noteOf('citra', 'bima').value).toBe('')
  expect(noteOf('ayu', 'citra').value).toBe('')
  expect(noteOf('ayu', 'bima').value).toBe('Pinjam lensa 35 mm')
})

test('a note that is written on in another tab shows here, so that the next word adds to it', () => {
  const note = noteOf('ayu', 'bima')
  writeItem('quorvane_user_note', 'Ulang tahun 3 Mei', 'ayu_bima')
  // Browsers send `storage` events only to the other tabs, so the test dispatches one itself,
  // inside `act` so that React has redrawn before the value is read.
  act(() => void window.dispatchEvent(new StorageEvent('storage', { key: itemKey('quorvane_user_note', 'ayu_bima') })))
  expect(note.value).toBe('Ulang tahun 3 Mei')
})
