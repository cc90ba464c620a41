/*
 * Edits a poll draft that lives outside the dialog, in `begun`, and hands it over once it is
 * complete. Every field writes its change back to that live value, and the dialog draws itself
 * again from it. Closing leaves the draft alone, so opening again goes on where it stopped;
 * posting empties it. The limits on answers and the list of durations come from `pollForm`.
 */
import { CalendarClock, Plus } from 'lucide-react'
import { useId, useRef } from 'react'
import { flushSync } from 'react-dom'
import { type LiveValue, useLiveValue } from '@/core/liveValue'
import { Button } from '@/ui/Button'
import { Checkbox } from '@/ui/Checkbox'
import { DialogShell } from '@/ui/DialogShell'
import { IconButton } from '@/ui/IconButton'
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@/ui/Select'
import { TextAreaField } from '@/ui/TextAreaField'
import { TYPOGRAPHY } from '@/ui/tokens'
import { PollAnswerRow } from './PollAnswerRow'
import {
  emptyPoll,
  fewestAnswers,
  mostAnswers,
  type PollForm,
  type PollRow,
  pollDurationOptions,
  validAnswers,
  withNewRow,
} from './pollForm'
import { useTranslation } from './texts'

/**
 * The owner holds both the draft and the open state; the dialog asks for changes and keeps neither
 * itself.
 */
type CreatePollDialogProps = {
  /** What has been filled in stays until it is posted. */
  begun: LiveValue<PollForm | null>
  open: boolean
  onOpenChange(isOpen: boolean): void
  /**
   * Receives the question trimmed and the answers as `validAnswers` returned them, not the raw
   * rows.
   */
  onSubmitPoll(question: string, answers: { text: string; emoji?: string }[], allowMultiselect: boolean, durationHours: number): void
  /**
   * Called by the calendar button without the draft, which is neither passed along nor emptied
   * here.
   */
  onSchedulePoll(): void
}

/**
 * Limits the field and feeds the counter below it. The counter uses `length`, which counts UTF-16
 * units, so an emoji such as 🌿 adds 2.
 */
const questionLength = 300

export function CreatePollDialog({ begun, open, onOpenChange, onSubmitPoll, onSchedulePoll }: CreatePollDialogProps) {
  const { t } = useTranslation()
  const id = useId()
  // Null means that nothing has been begun. The empty poll is then just shown, and it is written
  // to `begun` with the first change.
  const form = useLiveValue(begun) ?? emptyPoll
  const { question, answers, durationHours, allowMultiselect } = form
  // Merges into the form as of this render. Two calls in one handler would both start from that
  // same form and the second would undo the first, so put changes that belong together in one
  // call.
  const change = (changes: Partial<PollForm>) => begun.write({ ...form, ...changes })
  // Rows are found by id, and the others keep their identity. The parameter hides the outer `id`,
  // which serves the duration label.
  const changeRow = (id: number, changes: Partial<PollRow>) =>
    change({ answers: answers.map((row) => (row.id === id ? { ...row, ...changes } : row)) })
  // Used both to enable the button and to post, so the answers that were counted are the ones that
  // are sent.
  const valid = validAnswers(answers)
  const rows = useRef<HTMLUListElement>(null)

  const addRow = () => {
    // Without `flushSync` the new row would not be in the list yet, and the next line would focus
    // the row before it.
    flushSync(() => change({ answers: withNewRow(answers) }))
    rows.current?.lastElementChild?.querySelector('input')?.focus()
  }
  // Checks nothing itself. It relies on its button being disabled while the question is blank or
  // there are fewer than `fewestAnswers` valid answers.
  const post = () => {
    // "  Lunch? " goes out as "Lunch?"; the draft itself keeps its blanks while it is being typed.
    onSubmitPoll(question.trim(), valid, allowMultiselect, durationHours)
    onOpenChange(false)
    // The next opening starts from the empty poll again.
    begun.write(null)
  }

  // The number of rows stays within its limits through what is offered: at `fewestAnswers` rows no
  // remove handler is passed, and at `mostAnswers` the add button is gone. Removing compares row
  // objects, which works because the rows drawn come from the same `answers`. The select deals in
  // strings, so the hours go in through `String` and come back through `Number`: 24 becomes "24"
  // and then 24 again.
  return (
    <DialogShell
      open={open}
      onOpenChange={onOpenChange}
      title={t('Create a Poll')}
      bodyClassName="space-y-4"
      footer={
        <div className="flex w-full flex-wrap items-center gap-2">
          <label className="mr-auto flex cursor-pointer items-center gap-2 text-sm">
            <Checkbox
              checked={allowMultiselect}
              onCheckedChange={(isOn) => change({ allowMultiselect: isOn })}
              aria-label={t('Allow Multiple Answers')}
            />
            {t('Allow Multiple Answers')}
          </label>
          <IconButton icon={CalendarClock} label={t('Catat di kalender')} size="icon" onClick={onSchedulePoll} />
          <Button type="button" disabled={question.trim() === '' || valid.length < fewestAnswers} onClick={post}>
            {t('Post')}
          </Button>
        </div>
      }
    >
      <div>
        <TextAreaField
          label={t('Question')}
          rows={2}
          maxLength={questionLength}
          value={question}
          placeholder={t('What question do you want to ask?')}
          className="min-h-15"
          onChange={(event) => change({ question: event.target.value })}
        />
        <span className="mt-1 block text-right text-2xs text-quiet tabular-nums">{`${question.length} / ${questionLength}`}</span>
      </div>

      <fieldset className="min-w-0">
        <legend className={TYPOGRAPHY.LABEL_INPUT}>{t('Answers')}</legend>
        <ul ref={rows} className="-m-1 max-h-56 space-y-2 overflow-y-auto p-1">
          {answers.map((row) => (
            <PollAnswerRow
              key={row.id}
              row={row}
              onChange={(changes) => changeRow(row.id, changes)}
              onRemove={answers.length > fewestAnswers ? () => change({ answers: answers.filter((one) => one !== row) }) : undefined}
            />
          ))}
        </ul>
        {answers.length < mostAnswers && (
          <Button type="button" variant="basic" size="sm" className="mt-2" onClick={addRow}>
            <Plus aria-hidden />
            {t('Add another answer')}
          </Button>
        )}
      </fieldset>

      <div>
        <span id={`${id}-duration`} className={TYPOGRAPHY.LABEL_INPUT}>
          {t('Duration')}
        </span>
        <Select value={String(durationHours)} onValueChange={(hours) => change({ durationHours: Number(hours) })}>
          <SelectTrigger aria-labelledby={`${id}-duration`}>
            <SelectValue placeholder={t('Select duration')} />
          </SelectTrigger>
          <SelectContent>
            {pollDurationOptions.map(({ label, hours }) => (
              <SelectItem key={hours} value={String(hours)}>
                {t(label)}
              </SelectItem>
            ))}
          </SelectContent>
        </Select>
      </div>
    </DialogShell>
  )
}
