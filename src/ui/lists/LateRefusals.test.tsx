/*
 * Follows one refused card from the outbox to the screen: two changes are written, both are
 * refused when the waiting ones are sent, and the notice is then looked at by two people in turn.
 * The steps build on each other, since the changes left on the shelf by the first half are what
 * the second half shows, copies and finally clears.
 */
import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, test, vi } from 'vitest'
import { unsentListChanges } from '@/core/outbox/listChangeShelf'
import { sendAllWaiting } from '@/core/outbox/startOutbox'
import { assignmentsApi, type NewAssignment } from '@/core/services/assignmentsApi'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { I18nProvider } from '../translation/I18nProvider'
import { LateRefusals } from './LateRefusals'

const notices = () => screen.queryAllByRole('alert').map(({ textContent }) => textContent)
/**
 * The user is put into storage before rendering, so that the component finds this person from its
 * first draw on.
 */
const showFor = (id: string) => {
  localStorage.setItem('quorvane_current_user', JSON.stringify({ id }))
  return render(<LateRefusals list="cards" />, { wrapper: I18nProvider })
}

test('what was written in a card that is refused after an outage can be copied by its author, until they have read why', async () => {
  signIn()
  const { replies } = fakeService()
  await assignmentsApi.createAssignment({ title: 'Tenda', description: 'Dua, untuk hujan' } as NewAssignment)
  // The new card has no id from the service yet, so the change that follows names it by the record
  // id of the one already on the shelf.
  await assignmentsApi.updateAssignment(unsentListChanges()[0]?.recordId ?? '', { columnId: 'done' })
  replies['*'] = refuse(403, 'Papan ini terkunci.')
  sendAllWaiting()
  // Sending goes on in the background; the notices are looked at only after both changes have been
  // refused.
  await vi.waitFor(() => expect(unsentListChanges().map(({ delivery }) => delivery)).toEqual(['refused', 'refused']))

  showFor('budi').unmount()
  expect(notices()).toEqual([])
  showFor('ayu')
  // Two refused changes of the same card make one notice, and it still carries the title from the
  // first.
  expect(notices()).toEqual([expect.stringContaining('Tenda: Papan ini terkunci.')])
  const user = userEvent.setup()
  await user.click(screen.getByRole('button', { name: 'Salin' }))
  expect(await navigator.clipboard.readText()).toBe('Tenda\n\nDua, untuk hujan')

  // Closing must clear the shelf as well as the screen, or the notice would be back at the next
  // visit.
  await user.click(screen.getByRole('button', { name: 'Tutup' }))
  expect([notices(), unsentListChanges()]).toEqual([[], []])
})
