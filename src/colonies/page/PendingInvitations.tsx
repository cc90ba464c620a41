/*
 * Shows the open invitations and carries out the answers to them. Accepting and rejecting run
 * through separate requests, and the remembered ids tie the progress or problem of each request to
 * the right card. The list itself belongs to the parent, whose accept and reject take an answered
 * invitation out of it.
 */
import { MailOpen } from 'lucide-react'
import { useState } from 'react'
import type { ServerInvitation } from '@/core/records'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { toast } from '@/core/toast'
import { useRequest } from '@/ui/forms/useRequest'
import { EmptyList } from '@/ui/lists/EmptyList'
import { knownCount } from '@/ui/lists/useArrival'
import { EmptyState } from '@/ui/page/EmptyState'
import { SectionHeader } from '@/ui/page/SectionHeader'
import { useTranslation } from '../texts'
import { CardGrid } from './CardGrid'
import { InvitationCard } from './InvitationCard'
import type { Invitations } from './useInvitations'

type PendingInvitationsProps = Pick<Invitations, 'accept' | 'reject' | 'arrival' | 'refetch'> & {
  invitations: ServerInvitation[]
  requireAuth: RequireAuth
  onSelectColony(colonyId: string): void
}

/** Colonies that somebody has asked this person into. */
export function PendingInvitations({ invitations, requireAuth, onSelectColony, ...props }: PendingInvitationsProps) {
  const { t } = useTranslation()
  // There is one accepting request for all cards, so this id tells which card loads, which ones
  // are off and where the problem belongs.
  const [acceptedId, setAcceptedId] = useState('')
  // Set after a failed rejection, so that the message lands on the card that failed.
  const [rejectedId, setRejectedId] = useState('')
  const accepting = useRequest()
  // Rejections may overlap, unlike acceptances, which join lets through one at a time.
  const rejecting = useRequest({ sideBySide: true })

  const join = async (invitation: ServerInvitation) => {
    // Must come before the id is set: a second call would otherwise move the loading state to
    // another card while the first request still runs.
    if (accepting.isRunning) return
    setAcceptedId(invitation.id)
    const colony = await accepting.ask(() => props.accept(invitation), t('Gagal menerima undangan colony'))
    if (!colony) return
    toast.success(t('Berhasil bergabung dengan {{name}}! 🎉', { name: colony.name }))
    // Opens the new colony if this request still counts as open; the success toast does not depend
    // on it.
    if (accepting.isStillOpen()) onSelectColony(colony.id)
  }

  const reject = async (invitation: ServerInvitation) => {
    const answer = await rejecting.ask(() => props.reject(invitation), t('Gagal menolak undangan colony'))
    // By now a refused invitation has been put back into the list by the hook, so its card is
    // there to show the problem.
    if (!answer) setRejectedId(invitation.id)
  }

  return (
    <>
      <SectionHeader icon={MailOpen} title={t('Undangan Colony Tertunda')} count={knownCount(invitations, props.arrival)} />
      {invitations.length === 0 && (
        <EmptyList arrival={props.arrival} onRetry={props.refetch}>
          <EmptyState
            icon={<MailOpen aria-hidden />}
            title={t('Tidak Ada Undangan Tertunda')}
            description={t('Saat seseorang mengajak Anda untuk bergabung ke colony komunitas mereka, undangannya akan muncul di sini.')}
          />
        </EmptyList>
      )}
      <CardGrid>
        {invitations.map((invitation) => (
          <InvitationCard
            key={invitation.id}
            invitation={invitation}
            isAccepting={accepting.isRunning && acceptedId === invitation.id}
            isOff={accepting.isRunning && acceptedId !== invitation.id}
            problem={(acceptedId === invitation.id && accepting.problem) || (rejectedId === invitation.id && rejecting.problem) || ''}
            onAccept={() =>
              requireAuth(() => join(invitation), t('Terima Undangan'), t('Masuk ke Quorvane untuk menerima undangan colony.'))
            }
            onReject={reject}
          />
        ))}
      </CardGrid>
    </>
  )
}
