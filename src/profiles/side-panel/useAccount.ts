/*
 * Loads the account and the profile separately, so neither waits for the other, and merges both
 * into one state stamped with the `userId` they belong to.
 */
import { useState } from 'react'
import type { User } from '@/core/records'
import { membersApi } from '@/core/services/membersApi'
import { profileApi, type UserProfile } from '@/core/services/profileApi'
import { occasionOf, useLoad } from '@/core/useLoad'
import { useReturns } from '@/core/useReturns'

type Known = { account?: Partial<User> | null; profile?: UserProfile | null }

/** Somebody's account record and their profile, each undefined until it has come, and null when it didn't. */
export function useAccount(userId: string): Known {
  const [loaded, setLoaded] = useState<Known & { userId: string }>({ userId })
  // Parts of the same person are merged; whatever belongs to another is dropped, since spreading
  // `false` adds nothing.
  const take = (part: Known) => setLoaded((latest) => ({ ...(latest.userId === userId && latest), userId, ...part }))
  useLoad(userId, async (isCurrent) => {
    const account = await membersApi.getUser(userId)
    if (isCurrent()) take({ account })
  })
  useLoad(occasionOf(userId, useReturns()), async (isCurrent) => {
    const profile = await profileApi.loadProfileOf(userId)
    if (isCurrent() && (profile || !loaded.profile)) take({ profile })
  })
  // Right after `userId` changes, the state still holds the last person, who must not be shown
  // under the new id.
  return loaded.userId === userId ? loaded : {}
}
