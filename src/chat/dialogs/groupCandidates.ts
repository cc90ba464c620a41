import type { CurrentUser, Friend } from '@/core/records'

const placeholderIds = ['u1', 'u2']
const placeholderNames = ['', 'pengguna', 'pengguna quorvane', 'user', 'direct message', 'teman']

const plain = (text?: string | null): string => text?.trim().toLowerCase() ?? ''
const isSame = (a?: string | null, b?: string | null): boolean => plain(a) !== '' && plain(a) === plain(b)

/** The reader may stand in an old list under another id. A namesake is somebody else. */
const isReader = (friend: Friend, user: CurrentUser | null): boolean =>
  String(friend.id) === user?.id || isSame(friend.email, user?.email) || isSame(friend.username, user?.username)

/** Whom a group conversation can begin with: each real friend once, as the first list that names them has them. */
export function groupCandidates(lists: Friend[][], user: CurrentUser | null): Friend[] {
  const candidates = new Map<string, Friend>()
  for (const friend of lists.flat()) {
    const id = String(friend.id ?? '')
    const isReal = id !== '' && !placeholderIds.includes(id) && !placeholderNames.includes(plain(friend.name))
    if (isReal && !isReader(friend, user) && !candidates.has(id)) candidates.set(id, { ...friend, id })
  }
  return [...candidates.values()]
}
