import { useState } from 'react'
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
  const [phone, setPhone] = useState('')
  useLoad('phone', async () => setPhone((await profileApi.getProfile()).phoneNumber ?? ''))
  return (
    <EditableFact
      label={t('Phone Number')}
      value={<Revealable text={phone} mask={maskPhone} />}
      editLabel={phone ? undefined : t('Tambah')}
      renderForm={(onSaved) => (
        <PhoneForm
          phone={phone}
          onSaved={(saved) => {
            setPhone(saved)
            onSaved()
          }}
        />
      )}
    />
  )
}

function PhoneForm({ phone, onSaved }: { phone: string; onSaved(phone: string): void }) {
  const { t } = useTranslation()
  const [typed, setTyped] = useState(phone)
  const phoneNumber = typed.trim()
  return (
    <SaveForm
      isInline
      saveLabel={t('Simpan Nomor')}
      failure={t('Gagal memperbarui nomor telepon')}
      onSave={() => profileApi.updateProfile({ phoneNumber })}
      onSaved={() => onSaved(phoneNumber)}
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
