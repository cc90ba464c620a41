/*
 * Lists the mail domains a colony admits and lets the person add or remove them. The list belongs
 * to the parent: each change goes up through onChange as a new array and comes back as a prop. The
 * text being typed is kept apart from it, under domainEntry in the drafts.
 */
import { EntryChip } from '@/ui/settings-shell/EntryChip'
import { EntryField } from '@/ui/settings-shell/EntryField'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import type { SettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import { defineEntry } from '@/ui/settings-shell/settingsDrafts'
import { useTranslation } from '../texts'
import { domainIn, sampleDomain } from './ssoFields'

/**
 * Stands outside the component so that each render passes EntryField the same entry.
 */
const domainEntry = defineEntry('enterprise-sso')

type AllowedDomainsProps = { domains: string[]; drafts: SettingsDrafts; onChange(domains: string[]): void }

export function AllowedDomains({ domains, drafts, onChange }: AllowedDomainsProps) {
  const { t } = useTranslation()
  // Returns the reason when an entry is refused, and nothing when it is taken.
  const add = (entry: string) => {
    // Both checks and the list use what domainIn makes of the entry, not the raw text, so
    // duplicates are compared in the form in which they are stored.
    const domain = domainIn(entry)
    // A dot is the only thing asked for here: 'example' is refused, 'team.example' passes.
    if (!domain.includes('.')) return t('Format domain tidak valid. Contoh: {{domain}}', { domain: sampleDomain })
    // Keeping the list free of duplicates matters below, where the domain is the React key and
    // removal filters by value; two equal entries would share a key and vanish together.
    if (domains.includes(domain)) return t('Domain sudah ada dalam daftar.')
    onChange([...domains, domain])
  }

  return (
    <SettingsGroup
      title={t('Domain Email Perusahaan yang Diizinkan')}
      action={<span className="text-xs text-quiet tabular-nums">{t('{{count}} domain terdaftar', { count: domains.length })}</span>}
    >
      {domains.length > 0 ? (
        <ul className="flex flex-wrap gap-1.5">
          {domains.map((domain) => (
            <EntryChip key={domain} removeLabel={t('Hapus domain')} onRemove={() => onChange(domains.filter((other) => other !== domain))}>
              {`@${domain}`}
            </EntryChip>
          ))}
        </ul>
      ) : (
        <p className="rounded-lg border border-dashed border-edge px-4 py-3 text-center text-xs/4.5 text-balance text-quiet">
          {t('Belum ada domain perusahaan yang didaftarkan. Tambahkan domain seperti')} “{sampleDomain}”.
        </p>
      )}
      <EntryField
        drafts={drafts}
        entry={domainEntry}
        label={t('Domain Email Perusahaan yang Diizinkan')}
        placeholder={t('{{domain}} atau {{other}}', { domain: sampleDomain, other: 'tim.example' })}
        prefix="@"
        addLabel={t('Tambah Domain')}
        onAdd={add}
      />
    </SettingsGroup>
  )
}
