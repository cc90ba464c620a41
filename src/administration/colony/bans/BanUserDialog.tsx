/*
 * Renders a dialog that bans either a picked member or somebody known only by typed text. The
 * picker and the text field both write into one `person` object, while the reason is held apart.
 * Saving reads the two together, refuses when no ID comes out, and otherwise calls the service and
 * passes the returned ban to `onBanned`. The entries are cleared only after a success.
 */
import { useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { loadStoredRoles } from '@/core/localCache'
import type { Ban, Person } from '@/core/records'
import { isRefused, refused } from '@/core/services/answers'
import { coloniesApi } from '@/core/services/coloniesApi'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { FormSelect } from '@/ui/FormSelect'
import { SaveDialog } from '@/ui/forms/SaveDialog'
import { TextField } from '@/ui/TextField'
import { MemberPicker } from '../MemberPicker'
import { ranksBelow } from '../members/standings'
import { useTranslation } from '../texts'

/**
 * These texts are translation keys. The select uses the translated text as value and label alike,
 * so the translated reason is what gets sent.
 */
const reasons: KnownText[] = [
  'Melanggar aturan komunitas',
  'Spam atau promosi tidak sah',
  'Pelecehan atau perilaku toxic',
  'Akun bot mencurigakan',
]

/**
 * The reset in `ban` puts this same object back. The cast widens `member`, which would otherwise
 * be typed as `null` alone.
 */
const nobody = { isStranger: false, member: null as Person | null, called: '' }

type BanUserDialogProps = { isOpen: boolean; colonyId: string; members: Person[]; onClose(): void; onBanned(ban: Ban): void }

/** Bans a member, or somebody who isn't here and shall never be. What was filled in stays until then. */
export function BanUserDialog({ isOpen, colonyId, members, onClose, onBanned }: BanUserDialogProps) {
  const { t } = useTranslation()
  const { currentUser } = useWhereabouts()
  const [person, setPerson] = useState(nobody)
  const [given, setReason] = useState<string | null>(null)
  // `null` means untouched and shows the default. An emptied field is '', which `??` keeps, so the
  // default doesn't jump back while somebody clears the text.
  const reason = given ?? t('Melanggar aturan komunitas')
  const { isStranger, member } = person
  // Switching `isStranger` leaves `member` and `called` alone, so going back and forth loses
  // neither choice.
  const change = (changes: Partial<typeof nobody>) => setPerson({ ...person, ...changes })

  const ban = async () => {
    // A typed text serves as ID and name alike: ' budi ' is sent as 'budi' for both. Blanks alone
    // trim to '' and are refused below, as is a picker with nobody chosen.
    const userId = isStranger ? person.called.trim() : (member?.id ?? '')
    const userName = isStranger ? userId : (member?.name ?? '')
    if (!userId) return refused('Pilih anggota atau masukkan ID pengguna yang akan diblokir.')
    const answer = await coloniesApi.banUser(colonyId, { userId, userName, reason })
    if (isRefused(answer)) return answer
    onBanned(answer)
    // Compared by identity: `change` makes a new object each time, so an edit made during the
    // request differs from the captured `person` and is kept.
    setPerson((latest) => (latest === person ? nobody : latest)) // else the next one is being chosen
    setReason((latest) => (latest === given ? null : latest))
    return answer
  }

  return (
    <SaveDialog
      open={isOpen}
      onClose={onClose}
      onSave={ban}
      failure={t('Gagal memblokir pengguna.')}
      title={t('Blokir Pengguna dari Colony')}
      description={t('Pengguna yang diblokir akan dikeluarkan dari colony dan tidak dapat bergabung kembali melalui undangan.')}
      confirmLabel={t('Konfirmasi Blokir')}
      confirmVariant="destructive"
    >
      <section aria-label={t('Pilih Anggota')}>
        {isStranger ? (
          <TextField
            autoFocus
            required
            label={t('Nama pengguna atau ID')}
            placeholder="@toxic_user"
            maxLength={100}
            value={person.called}
            onChange={({ target }) => change({ called: target.value })}
          />
        ) : (
          <MemberPicker
            members={members.filter(ranksBelow(members, loadStoredRoles(colonyId), currentUser))}
            isPicked={({ id }) => id === member?.id}
            onPick={(picked) => change({ member: picked })}
          />
        )}
        <Button type="button" variant="link" size="sm" className="mt-1 px-0" onClick={() => change({ isStranger: !isStranger })}>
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
