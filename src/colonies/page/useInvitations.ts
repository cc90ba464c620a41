/*
 * Keeps the waiting invitations, starting from the local cache and replacing them with the
 * server's answer. What was received and what was answered are held apart, and the shown list is
 * the difference. Accepting also puts the colony into the stored ones, while rejecting hides first
 * and undoes that if refused.
 */
import { useEffect, useState } from 'react'
import { loadServerInvitations, loadStoredColonies, saveServerInvitations, saveStoredColonies } from '@/core/localCache'
import type { Colony, ServerInvitation } from '@/core/records'
import { isRefused, type Refused, type Reply } from '@/core/services/answers'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useLoad } from '@/core/useLoad'
import { listen } from '@/core/windowEvents'
import { useArrival } from '@/ui/lists/useArrival'

/** What an accepted invitation tells of its colony, for an answer that doesn't bring the record. */
const invitedColony = ({ serverId, serverName, serverDescription, serverIconUrl, membersCount }: ServerInvitation): Colony => ({
  id: serverId,
  name: serverName,
  description: serverDescription,
  initials: serverName.slice(0, 2).toUpperCase(),
  iconType: 'initials',
  iconUrl: serverIconUrl,
  role: 'member',
  membersCount: (membersCount || 1) + 1,
})

/**
 * Appends the colony unless its id is already stored; an existing record is left as it is.
 */
function keepColony(colony: Colony): void {
  const stored = loadStoredColonies()
  if (!stored.some(({ id }) => id === colony.id)) saveStoredColonies([...stored, colony])
}

/** The invitations that wait for an answer, asked for on every `occasion`. One that is being answered is gone at once, and stays away. */
export function useInvitations(occasion: string) {
  // Passed as a function, so the cache is read for the first render and not on later ones.
  const [received, setReceived] = useState(loadServerInvitations)
  // Kept apart from received, so a reload that still brings an answered invitation does not show
  // it again.
  const [answeredIds, setAnsweredIds] = useState<string[]>([])
  const invitations = received.filter(({ id }) => !answeredIds.includes(id))

  const { arrival, onAsk, onAnswer } = useArrival(occasion)
  const [rounds, setRounds] = useState(0)
  const refetch = () => setRounds((count) => count + 1)
  useEffect(() => listen('quorvane_server_invites_changed', () => setRounds((count) => count + 1)), [])
  // The key holds the round as well, so raising the counter loads again within the same occasion.
  useLoad(`${occasion} ${rounds}`, async (isCurrent) => {
    onAsk()
    const list = await coloniesApi.loadServerInvitations()
    // An answer overtaken by a newer load is dropped here, before it can change anything.
    if (!isCurrent()) return
    onAnswer(list !== null)
    // A null answer leaves the earlier list in place.
    if (list) setReceived(list)
  })

  const hide = (id: string) => setAnsweredIds((ids) => [...ids, id])
  const store = (answered: string) => saveServerInvitations(invitations.filter(({ id }) => id !== answered))

  return {
    invitations,
    arrival,
    refetch,
    // Nothing is hidden or stored until the server agrees, so after a refusal the card is still
    // there. If the answer brings no colony, one is built from the invitation, counting the new
    // member: 12 becomes 13, and an unknown count becomes 2.
    async accept(invitation: ServerInvitation): Promise<Colony | Refused> {
      const answer = await coloniesApi.acceptServerInvitation(invitation.id)
      if (isRefused(answer)) return answer
      const colony = answer.hub ?? invitedColony(invitation)
      hide(invitation.id)
      store(invitation.id)
      keepColony(colony)
      return colony
    },
    async reject({ id }: ServerInvitation): Promise<Reply> {
      hide(id)
      const answer = await coloniesApi.rejectServerInvitation(id)
      // Takes the id out again, which brings the invitation back into the shown list.
      if (isRefused(answer)) setAnsweredIds((ids) => ids.filter((one) => one !== id))
      else store(id)
      return answer
    },
  }
}

export type Invitations = ReturnType<typeof useInvitations>
