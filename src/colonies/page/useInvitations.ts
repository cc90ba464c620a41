import { useEffect, useState } from 'react'
import { loadServerInvitations, loadStoredColonies, saveServerInvitations, saveStoredColonies } from '@/core/localCache'
import type { Colony, ServerInvitation } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useLoad } from '@/core/useLoad'
import { listen } from '@/core/windowEvents'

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

function keepColony(colony: Colony): void {
  const stored = loadStoredColonies()
  if (!stored.some(({ id }) => id === colony.id)) saveStoredColonies([...stored, colony])
}

/** The invitations that wait for an answer, asked for on every `occasion`. One that is being answered is gone at once, and stays away. */
export function useInvitations(occasion: string) {
  const [received, setReceived] = useState(loadServerInvitations)
  const [answeredIds, setAnsweredIds] = useState<string[]>([])
  const invitations = received.filter(({ id }) => !answeredIds.includes(id))

  const [changes, setChanges] = useState(0)
  useEffect(() => listen('quorvane_server_invites_changed', () => setChanges((count) => count + 1)), [])
  useLoad(`${occasion} ${changes}`, async (isCurrent) => {
    const list = await coloniesApi.getServerInvitations()
    if (isCurrent()) setReceived(list)
  })

  const hide = (id: string) => setAnsweredIds((ids) => [...ids, id])
  const store = (answered: string) => saveServerInvitations(invitations.filter(({ id }) => id !== answered))

  return {
    invitations,
    /** Null when the person has not joined. */
    async accept(invitation: ServerInvitation): Promise<Colony | null> {
      const answer = await coloniesApi.acceptServerInvitation(invitation.id)
      if (Object.keys(answer).length === 0) return null
      const colony = answer.hub ?? invitedColony(invitation)
      hide(invitation.id)
      store(invitation.id)
      keepColony(colony)
      return colony
    },
    async reject({ id }: ServerInvitation): Promise<void> {
      hide(id)
      await coloniesApi.rejectServerInvitation(id)
      store(id)
    },
  }
}

export type Invitations = ReturnType<typeof useInvitations>
