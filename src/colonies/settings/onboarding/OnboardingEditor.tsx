/*
 * Edits the whole onboarding in one dialog: the switch, the welcome message, the opening channels,
 * the questions with their answers, and the rules. Nothing edited here is kept here. Each control
 * builds a new value and passes it up through `onChange`, and the new onboarding comes back down
 * as a prop. Questions and Rules work on their own list only, and the dialog wraps that list in a
 * partial change. Saving is the parent's work; `problem` and `isSaving` report how it goes.
 */
import { Trash2 } from 'lucide-react'
import { type ReactNode, useId } from 'react'
import type { Channel, Onboarding } from '@/core/records'
import { Button } from '@/ui/Button'
import { Checkbox } from '@/ui/Checkbox'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { EntryField } from '@/ui/settings-shell/EntryField'
import { KeptOnly } from '@/ui/settings-shell/KeptOnly'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import type { SettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import { defineEntry } from '@/ui/settings-shell/settingsDrafts'
import { Textarea } from '@/ui/Textarea'
import { newQuestion, type OnboardingQuestion, toggled, withAnswer } from '../../onboarding/onboardingFields'
import { useTranslation } from '../texts'
import { ChannelTicks } from './ChannelTicks'

/**
 * One entry for each add field, so questions and rules don't share one. They sit outside the
 * component to stay the same objects from render to render.
 */
const questionEntry = defineEntry('onboarding')
const ruleEntry = defineEntry('onboarding')

type OnboardingEditorProps = {
  isOpen: boolean
  /**
   * Runs on cancel and on any other way of closing the dialog. It reverts nothing by itself, as
   * the edits have already gone up through `onChange`.
   */
  onClose(): void
  /**
   * The values being edited, not necessarily the stored ones. Treat it as read-only: every change
   * below makes new arrays and objects.
   */
  onboarding: Onboarding
  /**
   * Takes only the fields that changed, such as `{ enabled: true }`. The parent has to merge them
   * with the rest, or the other settings would be lost.
   */
  onChange(change: Partial<Onboarding>): void
  channels: Channel[]
  drafts: SettingsDrafts
  problem: string
  /**
   * Disables the cancel button and puts the save button in its loading state while the request
   * runs.
   */
  isSaving: boolean
  onSave(): void
}

export function OnboardingEditor({
  isOpen,
  onClose,
  onboarding,
  onChange,
  channels,
  drafts,
  problem,
  isSaving,
  onSave,
}: OnboardingEditorProps) {
  const { t } = useTranslation()
  // Ties the label in the group title to the text area, and stays unique should the editor be on
  // the page twice.
  const messageId = useId()
  // `questions` and `rules` are left out because their sections take them straight from
  // `onboarding`.
  const { enabled, welcomeMessage, defaultChannelIds, requireRulesAgreement } = onboarding
  return (
    <DialogShell
      open={isOpen}
      onOpenChange={(isNowOpen) => isNowOpen || onClose()}
      title={t('Konfigurasi Onboarding Colony')}
      description={t('Atur pesan sambutan, saluran default, pertanyaan preferensi, dan peraturan colony.')}
      className="max-h-[min(92svh,54rem)] sm:max-w-xl"
      bodyClassName="space-y-5"
      footer={
        <>
          <Button type="button" variant="secondary" disabled={isSaving} onClick={onClose}>
            {t('Batal')}
          </Button>
          <Button type="button" loading={isSaving} onClick={onSave}>
            {t(isSaving ? 'Menyimpan...' : 'Simpan Konfigurasi')}
          </Button>
        </>
      }
    >
      <SwitchRow
        label={<strong className="font-semibold">{t('Aktifkan Onboarding Anggota')}</strong>}
        hint={t('Tampilkan layar sambutan kepada setiap anggota, di setiap perangkat sampai mereka menyelesaikannya.')}
        checked={enabled}
        onChange={(isEnabled) => onChange({ enabled: isEnabled })}
      />
      <SettingsGroup title={<label htmlFor={messageId}>{t('Pesan Sambutan Admin')}</label>}>
        <Textarea
          id={messageId}
          rows={3}
          maxLength={2000}
          placeholder={t('Tulis sambutan ramah untuk anggota baru...')}
          value={welcomeMessage}
          onChange={({ target }) => onChange({ welcomeMessage: target.value })}
        />
      </SettingsGroup>
      <SettingsGroup title={t('Saluran Pembuka Default (Centang untuk ditampilkan):')} className="-mx-2 max-h-48 overflow-y-auto">
        <ChannelTicks
          channels={channels}
          tickedIds={defaultChannelIds}
          onToggle={(id) => onChange({ defaultChannelIds: toggled(defaultChannelIds, id) })}
        />
      </SettingsGroup>
      <Questions questions={onboarding.questions} drafts={drafts} onChange={(questions) => onChange({ questions })} />
      <Rules
        rules={onboarding.rules}
        drafts={drafts}
        onChange={(rules) => onChange({ rules })}
        action={
          <label className="flex cursor-pointer items-center gap-2 text-xs font-medium">
            <Checkbox checked={requireRulesAgreement} onCheckedChange={(isRequired) => onChange({ requireRulesAgreement: isRequired })} />
            {t('Minta persetujuan (tanpa itu pun anggota bisa menulis)')}
          </label>
        }
      />
      <FormProblem text={problem} />
    </DialogShell>
  )
}

/**
 * What both list sections need for their add field. Each adds its own list and `onChange` to it.
 */
type ListProps = { drafts: SettingsDrafts }

/**
 * Edits the list of questions and sends up a whole new list each time. Removing and answering find
 * the question by id, so two with the same title stay apart: removing `b` from `a, b, c` sends `a,
 * c`. Changing answers copies that one question with new options and keeps the others as they are.
 * A new question goes to the end.
 */
function Questions({
  questions,
  drafts,
  onChange,
}: ListProps & { questions: Onboarding['questions']; onChange(questions: Onboarding['questions']): void }) {
  const { t } = useTranslation()
  return (
    <SettingsGroup
      title={t('Pertanyaan Preferensi Anggota')}
      hint={<KeptOnly rules={['Jawaban']} />}
      action={
        <span className="text-xs text-quiet tabular-nums">{`${questions.length} ${t('Pertanyaan', { count: questions.length })}`}</span>
      }
    >
      <ul className="space-y-3">
        {questions.map(({ id, title, options }) => (
          <Entry key={id} removeLabel={t('Hapus pertanyaan')} onRemove={() => onChange(questions.filter((question) => question.id !== id))}>
            <p className="font-medium">{title}</p>
            <Answers
              title={title}
              options={options}
              onChange={(next) => onChange(questions.map((question) => (question.id === id ? { ...question, options: next } : question)))}
            />
          </Entry>
        ))}
      </ul>
      <EntryField
        drafts={drafts}
        entry={questionEntry}
        label={t('Pertanyaan Preferensi Anggota')}
        placeholder={t('Tambah pertanyaan baru (e.g. Minat utama Anda?)...')}
        maxLength={500}
        addLabel={t('Tambah')}
        onAdd={(title) => void onChange([...questions, newQuestion(title)])}
      />
    </SettingsGroup>
  )
}

/**
 * Tied to the question type, so the answer fields follow it if the options change shape.
 * `onChange` gets the full list of options, not the one that was edited.
 */
type AnswersProps = Pick<OnboardingQuestion, 'title' | 'options'> & { onChange(options: OnboardingQuestion['options']): void }

/** One more than there are: whoever writes in it adds an answer. */
function Answers({ title, options, onChange }: AnswersProps) {
  // Two answers give three fields. The third has no option behind it and shows an empty text, and
  // typing there calls withAnswer with place 2, one past the last. Once that answer exists a
  // fourth field appears. Because the key is the place, the field being typed in stays mounted and
  // keeps the focus; a key made from the text would change with every letter.
  const { t } = useTranslation()
  return (
    <div className="mt-1.5 grid gap-1.5 sm:grid-cols-2">
      {Array.from({ length: options.length + 1 }, (_, place) => (
        <Input
          // biome-ignore lint/suspicious/noArrayIndexKey: an answer is its place
          key={place}
          aria-label={`${title} ${t('Jawaban')} ${place + 1}`}
          placeholder={t('Tulis jawaban...')}
          maxLength={200}
          value={options[place]?.label ?? ''}
          onChange={({ target }) => onChange(withAnswer(options, place, target.value))}
        />
      ))}
    </div>
  )
}

/**
 * Edits the rules, which are plain strings without ids. Removal therefore goes by index: filtering
 * by text would take out both of two equal rules. The numbers come from the position, so when the
 * second of three goes, the third becomes `2.`. The consent checkbox comes in as `action`, since
 * it belongs to the onboarding as a whole and not to this list.
 */
function Rules({ rules, drafts, onChange, action }: ListProps & { rules: string[]; onChange(rules: string[]): void; action: ReactNode }) {
  const { t } = useTranslation()
  return (
    <SettingsGroup title={t('Peraturan Komunitas Colony')} action={action}>
      <ol className="space-y-1">
        {rules.map((rule, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a rule is its place, and two may read the same
          <Entry key={index} removeLabel={t('Hapus aturan')} onRemove={() => onChange(rules.filter((_, other) => other !== index))}>
            {`${index + 1}. ${rule}`}
          </Entry>
        ))}
      </ol>
      <EntryField
        drafts={drafts}
        entry={ruleEntry}
        label={t('Peraturan Komunitas Colony')}
        placeholder={t('Tambah butir peraturan colony baru...')}
        maxLength={500}
        addLabel={t('Tambah')}
        onAdd={(rule) => void onChange([...rules, rule])}
      />
    </SettingsGroup>
  )
}

/**
 * `removeLabel` is the name of a button that shows just an icon, so it has to say what is removed.
 */
type EntryProps = { removeLabel: string; onRemove(): void; children: ReactNode }

/**
 * One row for both lists. It renders an `li` and so must stand directly in a `ul` or `ol`. The
 * content may shrink and break anywhere, which keeps a long word from pushing the button out of
 * the row.
 */
const Entry = ({ removeLabel, onRemove, children }: EntryProps) => (
  <li className="flex items-start gap-2 text-sm">
    <div className="min-w-0 flex-1 py-0.5 wrap-anywhere">{children}</div>
    <IconButton icon={Trash2} label={removeLabel} size="icon-xs" onClick={onRemove} />
  </li>
)
