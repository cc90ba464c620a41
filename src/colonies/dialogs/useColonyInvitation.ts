import { useState } from 'react'
import { withoutAt } from '@/core/people'
import { coloniesApi } from '@/core/services/coloniesApi'
import { friendsApi } from '@/core/services/friendsApi'
import type { ColonyModalsInput } from './useColonyModals'

/** What became of the last invitation; `userNotFound` is a name that nobody here bears. */
export type InvitationOutcome = { notice?: string; problem?: string; userNotFound?: string }

type Reply = Awaited<ReturnType<typeof coloniesApi.inviteUserToServer>>

async function isKnown(username: string): Promise<boolean> {
  const people = await friendsApi.searchUsers(username)
  return people.some((person) => person.username?.toLowerCase() === username.toLowerCase())
}

export function useColonyInvitation({ activeColony, t }: ColonyModalsInput) {
  const [isInviteOpen, setIsInviteOpen] = useState(false)
  const [isInvitingUsername, setIsInvitingUsername] = useState(false)
  const [invitationOutcome, setInvitationOutcome] = useState<InvitationOutcome>({})

  const noticeOf = ({ alreadyMember, alreadyInvited, success }: Reply): string | undefined => {
    if (alreadyMember) return t('Pengguna sudah menjadi anggota server ini.')
    if (alreadyInvited) return t('Undangan sudah pernah dikirim ke pengguna ini.')
    return success ? t('Undangan ke server berhasil dikirim! 📩') : undefined
  }

  const invite = async (colonyId: string, username: string, userId?: string): Promise<InvitationOutcome> => {
    const reply = await coloniesApi.inviteUserToServer(colonyId, userId, username)
    const notice = noticeOf(reply)
    if (notice) return { notice }
    const isRefused = reply.success === false
    if (isRefused && !userId && !(await isKnown(username))) return { userNotFound: username }
    return { problem: reply.message || t('Gagal mengundang pengguna. Silakan coba lagi.') }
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
