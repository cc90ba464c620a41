/*
 * Leads through planning an event in one form whose middle part changes with each step. `steps`
 * gives the headings, the fields and the test for going on; `at` picks the current one, and a
 * single draft gathers what all of them fill in. Submitting moves ahead, and on the last step
 * turns the draft into an event with `plan` and passes it to `onFinish`. What follows a success is
 * up to the parent; a problem shows under the fields and the draft stays.
 */
import { type FormEvent, useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import type { Channel } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { Button } from '@/ui/Button'
import { DialogBody, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { EventInfoStep } from './EventInfoStep'
import { EventLocationStep } from './EventLocationStep'
import { EventReviewStep } from './EventReviewStep'
import { type EventDraft, newDraft, type PlannedEvent, plan } from './eventDraft'
import { useTranslation } from './texts'

type CreateEventWizardProps = {
  voiceChannels: Channel[]
  onCancel(): void
  onFinish(event: PlannedEvent): Promise<Reply>
}

type Step = {
  name: KnownText
  title: KnownText
  hint: KnownText
  /**
   * The field components share one set of props, so the form can render whichever belongs to the
   * step.
   */
  Fields: typeof EventInfoStep
  /**
   * Asked both for disabling the submit button and in `goOn`, so the two can't disagree.
   */
  isFilled(draft: EventDraft): boolean
}

/**
 * The order here is the order on screen, and the last entry is the one that creates the event.
 * Each `name` is also a React key and has to be unique.
 */
const steps: Step[] = [
  {
    name: 'Location',
    title: 'Where is your event?',
    hint: 'So no one gets lost on where to go.',
    Fields: EventLocationStep,
    // A voice event needs a chosen channel, any other a location that is more than spaces: '  '
    // trims to '' and holds the step back.
    isFilled: ({ place, voiceChannelId, location }) => (place === 'voice' ? voiceChannelId : location.trim()) !== '',
  },
  {
    name: 'Event Info',
    title: "What's your event about?",
    hint: 'Fill out the details of your event.',
    Fields: EventInfoStep,
    isFilled: ({ topic, date, time }) => topic.trim() !== '' && date !== '' && time !== '',
  },
  {
    name: 'Review',
    title: 'Review Event',
    hint: "Here's a preview of your upcoming event.",
    Fields: EventReviewStep,
    // Nothing is left to fill in: this step is reached only by passing the tests of the two before
    // it.
    isFilled: () => true,
  },
]

export function CreateEventWizard({ voiceChannels, onCancel, onFinish }: CreateEventWizardProps) {
  const { t } = useTranslation()
  const [at, setAt] = useState(0)
  // The function runs for the first render only, so channels that change later don't reset what
  // was typed.
  const [draft, setDraft] = useState(() => newDraft(voiceChannels))
  const creating = useRequest()
  const step = steps[at]
  // `at` stays between 0 and 2, as `goOn` stops at the last step and going back from 0 cancels.
  // The check narrows the type, and it stands below the hooks because React needs them called on
  // every render.
  if (!step) return null
  const isLast = at === steps.length - 1

  const goOn = (event: FormEvent) => {
    event.preventDefault()
    // Without the check for a running request, a second submit on the last step could create the
    // event twice.
    if (creating.isRunning || !step.isFilled(draft)) return
    if (!isLast) return setAt(at + 1)
    void creating.ask(() => onFinish(plan(draft, voiceChannels)), t('Gagal membuat event'))
  }

  return (
    <form onSubmit={goOn}>
      <ol className="flex gap-2 pr-9">
        {steps.map(({ name }, index) => (
          <li
            key={name}
            aria-current={index === at ? 'step' : undefined}
            className={mergeClassNames(
              'flex-1 border-t-3 border-press pt-1.5 text-2xs font-medium text-quiet transition-colors',
              index <= at && 'border-primary',
              index === at && 'font-semibold text-foreground',
            )}
          >
            {t(name)}
          </li>
        ))}
      </ol>
      <DialogHeader className="m-0 mt-4 border-b-0 p-0">
        <DialogTitle>{t(step.title)}</DialogTitle>
        <DialogDescription>{t(step.hint)}</DialogDescription>
      </DialogHeader>
      <DialogBody className="mt-4 space-y-4 pb-1">
        <step.Fields draft={draft} change={(fields) => setDraft({ ...draft, ...fields })} voiceChannels={voiceChannels} />
      </DialogBody>
      <FormProblem text={creating.problem} />
      <DialogFooter className="mt-5">
        <Button type="button" variant="secondary" disabled={creating.isRunning} onClick={() => (at === 0 ? onCancel() : setAt(at - 1))}>
          {t(at === 0 ? 'Cancel' : 'Back')}
        </Button>
        <Button type="submit" disabled={!step.isFilled(draft)} loading={creating.isRunning}>
          {isLast ? t(creating.isRunning ? 'Creating Event...' : 'Create Event') : t('Next')}
        </Button>
      </DialogFooter>
    </form>
  )
}
