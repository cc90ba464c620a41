/*
 * Edits the colony's rules as a plain list of texts owned by the caller: each change hands a new
 * array to onChange. Rules come from the entry field or from a click on an example, and both go
 * through the same add function, which turns duplicates away. A rule has no id, so its text has to
 * be unique.
 */
import { ScrollText } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { EntryField } from '@/ui/settings-shell/EntryField'
import type { SettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import { defineEntry } from '@/ui/settings-shell/settingsDrafts'
import { translateIfKnown } from '@/ui/translation/translate'
import { useTranslation } from '../texts'
import { NumberedEntry } from './NumberedEntry'

/**
 * Exported so that the access editor can name this field's typed text when it saves or discards.
 */
export const ruleEntry = defineEntry('access')

const exampleRules: KnownText[] = [
  'Hormati semua anggota tanpa diskriminasi',
  'Dilarang spamming, promosi tak berizin, atau tautan mencurigakan',
  'Jaga diskusi tetap sesuai topik saluran yang ditentukan',
  'Dilarang membagikan konten dewasa atau yang melanggar hukum',
]

/** What members agree to, with examples to begin from. */
export function ColonyRules({ rules, drafts, onChange }: { rules: string[]; drafts: SettingsDrafts; onChange(rules: string[]): void }) {
  const { t } = useTranslation()
  // Translated before the comparison because add stores the translated text. An example disappears
  // once it is among the rules and returns when that rule is removed.
  const examples = exampleRules.map((rule) => t(rule)).filter((rule) => !rules.includes(rule))
  // Gives back a message when the rule is refused and undefined when it was added.
  const add = (rule: string) => {
    // Keeps the texts unique, which the list needs since they serve as React keys. The comparison
    // is exact: 'No spam' and 'no spam' count as two rules.
    if (rules.includes(rule)) return t('Aturan ini sudah ada dalam daftar')
    onChange([...rules, rule])
    return undefined
  }
  // Numbers come from the position, so removing the first of three rules turns 2 and 3 into 1 and
  // 2. Examples already taken are filtered out, so a click on one has no refusal to show and the
  // result of add is dropped.
  return (
    <>
      <EntryField
        drafts={drafts}
        entry={ruleEntry}
        label={t('Enter a rule...')}
        placeholder={t('Enter a rule...')}
        maxLength={500}
        addLabel={t('Add a rule')}
        onAdd={add}
      />
      {rules.length === 0 && (
        <p className="mt-3 flex items-center gap-2 text-sm text-quiet">
          <ScrollText aria-hidden className="size-4 shrink-0" strokeWidth={1.75} />
          {t('Belum ada aturan yang ditambahkan. Tambahkan aturan pertama di atas.')}
        </p>
      )}
      <ol className="mt-3">
        {rules.map((rule, index) => (
          <NumberedEntry
            key={rule}
            number={`${index + 1}.`}
            text={translateIfKnown(rule, t)}
            removeLabel={t('Hapus aturan')}
            onRemove={() => onChange(rules.filter((_, place) => place !== index))}
          />
        ))}
      </ol>
      {examples.length > 0 && (
        <>
          <h4 className="mt-4 mb-2 text-xs font-semibold text-quiet">{t('Example rules:')}</h4>
          <div className="flex flex-wrap gap-2">
            {examples.map((rule) => (
              <button
                key={rule}
                type="button"
                className="rounded-full border border-line px-3 py-1 text-left text-xs/4.5 transition-colors hover:bg-hover pointer-coarse:py-2.5"
                onClick={() => void add(rule)}
              >
                + {rule}
              </button>
            ))}
          </div>
        </>
      )}
    </>
  )
}
