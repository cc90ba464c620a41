/*
 * Lists the name, username, email and phone of the account. The first three go through
 * EditableFact, which swaps in the form from `renderForm`; that form reports new data through
 * `updateUser` and its end through `onSaved`.
 */
import type { CurrentUser } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { EditableFact } from './EditableFact'
import { EmailForm } from './EmailForm'
import { maskEmail, usernameFrom } from './identity'
import { NameForm } from './NameForm'
import { PhoneFact } from './PhoneFact'
import { Revealable } from './Revealable'
import { useTranslation } from './texts'
import { UsernameForm } from './UsernameForm'

export function AccountInfo({ user }: { user: CurrentUser }) {
  const { t } = useTranslation()
  const { updateUser } = useWhereabouts()
  // An empty username falls back, by way of `||`, on one made from the email. The email row alone
  // has a `savedNote`: its value is given a mask, so a change might not be visible in it.
  return (
    <SettingsSection id="account-info" title={t('Account Info')}>
      <EditableFact
        label={t('Display Name')}
        value={user.name}
        renderForm={(onSaved) => <NameForm name={user.name} onUpdate={updateUser} onSaved={onSaved} />}
      />
      <EditableFact
        label={t('Username')}
        value={`@${user.username || usernameFrom(user.email)}`}
        renderForm={(onSaved) => <UsernameForm user={user} onUpdate={updateUser} onSaved={onSaved} />}
      />
      <EditableFact
        label={t('Email')}
        value={<Revealable text={user.email} mask={maskEmail} />}
        savedNote={t('Email akun berhasil diperbarui!')}
        renderForm={(onSaved) => <EmailForm email={user.email} onUpdate={updateUser} onSaved={onSaved} />}
      />
      <PhoneFact />
    </SettingsSection>
  )
}
