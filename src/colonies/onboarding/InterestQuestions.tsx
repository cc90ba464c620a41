/*
 * Shows each question as a group of toggle buttons, one per option. The component keeps no state:
 * the current choices come in through `answers` and a press goes out through `onAnswer`, so a
 * press becomes visible only once the parent passes changed answers back. With a single text per
 * question, at most one option of a question is marked.
 */
import { Check } from 'lucide-react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import type { OnboardingQuestion } from './onboardingFields'

type InterestQuestionsProps = {
  questions: OnboardingQuestion[]
  /**
   * Question id to the id of the chosen option. A question without an entry is an unanswered one.
   */
  answers: Record<string, string>
  /** The empty text takes an answer back. */
  onAnswer(questionId: string, optionId: string): void
}

export function InterestQuestions({ questions, answers, onAnswer }: InterestQuestionsProps) {
  const { t } = useTranslation()
  return (
    <section>
      <h3 className="font-semibold">{t('Apa yang membawa Anda ke sini?')}</h3>
      {questions.map(({ id, title, options }) => (
        <fieldset key={id} className="mt-3">
          <legend className="mb-1.5 text-sm wrap-anywhere text-soft">{title}</legend>
          <div className="space-y-1.5">
            {options.map((option) => {
              // A missing entry is undefined and equals no option id, so nothing is marked. With {
              // q1: 'opt2' }, a press on opt2 sends ('q1', '') and a press on opt1 sends ('q1',
              // 'opt1').
              const isChosen = answers[id] === option.id
              return (
                <button
                  key={option.id}
                  type="button"
                  aria-pressed={isChosen}
                  onClick={() => onAnswer(id, isChosen ? '' : option.id)}
                  className={mergeClassNames(
                    'flex min-h-11 w-full items-center gap-3 rounded-lg border border-line px-3.5 py-2 text-left text-sm font-medium transition-colors hover:bg-hover',
                    isChosen && 'border-link bg-tint hover:bg-tint',
                  )}
                >
                  <span className="min-w-0 flex-1 wrap-anywhere">{option.label}</span>
                  <span
                    aria-hidden
                    className={mergeClassNames(
                      'grid size-4.5 shrink-0 place-items-center rounded-full border border-edge',
                      isChosen && 'border-transparent bg-fill text-primary-foreground',
                    )}
                  >
                    {isChosen && <Check className="size-3" strokeWidth={3} />}
                  </span>
                </button>
              )
            })}
          </div>
        </fieldset>
      ))}
    </section>
  )
}
