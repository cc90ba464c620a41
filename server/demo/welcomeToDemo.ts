import type { Account } from '../store/rows'
import type { Store } from '../store/Store'
import { demoColonyId, pendakiNusantara } from './pendakiNusantara'

/** The demo community takes everybody in, and leaves a few messages for them to find. */
export function welcomeToDemo(store: Store, { id: userId, platformRole, createdAt: joinedAt }: Account): void {
  if (!store.colonies.get(demoColonyId)) return
  const role = platformRole === 'ADMIN' ? 'admin' : 'member'
  store.members.add({ id: `${demoColonyId}:${userId}`, colonyId: demoColonyId, userId, role, roleId: null, joinedAt })
  for (const { id: channelId, unread = 0 } of Object.values(pendakiNusantara.channels).flat()) {
    const lastRead = store.messages.latest({ channelId }, unread + 1)[unread]
    if (unread > 0 && lastRead) store.readMarks.add({ id: `${channelId}:${userId}`, channelId, userId, readAt: lastRead.createdAt })
  }
}
