/*
 * Shows a poll inside a message and lets the person vote on it. The stored votes go through
 * `pollResults` for counts and shares, while `usePollVote` holds the choice that has not been sent
 * and talks to the service. A click on an answer changes that choice alone; the footer's button
 * sends it, or takes back a vote already given. The counts come from the `poll` that the parent
 * hands down, so a changed poll travels up through `onUpdatePoll` and comes back as a prop.
 */
import { Check, CircleCheck } from 'lucide-react'
import type { ReactNode } from 'react'
import type { CurrentUser, Poll } from '@/core/records'
import { Button, type ButtonProps } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { Translate } from '@/ui/translation/translate'
import { drawWords, useIsFormatted } from '../markup/renderFormattedMessage'
import { type AnswerResult, pollResults, pollTimeLeft } from './pollResults'
import { useTranslation } from './texts'
import { usePollVote } from './usePollVote'

type PollCardProps = {
  messageId: string
  channelId: string
  poll: Poll
  currentUser?: CurrentUser | null
  /** The service doesn't know the poll yet, so nobody can vote. */
  isUnsent?: boolean
  /** The service has no record of it: nobody can ever vote. */
  isText?: boolean
  /**
   * Called after a vote or its withdrawal when the service's answer carries a poll. The choice
   * held by the hook is dropped right afterwards and the marks are read from `poll` again, so the
   * parent has to pass the new one back down.
   */
  onUpdatePoll?(poll: Poll): void
}

const votesText = (count: number, t: Translate) => t('{{count}} suara', { count })

export function PollCard({ messageId, channelId, poll, currentUser, isUnsent = false, isText = false, onUpdatePoll }: PollCardProps) {
  const { t } = useTranslation()
  // With nobody signed in, votes are looked up and sent under the id 'me'.
  const voterId = currentUser?.id ?? 'me'
  // One check over the question and all answers together, so either every text goes through
  // `drawWords` or every one stays a plain string. It also keeps this to a single hook call
  // however many answers there are.
  const draw = useIsFormatted([poll.question, ...poll.answers.map(({ text }) => text)].join('\n')) ? drawWords : String
  const { voters, results } = pollResults(poll, voterId)
  const timeLeft = pollTimeLeft(poll, t)
  // No text means closed or past its end. A poll without `expiresAt` counts as open, since
  // `pollTimeLeft` then answers with 24 hours.
  const isOver = timeLeft === undefined
  // Read from the stored votes, not from the selection, so an unsent choice doesn't bring up the
  // button that removes a vote.
  const hasVoted = results.some(({ isMine }) => isMine)
  const ballot = usePollVote({ messageId, channelId, poll, voterId, onUpdatePoll, t })
  const { selection, isShowingResults, isBusy, failure } = ballot
  const showsResults = isShowingResults || isOver
  // A given vote locks the answers while results are showing. Somebody who voted for answer 2 sees
  // the results at first and has to hide them or remove the vote to choose again; somebody who
  // hasn't voted can choose with the results open.
  const canChoose = !isUnsent && !isOver && !(showsResults && hasVoted)

  return (
    <section className="mt-1.5 w-105 max-w-full rounded-xl border border-line bg-card p-3" aria-label={poll.question}>
      <h3 className="w-fit text-base/5 font-semibold wrap-anywhere [unicode-bidi:plaintext]">{draw(poll.question)}</h3>
      {!isText && <p className="text-xs text-quiet">{t(poll.allowMultiselect ? 'Select one or more answers' : 'Select one answer')}</p>}
      <ul className="my-2 grid gap-1">
        {results.map((answer) => (
          <li key={answer.id}>
            {isText ? (
              <p className="rounded-lg bg-muted px-2.5 py-1 text-sm wrap-anywhere">{draw(answer.text)}</p>
            ) : (
              <AnswerRow
                answer={answer}
                text={draw(answer.text)}
                isSelected={selection.includes(answer.id)}
                isShowingResult={showsResults}
                isOneOfMany={poll.allowMultiselect}
                disabled={!canChoose}
                onClick={() => ballot.toggleAnswer(answer.id)}
              />
            )}
          </li>
        ))}
      </ul>
      <FormProblem isPlain text={failure} className="mb-1" />
      {!isText && (
        <footer className="-mr-1 -mb-1 flex flex-wrap items-center gap-1 text-xs text-quiet tabular-nums">
          <span className="mr-auto whitespace-nowrap">{`${votesText(voters, t)} • ${timeLeft ?? t('Final results')}`}</span>
          <div className="-ml-2 flex flex-wrap gap-1">
            <FooterButton onClick={ballot.toggleResults}>{t(isShowingResults ? 'Hide results' : 'Show results')}</FooterButton>
            {hasVoted && isShowingResults ? (
              <FooterButton disabled={isBusy || isOver} onClick={ballot.takeBack}>
                {t('Remove vote')}
              </FooterButton>
            ) : (
              <FooterButton disabled={isBusy || isOver || selection.length === 0} onClick={ballot.vote}>
                {t('Vote')}
              </FooterButton>
            )}
          </div>
        </footer>
      )}
    </section>
  )
}

