/*
 * Shows a dialog with a name field and a platform list, and sends the account to the service on
 * submit. The form's state belongs to the parent: edits leave through onChange as a part and come
 * back in form. The request and its problem text are kept in linking.
 */
import type { FormEvent } from 'react'
import { CONNECTION_PLATFORMS } from '@/core/connectionPlatforms'
import { gamesAppsApi } from '@/core/services/gamesAppsApi'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { useRequest } from '@/ui/forms/useRequest'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '../editor/texts'

export type ConnectForm = { isOpen: boolean; platformId: string; accountName: string }

const options = CONNECTION_PLATFORMS.map(({ id, name }) => ({ value: id, label: name }))

/** Links one account elsewhere to one's own here. What is typed waits for the next opening. */
export function ConnectAccountForm({ form, onChange }: { form: ConnectForm; onChange(part: Partial<ConnectForm>): void }) {
  const { t } = useTranslation()
  const linking = useRequest({ isOpen: form.isOpen })
  // An id that matches nothing falls back to the first platform. Title, select and request all
  // read this value, so they agree.
  const platform = CONNECTION_PLATFORMS.find(({ id }) => id === form.platformId) ?? CONNECTION_PLATFORMS[0]
  const close = () => {
    // Cleared here so that an old problem doesn't greet the next opening.
    linking.setProblem('')
    onChange({ isOpen: false })
  }

  const connectAccount = async (event: FormEvent) => {
    event.preventDefault()
    // React events bubble along the component tree, even out of a portal, so a form round this
    // dialog would get the submit too.
    event.stopPropagation()
    const accountName = form.accountName.trim()
    // A name of nothing but spaces trims to nothing and stops here, before a request is made.
    if (!accountName) return linking.setProblem(t('Nama akun / handle diperlukan'))
    const { id: platformId, name: platformName, icon } = platform
    const account = { platformId, accountName, platformName, icon, displayOnProfile: true, displayStatus: true }
    // Without a truthy result the dialog stays open with the name as typed. If it was closed while
    // the request ran, a late success changes nothing in the form.
    if ((await linking.ask(() => gamesAppsApi.addConnection(account), t('Gagal menghubungkan akun'))) && linking.isStillOpen()) {
      onChange({ isOpen: false, accountName: '' })
    }
  }

  return (
    <DialogShell
      open={form.isOpen}
      onOpenChange={close}
      title={t('Hubungkan {{name}}', { name: platform.name })}
      icon={<span aria-hidden>{platform.icon}</span>}
      onSubmit={connectAccount}
      isLoading={linking.isRunning}
      confirmLabel={t('Hubungkan')}
      bodyClassName="space-y-4"
    >
      {/* Stands first, so that the dialog opens in it. */}
      <TextField
        label={t('Nama Akun / Username')}
        placeholder={t('Username di {{name}}', { name: platform.name })}
        maxLength={100}
        value={form.accountName}
        onChange={({ target }) => onChange({ accountName: target.value })}
      />
      <FormSelect label={t('Pilih Platform')} options={options} value={platform.id} onChange={(platformId) => onChange({ platformId })} />
      <FormProblem isPlain text={linking.problem} />
    </DialogShell>
  )
}
