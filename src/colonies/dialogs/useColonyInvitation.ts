import { useEffect, useState } from 'react'
import { withoutAt } from '@/core/people'
import { isRefused } from '@/core/services/answers'
import { colonyExtrasApi } from '@/core/services/colonyExtrasApi'
import { friendsApi } from '@/core/services/friendsApi'
import { listen } from '@/core/windowEvents'
import { refusalText } from '@/ui/forms/refusalText'
import type { ColonyModalsInput } from './ColonyModalsInput'

/** What became of the last invitation; `userNotFound` is a name that nobody here bears. */
export type InvitationOutcome = { notice?: string; problem?: string; userNotFound?: string }

async function isKnown(username: string): Promise<boolean> {
  const people = await friendsApi.searchUsers(username)
  return people.some((person) => person.username?.toLowerCase() === username.toLowerCase())
}

export function useColonyInvitation({ activeColony, t }: ColonyModalsInput) {
  const [isInviteOpen, setIsInviteOpen] = useState(false)
  useEffect(() => listen('quorvane_open_invite', () => setIsInviteOpen(true)), [])
  const [isInvitingUsername, setIsInvitingUsername] = useState(false)
  const [invitationOutcome, setInvitationOutcome] = useState<InvitationOutcome>({})

  const invite = async (colonyId: string, username: string, userId?: string): Promise<InvitationOutcome> => {
    const reply = await colonyExtrasApi.inviteUserToServer(colonyId, userId, username)
    if (isRefused(reply)) {
      if (!userId && !reply.isUnanswered && !(await isKnown(username))) return { userNotFound: username }
      return { problem: refusalText(reply, t, t('Gagal mengundang pengguna. Silakan coba lagi.')) }
    }
    if (reply.alreadyMember) return { notice: t('Pengguna sudah menjadi anggota server ini.') }
    if (reply.alreadyInvited) return { notice: t('Undangan sudah pernah dikirim ke pengguna ini.') }
    return { notice: t('Undangan ke server berhasil dikirim! 📩') }
  }

  /** Answers whether the person is now invited, or belongs to the colony already. */
  const handleInviteByUsername = async (typed: string, userId?: string): Promise<boolean> => {
    const username = withoutAt(typed)
    if (!activeColony || isInvitingUsername || !(username || userId)) return false
    setIsInvitingUsername(true)
    setInvitationOutcome({})
    const outcome = await invite(activeColony.id, username, userId)
    setInvitationOutcome(outcome)
    setIsInvitingUsername(false)
    return outcome.notice !== undefined
  }

  return { isInviteOpen, setIsInviteOpen, isInvitingUsername, invitationOutcome, setInvitationOutcome, handleInviteByUsername }
}