const FooterButton = (props: ButtonProps) => <Button type="button" variant="ghost" size="xs" className="text-soft" {...props} />

type AnswerRowProps = {
  answer: AnswerResult
  text: ReactNode
  isSelected: boolean
  isShowingResult: boolean
  isOneOfMany: boolean
  disabled: boolean
  onClick(): void
}

/**
 * While results show, a check marks a stored vote and a ring marks a choice that hasn't been sent.
 * The bar lies absolutely behind the content, whose parts are `relative` so that they are painted
 * over it; one vote among 8 voters makes it 13% wide.
 */
function AnswerRow({ answer, text, isSelected, isShowingResult, isOneOfMany, disabled, onClick }: AnswerRowProps) {
  const { t } = useTranslation()
  // Held back until results show, so that bold text doesn't give away the leader.
  const isLeading = isShowingResult && answer.isLeading
  return (
    <button
      type="button"
      aria-pressed={isSelected}
      disabled={disabled}
      onClick={onClick}
      className={mergeClassNames(
        'relative flex min-h-7.5 w-full items-center gap-2 overflow-hidden rounded-lg bg-muted px-2.5 py-1 text-left text-sm pointer-coarse:min-h-11',
        !disabled && 'transition-colors hover:bg-accent',
        isLeading && 'font-semibold',
        isShowingResult && isSelected && !answer.isMine && 'inset-ring-1 inset-ring-link',
      )}
    >
      {isShowingResult && (
        <span
          aria-hidden
          className={mergeClassNames(
            'absolute inset-y-0 left-0 rounded-lg transition-[width]',
            isLeading ? 'bg-primary/30' : 'bg-primary/12',
          )}
          style={{ width: `${answer.percent}%` }}
        />
      )}
      {answer.emoji && <span className="relative">{answer.emoji}</span>}
      <span className="relative min-w-0 wrap-anywhere [unicode-bidi:plaintext]">{text}</span>
      {isShowingResult && answer.isMine && (
        <span title={t('Pilihan Anda')} className="relative shrink-0 text-link">
          <CircleCheck aria-label={t('Pilihan Anda')} className="size-3.75" strokeWidth={2.25} />
        </span>
      )}
      {isShowingResult ? (
        <span className="relative ml-auto shrink-0 text-xs font-medium text-soft tabular-nums">
          {`${votesText(answer.count, t)} • ${answer.percent}%`}
        </span>
      ) : (
        <ChoiceMark isRound={!isOneOfMany} isOn={isSelected} />
      )}
    </button>
  )
}

function ChoiceMark({ isRound, isOn }: { isRound: boolean; isOn: boolean }) {
  return (
    <span
      aria-hidden
      className={mergeClassNames(
        'relative ml-auto grid size-4 shrink-0 place-items-center border',
        isRound ? 'rounded-full' : 'rounded-sm',
        isOn ? 'border-transparent bg-fill text-primary-foreground' : 'border-edge',
      )}
    >
      {isOn && (isRound ? <span className="size-1.5 rounded-full bg-current" /> : <Check className="size-3" strokeWidth={3} />)}
    </span>
  )
}
