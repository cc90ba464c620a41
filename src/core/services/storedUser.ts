import type { CurrentUser } from '../records'
import { readItem } from '../storage'

const storedUsers = () => [readItem('quorvane_current_user'), readItem('user'), readItem('currentUser')]

/** Whoever signed in last on this device. */
export const readStoredUser = (): Partial<CurrentUser> | null => storedUsers().find(Boolean) ?? null
