/*
 * Edits a colony's access settings as a draft laid over the stored ones, and sends the changes
 * when the unsaved bar is used. Join method, age limit, rules and screening questions all go
 * through the same change function. Text still being typed into the rule and question fields lives
 * in the same drafts store under keys of its own, so saving and discarding have to deal with both
 * kinds. The applications come in as children and are placed below the questions.
 */
import type { ReactNode } from 'react'
import type { KnownText } from '@/core/KnownText'
import type { AccessSettings, Colony } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { defaultAccess } from '@/core/services/colony/colonyDefaults'
import { useLoad } from '@/core/useLoad'
import { useRequest } from '@/ui/forms/useRequest'
import { Switch } from '@/ui/Switch'
import { ChoiceCards } from '@/ui/settings-shell/ChoiceCards'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { addTypedEntries, defineDraft, type SettingsDrafts, useDraft, useUnsavedSections } from '@/ui/settings-shell/settingsDrafts'
import { UnsavedBar } from '@/ui/settings-shell/UnsavedBar'
import { useTranslation } from '../texts'
import { ColonyRules, ruleEntry } from './ColonyRules'
import { questionEntry, ScreeningQuestions } from './ScreeningQuestions'

const accessDraft = defineDraft<AccessSettings>('access')
/**
 * The keys under which the two entry fields keep their typed text. Another entry field in this
 * section needs its key here, or saving and discarding would pass over its text.
 */
const entries: object[] = [ruleEntry, questionEntry]

/**
 * The satisfies clause checks every value and text while as const keeps the literal types, so a
 * picked value fits change without a cast. A join method missing from this list is not reported by
 * the compiler.
 */
const joinMethods = [
  {
    value: 'invite_only',
    title: 'Invite Only',
    hint: 'Orang bisa langsung bergabung dengan undangan',
  },
  {
    value: 'apply',
    title: 'Apply to Join',
    hint: 'People must submit an application and be approved to join',
  },
  {
    value: 'discoverable',
    title: 'Discoverable',
    hint: 'Siapa saja bisa bergabung lewat Jelajahi, selama Komunitas aktif',
  },
] as const satisfies { value: AccessSettings['joinMethod']; title: KnownText; hint: KnownText }[]

type AccessEditorProps = {
  colony: Colony
  drafts: SettingsDrafts
  /** How many applications wait for a decision. */
  pending: number
  /** The applications. */
  children: ReactNode
}

/** How people get into the colony, and what they agree to. */
export function AccessEditor({ colony, drafts, pending, children }: AccessEditorProps) {
  const { t } = useTranslation()
  // Stored settings win over the defaults key by key, so a colony with no settings, or with some
  // keys missing, still gives the form a full set of values.
  const { values, change, over, reset, settle } = useDraft(drafts, accessDraft, { ...defaultAccess, ...colony.accessSettings })
  const isUnsaved = useUnsavedSections(drafts).includes('access') // also while a rule or a question is only typed
  const saving = useRequest()
  // Runs per colony id. The answer is dropped on purpose: the form reads its settings from the
  // colony prop, not from this call.
  useLoad(colony.id, async () => void (await coloniesApi.refreshColonyAccess(colony.id)))

  // The order matters: typed entries first, then the snapshot, the request, and the clearing of
  // drafts last, so that a failed request leaves the drafts as they were.
  const save = async () => {
    // A false answer ends the save before anything is sent.
    if (!addTypedEntries(drafts)) return
    const left = drafts.read() // of the entries only those whose field isn't shown: they keep nothing unsaved
    const request = () => coloniesApi.updateColonyAccess(colony.id, over)
    if (!(await saving.ask(request, t('Gagal menyimpan pengaturan akses')))) return
    settle()
    // Clears an entry's text if it is still what the snapshot held. Had the snapshot 'Be kind' and
    // the field now holds 'Be kind!', the two differ and the newer text stays. Keys other than the
    // two entries are passed through, since the store is shared.
    drafts.write((latest) => new Map([...latest].filter(([one, typed]) => !entries.includes(one) || typed !== left.get(one))))
  }
  // Also takes away the message of a failed save, which would otherwise outlive the changes it was
  // about.
  const discard = () => {
    saving.setProblem('')
    reset(...entries)
  }

  // The questions and applications follow the drafted join method, so choosing another card hides
  // them before anything is saved. With 3 pending, the apply card's title ends in ' (3)'; with 0
  // it has no suffix.
  return (
    <>
      <SettingsSection title={t('Access & Membership')} hint={t('Atur cara orang masuk, permohonan keanggotaan, dan aturan colony.')}>
        <SettingsGroup
          title={t('Bagaimana orang bisa bergabung ke colony Anda?')}
          hint={t('Jaga colony tetap privat, atau buka untuk lebih banyak orang.')}
        >
          <ChoiceCards
            label={t('Bagaimana orang bisa bergabung ke colony Anda?')}
            value={values.joinMethod}
            onChange={(joinMethod) => change({ joinMethod })}
            options={joinMethods.map(({ value, title, hint }) => ({
              value,
              hint: t(hint),
              title: value === 'apply' && pending > 0 ? `${t(title)} (${pending})` : t(title),
            }))}
          />
        </SettingsGroup>
      </SettingsSection>
      {values.joinMethod === 'apply' && (
        <>
          <ScreeningQuestions
            questions={values.screeningQuestions}
            drafts={drafts}
            onChange={(screeningQuestions) => change({ screeningQuestions })}
          />
          {children}
        </>
      )}
      <SettingsSection
        title={t('Colony Berbatas Usia')}
        hint={t('Orang harus menyatakan sudah cukup umur untuk melihat isi colony ini.')}
        isKept="loudly"
        action={
          <Switch
            aria-label={t('Colony Berbatas Usia')}
            checked={values.ageRestricted}
            onCheckedChange={(ageRestricted) => change({ ageRestricted })}
          />
        }
      >
        {null}
      </SettingsSection>
      <SettingsSection
        title={t('Aturan Colony')}
        hint={t('Anggota harus menyetujui aturan sebelum bisa mengobrol di colony ini.')}
        isKept="loudly"
        action={
          <Switch
            aria-label={t('Aturan Colony')}
            checked={values.rulesEnabled}
            onCheckedChange={(rulesEnabled) => change({ rulesEnabled })}
          />
        }
      >
        {values.rulesEnabled && <ColonyRules rules={values.rules} drafts={drafts} onChange={(rules) => change({ rules })} />}
      </SettingsSection>
      {isUnsaved && <UnsavedBar problem={saving.problem} isSaving={saving.isRunning} onSave={save} onReset={discard} />}
    </>
  )
}
