import type { SectionProps } from '@/colonies/settings/SectionProps'
import { membersApi } from '@/core/services/membersApi'
import { getSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { useLoad } from '@/core/useLoad'
import { useArrival } from '@/ui/lists/useArrival'
import { useChanges } from '@/ui/lists/useChanges'

/** Looks who is in the colony now, and as what: others may have changed it, and events don't tell of all that. */
export function useLatestMembers({ activeColony: { id }, members, onUpdateMembers }: SectionProps) {
  const { occasion, refetch } = useChanges(id)
  const { arrival, onAsk, onAnswer } = useArrival(id)
  const noteChange = useLoad(occasion, async (isCurrent) => {
    onAsk()
    const answer = await membersApi.getColonyMembers(id)
    if (!isCurrent()) return
    onAnswer(answer !== null)
    if (answer) onUpdateMembers(() => answer)
  })
  useSocketEvent(getSocket(), 'COMMUNITY_MEMBER_UPDATED', noteChange)
  useSocketEvent(getSocket(), 'COMMUNITY_COLONY_UPDATED', noteChange)
  return { arrival: members.length > 0 ? 'here' : arrival, refetch } as const
}
