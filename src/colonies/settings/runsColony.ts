import type { Colony, CurrentUser } from '@/core/records'

/** Whom the page offers what managers do with a colony. It grants nothing: what is allowed, the service decides. */
export function runsColony({ role, ownerId }: Colony, user: CurrentUser | null): boolean {
  const isOwner = Boolean(ownerId) && String(ownerId) === String(user?.id)
  return role === 'owner' || role === 'admin' || isOwner || user?.platformRole === 'ADMIN'
}
