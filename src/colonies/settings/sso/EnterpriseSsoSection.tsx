/*
 * Edits how people with company mail addresses join and enter a colony. The fields show the values
 * of one draft, whose starting point ssoOf computes from the colony and its channels. Each control
 * passes change just the field it edits, and the colony itself is not touched until the save
 * button is pressed. Saving first takes in entries still being typed, then writes the draft over
 * the latest colony, and settles the draft when that has succeeded. The domain list receives the
 * drafts as well, because it keeps an entry of its own there.
 */
import { useState } from 'react'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { useRequest } from '@/ui/forms/useRequest'
import { ChoiceCards } from '@/ui/settings-shell/ChoiceCards'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { StickyBar } from '@/ui/settings-shell/StickyBar'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { addTypedEntries, defineDraft, useDraft } from '@/ui/settings-shell/settingsDrafts'
import type { SectionProps } from '../SectionProps'
import { useTranslation } from '../texts'
import { AllowedDomains } from './AllowedDomains'
import { DomainVerification } from './DomainVerification'
import { type SsoFields, ssoOf, ssoProviders } from './ssoFields'

const ssoDraft = defineDraft<SsoFields>('enterprise-sso')

/** Ties the colony to an organisation's mail domains. Whether a domain is verified, only the service says. */
export function EnterpriseSsoSection({ activeColony: colony, channels, drafts, onUpdateColony }: SectionProps) {
  const { t } = useTranslation()
  // The base is computed anew on each render, so defaults from ssoOf fill whatever the colony
  // leaves open, such as the first text channel for onboarding.
  const { values, change, hasChanges, over, settle } = useDraft(drafts, ssoDraft, ssoOf(colony, channels))
  const saving = useRequest()
  // Set by the first successful save and not set back here. The note under the form therefore also
  // asks for !hasChanges, which hides it as soon as a further edit is made.
  const [isSaved, setIsSaved] = useState(false)

  const save = async () => {
    // Must come before the request is built: a domain typed but not yet added would otherwise be
    // missing from what is saved. If it answers false, nothing is sent and the draft stays as it
    // is.
    if (!addTypedEntries(drafts)) return
    // Passes a function instead of finished values, so the edits are laid over the colony handed
    // in as latest and not over the one this render happened to see.
    const request = () => onUpdateColony(colony.id, (latest) => over(ssoOf(latest, channels)))
    // A failed request ends here, before settle, so the edits remain in the draft for another try
    // and saving.problem is shown beside the button.
    if (!(await saving.ask(request, t('Gagal menyimpan pengaturan.')))) return
    toast.success(t('Pengaturan Enterprise & SSO berhasil disimpan!'))
    settle()
    setIsSaved(true)
  }

  // Verification has nothing to work on without a domain, so it appears from the first one on. The
  // onboarding choice treats a channel without a type as a text channel and leaves the other kinds
  // out.
  return (
    <div className="max-w-3xl space-y-5">
      <header>
        <h3 className="text-lg font-bold">{t('Enterprise SSO & Domain Capture')}</h3>
        <p className="mt-1 text-sm text-pretty text-quiet">
          {t('Karyawan otomatis bergabung ke colony saat login dengan email perusahaan, tanpa butuh link undangan.')}
        </p>
        <div className="mt-2">
          <SwitchRow
            label={t('Aktifkan SSO & Domain Auto-Join')}
            hint={t(
              'Siapa pun yang login dengan email terverifikasi dari domain ini otomatis menjadi anggota. Layanan ini belum dapat memverifikasi email perusahaan.',
            )}
            checked={values.ssoEnabled}
            onChange={(ssoEnabled) => change({ ssoEnabled })}
          />
        </div>
      </header>
      <SettingsGroup title={t('Penyedia Identitas SSO (IdP)')} isKept="loudly">
        <ChoiceCards
          label={t('Penyedia Identitas SSO (IdP)')}
          options={ssoProviders}
          value={values.ssoProvider}
          onChange={(ssoProvider) => change({ ssoProvider })}
          className="@2xl:grid-cols-4"
        />
      </SettingsGroup>
      <AllowedDomains
        domains={values.allowedEmailDomains}
        drafts={drafts}
        onChange={(allowedEmailDomains) => change({ allowedEmailDomains })}
      />
      {values.allowedEmailDomains.length > 0 && <DomainVerification colony={colony} domains={values.allowedEmailDomains} />}
      <SettingsGroup>
        <FormSelect
          label={t('Saluran Onboarding Karyawan Pertama Kali')}
          description={t('Karyawan yang baru pertama kali login akan langsung diarahkan ke saluran ini.')}
          placeholder={t('Pilih saluran')}
          options={channels.filter(({ type }) => !type || type === 'text').map(({ id, name }) => ({ value: id, label: `#${name}` }))}
          value={values.defaultChannelId}
          onValueChange={(defaultChannelId) => change({ defaultChannelId })}
        />
        <div className="mt-3">
          <SwitchRow
            label={t('Wajibkan Autentikasi SSO')}
            hint={t(
              'Orang baru tanpa email perusahaan yang terverifikasi tidak bisa masuk: untuk saat ini, itu berarti semua orang baru. Anggota yang sudah ada tetap di dalam.',
            )}
            checked={values.ssoEnforced}
            onChange={(ssoEnforced) => change({ ssoEnforced })}
          />
        </div>
      </SettingsGroup>
      <StickyBar>
        <div className="flex flex-wrap items-center gap-3">
          <Button type="button" className="pointer-coarse:h-11" loading={saving.isRunning} onClick={save}>
            {t(saving.isRunning ? 'Menyimpan...' : 'Simpan Perubahan Enterprise')}
          </Button>
          {isSaved && !hasChanges && <SavedNote>{t('Pengaturan Enterprise & SSO berhasil disimpan!')}</SavedNote>}
        </div>
        <FormProblem text={saving.problem} />
      </StickyBar>
    </div>
  )
}
