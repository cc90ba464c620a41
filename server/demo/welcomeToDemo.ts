import type { Account } from '../store/rows'
import type { Store } from '../store/Store'
import { leaveUnread } from './leaveUnread'
import { demoColonyId, pendakiNusantara } from './pendakiNusantara'

/** The demo community takes everybody in, and leaves a few messages for them to find. */
export function welcomeToDemo(store: Store, { id: userId, platformRole, createdAt: joinedAt }: Account): void {
  if (!store.colonies.get(demoColonyId)) return
  const role = platformRole === 'ADMIN' ? 'admin' : 'member'
  store.members.add({ id: `${demoColonyId}:${userId}`, colonyId: demoColonyId, userId, role, roleId: null, joinedAt })
  for (const { id, unread } of Object.values(pendakiNusantara.channels).flat()) leaveUnread(store, id, userId, unread)
}
