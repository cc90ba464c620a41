import { useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import type { Ban, Person } from '@/core/records'
import { isRefused, refused } from '@/core/services/answers'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { FormSelect } from '@/ui/FormSelect'
import { SaveDialog } from '@/ui/forms/SaveDialog'
import { TextField } from '@/ui/TextField'
import { MemberPicker } from '../MemberPicker'
import { useTranslation } from '../texts'

const reasons: KnownText[] = [
  'Melanggar aturan komunitas',
  'Spam atau promosi tidak sah',
  'Pelecehan atau perilaku toxic',
  'Akun bot mencurigakan',
]

type BanUserDialogProps = { colonyId: string; members: Person[]; onClose(): void; onBanned(ban: Ban): void }

/** Bans a member, or somebody who isn't here and shall never be. */
export function BanUserDialog({ colonyId, members, onClose, onBanned }: BanUserDialogProps) {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  const [isStranger, setIsStranger] = useState(false)
  const [member, setMember] = useState<Person | null>(null)
  const [stranger, setStranger] = useState({ userId: '', userName: '' })
  const [reason, setReason] = useState<string>(t('Melanggar aturan komunitas'))

  const ban = async () => {
    const userId = isStranger ? stranger.userId.trim() : (member?.id ?? '')
    const userName = isStranger ? stranger.userName.trim() || userId : (member?.name ?? '')
    if (!userId) return refused('Pilih anggota atau masukkan ID pengguna yang akan diblokir.')
    const answer = await coloniesApi.banUser(colonyId, { userId, userName, reason })
    if (!isRefused(answer)) onBanned(answer)
    return answer
  }

  return (
    <SaveDialog
      onClose={onClose}
      onSave={ban}
      failure={t('Gagal memblokir pengguna.')}
      title={t('Blokir Pengguna dari Server')}
      description={t('Pengguna yang diblokir akan dikeluarkan dari server dan tidak dapat bergabung kembali melalui undangan.')}
      confirmLabel={t('Konfirmasi Blokir')}
    >
      <section aria-label={t('Pilih Anggota')}>
        {isStranger ? (
          <div className="grid gap-4 sm:grid-cols-2">
            <TextField
              autoFocus
              required
              label={t('User ID')}
              placeholder="e.g. user_12345"
              maxLength={100}
              value={stranger.userId}
              onChange={({ target }) => setStranger({ ...stranger, userId: target.value })}
            />
            <TextField
              label={t('Nama pengguna (opsional)')}
              placeholder="e.g. toxic_user"
              maxLength={100}
              value={stranger.userName}
              onChange={({ target }) => setStranger({ ...stranger, userName: target.value })}
            />
          </div>
        ) : (
          <MemberPicker
            members={members.filter(({ id }) => id !== currentUser?.id)}
            isPicked={({ id }) => id === member?.id}
            onPick={setMember}
          />
        )}
        <Button type="button" variant="link" size="sm" className="px-0" onClick={() => setIsStranger(!isStranger)}>
          {t(isStranger ? 'Pilih Anggota' : '+ Masukkan ID kustom')}
        </Button>
      </section>
      <div className="space-y-2">
        <FormSelect
          label={t('Alasan Pemblokiran')}
          placeholder={t('Alasan spesifik...')}
          options={reasons.map((preset) => ({ value: t(preset), label: t(preset) }))}
          value={reasons.some((preset) => t(preset) === reason) ? reason : ''}
          onValueChange={setReason}
        />
        <TextField
          label={<span className="sr-only">{t('Alasan spesifik...')}</span>}
          placeholder={t('Alasan spesifik...')}
          maxLength={500}
          value={reason}
          onChange={({ target }) => setReason(target.value)}
        />
      </div>
    </SaveDialog>
  )
}
