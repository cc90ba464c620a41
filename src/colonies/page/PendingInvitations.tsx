import { MailOpen } from 'lucide-react'
import { useState } from 'react'
import type { ServerInvitation } from '@/core/records'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { toast } from '@/core/toast'
import { EmptyState } from '@/ui/page/EmptyState'
import { SectionHeader } from '@/ui/page/SectionHeader'
import type { Translate } from '@/ui/translation/translate'
import { CardGrid } from './CardGrid'
import { InvitationCard } from './InvitationCard'
import type { Invitations } from './useInvitations'

type PendingInvitationsProps = Pick<Invitations, 'accept' | 'reject'> & {
  invitations: ServerInvitation[]
  requireAuth: RequireAuth
  onSelectColony(colonyId: string): void
  t: Translate
}

/** Colonies that somebody has asked this person into. */
export function PendingInvitations({ invitations, accept, reject, requireAuth, onSelectColony, t }: PendingInvitationsProps) {
  const [acceptingId, setAcceptingId] = useState('')
  const [failedId, setFailedId] = useState('')

  const join = async (invitation: ServerInvitation) => {
    if (acceptingId) return
    setFailedId('')
    setAcceptingId(invitation.id)
    const colony = await accept(invitation)
    setAcceptingId('')
    if (!colony) return setFailedId(invitation.id)
    toast.success(t('Berhasil bergabung dengan {{name}}! 🎉', { name: colony.name }))
    onSelectColony(colony.id)
  }

  return (
    <>
      <SectionHeader icon={MailOpen} title={t('Undangan Colony Tertunda')} count={invitations.length} />
      {invitations.length === 0 && (
        <EmptyState
          icon={<MailOpen aria-hidden />}
          title={t('Tidak Ada Undangan Tertunda')}
          description={t('Saat seseorang mengajak Anda untuk bergabung ke colony komunitas mereka, undangannya akan muncul di sini.')}
        />
      )}
      <CardGrid>
        {invitations.map((invitation) => (
          <InvitationCard
            key={invitation.id}
            invitation={invitation}
            isAccepting={acceptingId === invitation.id}
            problem={failedId === invitation.id ? t('Gagal menerima undangan colony') : ''}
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
