/*
 * Creates an invite link from two choices, its lifetime and its number of uses. The lifetime
 * becomes a point in time only when `create` runs, so a dialog left open for a while doesn't
 * shorten it. The answer goes back to `SaveDialog`, and an invite that was not refused goes to the
 * parent too.
 */
import { useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import type { Invite } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { coloniesApi } from '@/core/services/coloniesApi'
import { FormSelect } from '@/ui/FormSelect'
import { SaveDialog } from '@/ui/forms/SaveDialog'
import { inviteLimits } from '../../invites/inviteLimits'
import { useTranslation } from '../texts'

/**
 * `value` is what the select works with, `days` what `create` counts with; null stands for no
 * expiry.
 */
const expiries: { value: string; label: KnownText; days: number | null }[] = [
  { value: '1d', label: '24 Hours', days: 1 },
  { value: '7d', label: '7 Days', days: 7 },
  { value: '30d', label: '30 Days', days: 30 },
  { value: 'never', label: 'Never', days: null },
]
/**
 * In milliseconds, the unit of `Date.now()`.
 */
const day = 86_400_000

type CreateInviteDialogProps = { colonyId: string; isOpen: boolean; onClose(): void; onCreated(invite: Invite): void }

/** Stays mounted: the next invite begins with the choices of the last one. */
export function CreateInviteDialog({ colonyId, isOpen, onClose, onCreated }: CreateInviteDialogProps) {
  const { t } = useTranslation()
  const [expiry, setExpiry] = useState('7d')
  // Kept as a number for the service although the select deals in strings, hence `String` and
  // `Number` around it.
  const [maxUses, setMaxUses] = useState(0)

  const create = async () => {
    const days = expiries.find(({ value }) => value === expiry)?.days ?? null
    // '7d' adds 7 × 86,400,000 = 604,800,000 ms to the present and is sent as an ISO string in
    // UTC; 'never' sends null.
    const expiresAt = days === null ? null : new Date(Date.now() + days * day).toISOString()
    const answer = await coloniesApi.createInvite(colonyId, { maxUses, expiresAt })
    if (!isRefused(answer)) onCreated(answer)
    return answer
  }

  return (
    <SaveDialog
      open={isOpen}
      onClose={onClose}
      onSave={create}
      failure={t('Tautan undangan gagal dibuat.')}
      title={t('Create Invite Link')}
      description={t('Konfigurasikan batas kedaluwarsa dan jumlah pemakaian tautan.')}
      confirmLabel={t('Generate Link')}
    >
      <FormSelect
        label={t('Expire After')}
        options={expiries.map(({ value, label }) => ({ value, label: t(label) }))}
        value={expiry}
        onValueChange={setExpiry}
      />
      <FormSelect
        label={t('Max Number of Uses')}
        options={inviteLimits.map(({ value, label }) => ({ value: String(value), label: t(label) }))}
        value={String(maxUses)}
        onValueChange={(value) => setMaxUses(Number(value))}
      />
    </SaveDialog>
  )
}
