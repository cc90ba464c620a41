/*
 * Asks for a reason and bans one member from a colony. Confirming sends the request through
 * useRequest, which supplies the running state and the problem text. On success a toast appears
 * and onBanned gets the member; a refusal leaves the dialog as it is, with the problem below the
 * field.
 */
import { Ban } from 'lucide-react'
import { useState } from 'react'
import type { Person } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { toast } from '@/core/toast'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { TextField } from '@/ui/TextField'
import { useTranslation } from './texts'

type BanMemberDialogProps = { colonyId: string; member: Person; onClose(): void; onBanned(member: Person): void }

export function BanMemberDialog({ colonyId, member, onClose, onBanned }: BanMemberDialogProps) {
  const { t } = useTranslation()
  // The translated default is worked out once, on mount, and can be edited like typed text.
  const [reason, setReason] = useState(() => t('Melanggar aturan colony'))
  const banning = useRequest()

  const ban = async () => {
    const { id: userId, name: userName, email: userEmail } = member
    const request = () => coloniesApi.banUser(colonyId, { userId, userName, userEmail, reason })
    // A falsy answer means that the ban didn't go through. Returning here keeps the typed reason
    // for another try and spares the parent a false onBanned.
    if (!(await banning.ask(request, t('Permintaan ini ditolak.')))) return
    toast.success(t('{{name}} telah diblokir dari colony 🚫', { name: userName }))
    // onClose isn't called after a ban, so the parent has to take the dialog away in onBanned.
    onBanned(member)
  }

  return (
    <ConfirmDialog
      open
      onClose={onClose}
      className="sm:max-w-md"
      icon={<Ban aria-hidden className="size-4.5 shrink-0 text-danger-text" />}
      title={t('Blokir Anggota dari Colony')}
      description={t(
        'Apakah Anda yakin ingin memblokir {{name}}? Pengguna ini akan dikeluarkan dan tidak dapat bergabung kembali menggunakan link undangan.',
        { name: member.name },
      )}
      confirmLabel={t('Blokir & Keluarkan')}
      isLoading={banning.isRunning}
      onConfirm={ban}
    >
      <TextField
        label={t('Alasan Pemblokiran')}
        placeholder={t('cth: Melanggar aturan komunitas / spam...')}
        value={reason}
        onChange={({ target }) => setReason(target.value)}
      />
      <FormProblem text={banning.problem} />
    </ConfirmDialog>
  )
}
