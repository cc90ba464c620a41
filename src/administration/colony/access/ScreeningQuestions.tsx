/*
 * Edits the questions an applicant is asked, each with a switch between required and optional. The
 * list belongs to the caller: adding, removing and switching each build a new array and pass it to
 * onChange, without touching the old one. Entries are found by id, not by position or text.
 */
import { makeId } from '@/core/ids'
import type { AccessSettings } from '@/core/records'
import { Button } from '@/ui/Button'
import { EntryField } from '@/ui/settings-shell/EntryField'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import type { SettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import { defineEntry } from '@/ui/settings-shell/settingsDrafts'
import { translateIfKnown } from '@/ui/translation/translate'
import { useTranslation } from '../texts'
import { NumberedEntry } from './NumberedEntry'

/**
 * A key of its own beside the rules' one, so the two fields' typed texts stay apart although both
 * belong to 'access'.
 */
export const questionEntry = defineEntry('access')

/**
 * Taken from the settings record, so that the shape follows it when it changes.
 */
type Questions = AccessSettings['screeningQuestions']
type ScreeningQuestionsProps = { questions: Questions; drafts: SettingsDrafts; onChange(questions: Questions): void }

/** What somebody answers who wants to come in. */
export function ScreeningQuestions({ questions, drafts, onChange }: ScreeningQuestionsProps) {
  const { t } = useTranslation()
  // A new question starts as required and gets its own id, so two with the same wording can stand
  // side by side and be removed separately. The void makes onAdd give back undefined, as the
  // rules' add does on success. Switching copies the one question with required turned round and
  // keeps its place, so the Q numbers stay; removing Q1 of three turns Q2 and Q3 into Q1 and Q2.
  return (
    <SettingsSection
      title={t('Pertanyaan Seleksi Masuk')}
      hint={t('Pertanyaan yang wajib dijawab calon anggota sebelum mengajukan permohonan bergabung.')}
      isKept="loudly"
    >
      <EntryField
        drafts={drafts}
        entry={questionEntry}
        label={t('Pertanyaan Seleksi Masuk')}
        placeholder={t('Contoh: Mengapa kamu tertarik bergabung dengan kami?')}
        maxLength={500}
        addLabel={t('Tambah')}
        onAdd={(question) => void onChange([...questions, { id: makeId('q'), question, required: true }])}
      />
      {questions.length === 0 && (
        <p className="mt-3 text-sm text-quiet">{t('Belum ada pertanyaan seleksi. Tambahkan pertanyaan di atas.')}</p>
      )}
      <ol className="mt-3">
        {questions.map(({ id, question, required }, index) => (
          <NumberedEntry
            key={id}
            number={`Q${index + 1}.`}
            text={translateIfKnown(question, t)}
            removeLabel={t('Hapus pertanyaan')}
            onRemove={() => onChange(questions.filter((one) => one.id !== id))}
          >
            <Button
              type="button"
              variant="ghost"
              size="xs"
              aria-pressed={required}
              className={required ? 'bg-tint text-link' : 'text-quiet'}
              onClick={() => onChange(questions.map((one) => (one.id === id ? { ...one, required: !required } : one)))}
            >
              {t(required ? 'Wajib' : 'Opsional')}
            </Button>
          </NumberedEntry>
        ))}
      </ol>
    </SettingsSection>
  )
}
