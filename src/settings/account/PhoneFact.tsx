/*
 * Shows the owner's phone number masked until revealed, and lets it be edited in place. The number
 * is read from the shared own profile, while the load on mounting just asks for that profile to be
 * fetched. PhoneForm starts from the number known when it opens and sends the trimmed text.
 */
import { useState } from 'react'
import { useOwnProfile } from '@/core/services/ownProfile'
import { profileApi } from '@/core/services/profileApi'
import { useLoad } from '@/core/useLoad'
import { Input } from '@/ui/Input'
import { EditableFact } from './EditableFact'
import { maskPhone } from './identity'
import { Revealable } from './Revealable'
import { SaveForm } from './SaveForm'
import { useTranslation } from './texts'

/** Only its owner is ever told it. */
export function PhoneFact() {
  const { t } = useTranslation()
  const phone = useOwnProfile()?.phoneNumber ?? ''
  // The loaded value is thrown away here, because the number is read through useOwnProfile above.
  useLoad('phone', async () => void (await profileApi.loadProfile()))
  return (
    <EditableFact
      label={t('Phone Number')}
      value={<Revealable text={phone} mask={maskPhone} />}
      editLabel={phone ? undefined : t('Tambah')}
      renderForm={(onSaved) => <PhoneForm phone={phone} onSaved={onSaved} />}
    />
  )
}

function PhoneForm({ phone, onSaved }: { phone: string; onSaved(): void }) {
  const { t } = useTranslation()
  const [typed, setTyped] = useState(phone)
  // Unlike the name form, this one sets no disabled condition: an emptied field is submitted as an
  // empty phoneNumber, and an unchanged number can be saved again.
  const phoneNumber = typed.trim()
  return (
    <SaveForm
      isInline
      saveLabel={t('Simpan Nomor')}
      failure={t('Gagal memperbarui nomor telepon')}
      onSave={() => profileApi.updateProfile({ phoneNumber })}
      onSaved={onSaved}
    >
      <Input
        autoFocus
        type="tel"
        aria-label={t('Phone Number')}
        maxLength={40}
        autoComplete="tel"
        placeholder="+62 812-xxxx-xxxx"
        value={typed}
        onChange={(event) => setTyped(event.target.value)}
      />
    </SaveForm>
  )
}
