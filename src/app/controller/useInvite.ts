import { useEffect, useEffectEvent } from 'react'
import { coloniesApi } from '@/core/services/coloniesApi'
import { changeQuery, query } from '../address'

type Places = { setActiveColonyId(id: string): void; setActiveChannelId(id: string): void }

/** Joins the colony whose invite stands in the address. While signed out the code waits there for the sign-in. */
export function useInvite(userId: string | undefined, { setActiveColonyId, setActiveChannelId }: Places): void {
  const joinInvited = useEffectEvent(async () => {
    const code = query().get('invite')
    if (!code) return
    const colony = await coloniesApi.joinHub(code)
    changeQuery({ invite: null })
    if (!colony.id) return
    setActiveColonyId(colony.id)
    setActiveChannelId('')
  })
  useEffect(() => {
    if (userId) void joinInvited()
  }, [userId])
}
