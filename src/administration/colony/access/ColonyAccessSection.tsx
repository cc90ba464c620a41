import { ScrollText } from 'lucide-react'
import type { SectionProps } from '@/colonies/settings/SectionProps'
import { makeId } from '@/core/ids'
import type { KnownText } from '@/core/KnownText'
import type { AccessSettings } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { defaultAccess } from '@/core/services/colony/colonyDefaults'
import { useLoad } from '@/core/useLoad'
import { Button } from '@/ui/Button'
import { useRequest } from '@/ui/forms/useRequest'
import { useServiceList } from '@/ui/lists/useServiceList'
import { Switch } from '@/ui/Switch'
import { ChoiceCards } from '@/ui/settings-shell/ChoiceCards'
import { EntryField } from '@/ui/settings-shell/EntryField'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { defineDraft, useDraft } from '@/ui/settings-shell/settingsDrafts'
import { UnsavedBar } from '@/ui/settings-shell/UnsavedBar'
import { useTranslation } from '../texts'
import { Applications } from './Applications'
import { NumberedEntry } from './NumberedEntry'

const accessDraft = defineDraft<AccessSettings>('access')

const joinMethods = [
  {
    value: 'invite_only',
    title: 'Invite Only',
    hint: 'People can join your server directly with an invite',
  },
  {
    value: 'apply',
    title: 'Apply to Join',
    hint: 'People must submit an application and be approved to join',
  },
  {
    value: 'discoverable',
    title: 'Discoverable',
    hint: 'Anyone can join your server directly through Server Discovery',
  },
] as const satisfies { value: AccessSettings['joinMethod']; title: KnownText; hint: KnownText }[]

const exampleRules: KnownText[] = [
  'Hormati semua anggota tanpa diskriminasi',
  'Dilarang spamming, promosi tak berizin, atau tautan mencurigakan',
  'Jaga diskusi tetap sesuai topik saluran yang ditentukan',
  'Dilarang membagikan konten dewasa atau yang melanggar hukum',
]

/** How people get into the colony, and what they agree to. */
export default function ColonyAccessSection({ activeColony: colony, drafts }: SectionProps) {
  const { t } = useTranslation()
  const stored = { ...defaultAccess, ...colony.accessSettings }
  const { values, change, reset, settle, hasChanges } = useDraft(drafts, accessDraft, stored)
  const { joinMethod, rules, screeningQuestions: questions } = values
  const saving = useRequest()
  const applications = useServiceList(colony.id, () => coloniesApi.loadColonyApplications(colony.id))
  const pending = applications.list.filter(({ status }) => status === 'pending').length
  useLoad(colony.id, () => coloniesApi.refreshColonyAccess(colony.id))

  const save = async () => {
    const request = () => coloniesApi.updateColonyAccess(colony.id, values)
    if (await saving.ask(request, t('Gagal menyimpan pengaturan akses'))) settle(values)
  }
  const addRule = (rule: string) => {
    if (rules.includes(rule)) return t('Aturan ini sudah ada dalam daftar')
    change({ rules: [...rules, rule] })
    return undefined
  }

  return (
    <div className="max-w-3xl">
      <SettingsSection
        title={t('How can people join your server?')}
        hint={t('Keep your server private, or open it up for more people to join.')}
      >
        <ChoiceCards
          className="mt-4"
          label={t('How can people join your server?')}
          value={joinMethod}
          onChange={(method) => change({ joinMethod: method })}
          options={joinMethods.map(({ value, title, hint }) => ({
            value,
            hint: t(hint),
            title: value === 'apply' && pending > 0 ? `${t(title)} (${pending})` : t(title),
          }))}
        />
      </SettingsSection>

      {joinMethod === 'apply' && (
        <>
          <SettingsSection
            title={t('Screening Questions (Pertanyaan Seleksi Masuk)')}
            hint={t('Pertanyaan yang wajib dijawab calon anggota sebelum mengajukan permohonan bergabung.')}
          >
            <EntryField
              drafts={drafts}
              name="screening-question"
              label={t('Screening Questions (Pertanyaan Seleksi Masuk)')}
              placeholder={t('Contoh: Mengapa kamu tertarik bergabung dengan kami?')}
              maxLength={500}
              addLabel={t('Tambah')}
              onAdd={(question) => void change({ screeningQuestions: [...questions, { id: makeId('q'), question, required: true }] })}
            />
            {questions.length === 0 && (
              <p className="mt-3 text-sm text-quiet">{t('Belum ada pertanyaan seleksi. Tambahkan pertanyaan di atas.')}</p>
            )}
            <ol className="mt-3">
              {questions.map(({ id, question, required }, index) => (
                <NumberedEntry
                  key={id}
                  number={`Q${index + 1}.`}
                  text={question}
                  removeLabel={t('Hapus pertanyaan')}
                  onRemove={() => change({ screeningQuestions: questions.filter((one) => one.id !== id) })}
                >
                  <Button
                    type="button"
                    variant="ghost"
                    size="xs"
                    aria-pressed={required}
                    className={required ? 'bg-tint text-link' : 'text-quiet'}
                    onClick={() =>
                      change({ screeningQuestions: questions.map((one) => (one.id === id ? { ...one, required: !required } : one)) })
                    }
                  >
                    {t(required ? 'Wajib' : 'Opsional')}
                  </Button>
                </NumberedEntry>
              ))}
            </ol>
          </SettingsSection>
          <Applications colonyId={colony.id} applications={applications} questions={stored.screeningQuestions} pending={pending} />
        </>
      )}

      <SettingsSection
        title={t('Age-Restricted Server')}
        hint={t('Users will need to confirm they are over the legal age to view the content in this server.')}
        action={
          <Switch
            aria-label={t('Age-Restricted Server')}
            checked={values.ageRestricted}
            onCheckedChange={(ageRestricted) => change({ ageRestricted })}
          />
        }
      >
        {null}
      </SettingsSection>
      <SettingsSection
        title={t('Server Rules')}
        hint={t('Members must agree to rules before they can chat or interact in the server.')}
        action={
          <Switch
            aria-label={t('Server Rules')}
            checked={values.rulesEnabled}
            onCheckedChange={(rulesEnabled) => change({ rulesEnabled })}
          />
        }
      >
        {values.rulesEnabled && (
          <>
            <EntryField
              drafts={drafts}
              name="rule"
              label={t('Enter a rule...')}
              placeholder={t('Enter a rule...')}
              maxLength={500}
              addLabel={t('Add a rule')}
              onAdd={addRule}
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
                  text={rule}
                  removeLabel={t('Hapus aturan')}
                  onRemove={() => change({ rules: rules.filter((_, place) => place !== index) })}
                />
              ))}
            </ol>
            {exampleRules.some((rule) => !rules.includes(t(rule))) && (
              <>
                <h4 className="mt-4 mb-2 text-xs font-semibold text-quiet">{t('Example rules:')}</h4>
                <div className="flex flex-wrap gap-2">
                  {exampleRules
                    .map((rule) => t(rule))
                    .filter((rule) => !rules.includes(rule))
                    .map((rule) => (
                      <button
                        key={rule}
                        type="button"
                        className="rounded-full border border-line px-3 py-1 text-left text-xs/4.5 transition-colors hover:bg-hover pointer-coarse:py-2.5"
                        onClick={() => void addRule(rule)}
                      >
                        + {rule}
                      </button>
                    ))}
                </div>
              </>
            )}
          </>
        )}
      </SettingsSection>
      {hasChanges && <UnsavedBar problem={saving.problem} isSaving={saving.isRunning} onSave={save} onReset={reset} />}
    </div>
  )
}
