import { storedToken } from '../http'
import type { CurrentUser } from '../records'
import { readItem } from '../storage'

/** Who is signed in, for code that the session hook doesn't reach. */
export const authStore = {
  getToken: (): string | null => storedToken() || null,
  getProjectId: (): string => readItem('projectId') || 'default',
  getUser: (): Partial<CurrentUser> | null => readItem('user') ?? readItem('currentUser') ?? readItem('quorvane_current_user'),
}
