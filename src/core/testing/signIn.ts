import { forgetUnsent } from '../outbox/unsentRecords'
import { writeItem } from '../storage'

/** Starts from an empty browser in which this person is signed in. */
export function signIn(
  user: { id: string } & Record<string, unknown> = { id: 'ayu', name: 'Ayu Lestari', email: 'ayu@quorvane.test' },
): void {
  localStorage.clear()
  forgetUnsent()
  writeItem('token', 'token')
  writeItem('quorvane_current_user', user)
}
