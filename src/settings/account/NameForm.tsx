/*
 * Edits the display name in a single field and hands the trimmed text to a mutation. The
 * mutation's result goes to onUpdate, while onSaved waits until SaveForm has had a good reply.
 * asReply turns a rejection into a reply that SaveForm can show.
 */
import { useState } from 'react'
import { userMutations } from '@/core/session/userMutations'
import { Input } from '@/ui/Input'
import { asReply } from './asReply'
import { SaveForm } from './SaveForm'
import { useTranslation } from './texts'

type NameFormProps = { name: string; onUpdate(user: object): void; onSaved(): void }

export function NameForm({ name, onUpdate, onSaved }: NameFormProps) {
  const { t } = useTranslation()
  const [typed, setTyped] = useState(name)
  const { mutateAsync } = userMutations.useUpdateName({ onSuccess: onUpdate })
  // What is compared is also what is sent: with the name "Ayu", typing " Ayu " leaves saving
  // disabled.
  const firstName = typed.trim()
  return (
    <SaveForm
      isInline
      disabled={!firstName || firstName === name}
      failure={t('Gagal menyimpan nama tampilan.')}
      onSave={() => asReply(mutateAsync({ firstName, lastName: '' }))}
      onSaved={onSaved}
    >
      <Input
        autoFocus
        aria-label={t('Display Name')}
        maxLength={60}
        autoComplete="name"
        placeholder={t('Nama Lengkap')}
        value={typed}
        onChange={(event) => setTyped(event.target.value)}
      />
    </SaveForm>
  )
}
