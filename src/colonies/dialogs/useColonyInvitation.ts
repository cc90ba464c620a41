import { useState } from 'react'
import { withoutAt } from '@/core/people'
import type { Colony } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { colonyExtrasApi } from '@/core/services/colonyExtrasApi'
import { searchUsers } from '@/core/services/searchUsers'
import { refusalText } from '@/ui/forms/refusalText'
import type { Translate } from '@/ui/translation/translate'

/** What became of the last invitation; `userNotFound` is a name that nobody here bears. */
export type InvitationOutcome = { notice?: string; problem?: string; userNotFound?: string }

async function isKnown(username: string): Promise<boolean> {
  const people = await searchUsers(username)
  return people.some((person) => person.username?.toLowerCase() === username.toLowerCase())
}

export function useColonyInvitation(colony: Colony | undefined, t: Translate) {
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
    if (!colony || isInvitingUsername || !(username || userId)) return false
    setIsInvitingUsername(true)
    setInvitationOutcome({})
    const outcome = await invite(colony.id, username, userId)
    setInvitationOutcome(outcome)
    setIsInvitingUsername(false)
    return outcome.notice !== undefined
  }

  return { isInvitingUsername, invitationOutcome, setInvitationOutcome, handleInviteByUsername }
}
