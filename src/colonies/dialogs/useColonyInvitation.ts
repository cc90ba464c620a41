/*
 * Invites somebody to a colony by name or id and keeps the outcome for the dialog.
 * `handleInviteByUsername` strips the name, runs `invite` through the request and stores what
 * comes back; when nothing does, the outcome stays empty and the request's problem speaks instead.
 * Both are merged on return, so setting an outcome from outside clears the request's problem
 * first.
 */
import { useState } from 'react'
import { withoutAt } from '@/core/people'
import type { Colony } from '@/core/records'
import { isRefused, type Refused } from '@/core/services/answers'
import { colonyExtrasApi } from '@/core/services/colonyExtrasApi'
import { searchUsers } from '@/core/services/searchUsers'
import { useRequest } from '@/ui/forms/useRequest'
import type { Translate } from '@/ui/translation/translate'

/** What became of the last invitation; `userNotFound` is a name that nobody here bears. */
export type InvitationOutcome = { notice?: string; problem?: string; userNotFound?: string }

/**
 * Looks for the same name in any letter case, as a search may bring near ones: 'Ann' matches 'ann'
 * but not 'anna'. When no list comes, the name counts as known, and the refusal itself is shown.
 */
async function isKnown(username: string): Promise<boolean> {
  const people = await searchUsers(username)
  return people?.some((person) => person.username?.toLowerCase() === username.toLowerCase()) ?? true // nobody has said otherwise
}

export function useColonyInvitation(colony: Colony | undefined, t: Translate) {
  const [outcome, setOutcome] = useState<InvitationOutcome>({})
  const inviting = useRequest()

  const invite = async (colonyId: string, username: string, userId?: string): Promise<InvitationOutcome | Refused> => {
    const reply = await colonyExtrasApi.inviteUserToServer(colonyId, userId, username)
    // The name is looked up only after an answered refusal without a user id; otherwise the
    // refusal goes back as it is.
    if (isRefused(reply)) return userId || reply.isUnanswered || (await isKnown(username)) ? reply : { userNotFound: username }
    if (reply.alreadyMember) return { notice: t('Pengguna sudah menjadi anggota colony ini.') }
    if (reply.alreadyInvited) return { notice: t('Undangan sudah pernah dikirim ke pengguna ini.') }
    return { notice: t('Undangan ke colony berhasil dikirim! 📩') }
  }

  const setInvitationOutcome = (next: InvitationOutcome) => {
    inviting.setProblem('')
    setOutcome(next)
  }

  /** Answers whether the person is now invited, or belongs to the colony already. */
  const handleInviteByUsername = async (typed: string, userId?: string): Promise<boolean> => {
    const username = withoutAt(typed)
    if (!colony || inviting.isRunning || !(username || userId)) return false
    setOutcome({})
    const failure = t('Gagal mengundang pengguna. Silakan coba lagi.')
    const reached = await inviting.ask(() => invite(colony.id, username, userId), failure)
    setOutcome(reached ?? {})
    // An unknown name also comes back as an outcome, but without a notice, so it gives false.
    return reached?.notice !== undefined
  }

  return {
    isInvitingUsername: inviting.isRunning,
    invitationOutcome: { problem: inviting.problem, ...outcome },
    setInvitationOutcome,
    handleInviteByUsername,
  }
}
