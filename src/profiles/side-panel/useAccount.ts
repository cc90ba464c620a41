import { useState } from 'react'
import type { User } from '@/core/records'
import { membersApi } from '@/core/services/membersApi'
import { useLoad } from '@/core/useLoad'

/** Somebody's account record, null until it has come. */
export function useAccount(userId: string): Partial<User> | null {
  const [loaded, setLoaded] = useState<{ userId: string; account: Partial<User> | null }>()
  useLoad(userId, async (isCurrent) => {
    const account = await membersApi.getUser(userId)
    if (isCurrent()) setLoaded({ userId, account })
  })
  return loaded?.userId === userId ? loaded.account : null
}
