/*
 * Fills the stage's place before a talk begins, with up to three choices: start, plan an event, or
 * go on without starting. The optional callbacks decide what is offered, so rights are settled by
 * the parent. Without `onStart` the text explains who may begin, and the last choice loses its
 * hint about starting later.
 */
import { CalendarPlus, Headphones, type LucideIcon, Radio } from 'lucide-react'
import { nameInMail } from '@/core/services/personFields'
import { useWhereabouts } from '@/core/whereabouts'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useTranslation } from '../texts'

type WaitingStageProps = {
  /** Missing for whoever may not begin one here. */
  onStart?: (() => void) | undefined
  /**
   * Left out, the step for planning an event is not shown.
   */
  onOpenServerEvents?(): void
  onContinue(): void
}

/** Before the talk: begin it, plan it, or try the microphone. */
export function WaitingStage({ onStart, onOpenServerEvents, onContinue }: WaitingStageProps) {
  const { t } = useTranslation()
  const { currentUser, activeColony } = useWhereabouts()
  // `||` skips empty strings as well as missing values. Someone without a first name is called by
  // what `nameInMail` finds in their address, then by the colony's name, then by the general word
  // for you.
  const name = currentUser?.firstName || nameInMail(currentUser?.email) || activeColony?.name || t('Anda')
  // The avatar prefers the full name, while the sentence beside it uses the short one. The inner
  // `my-auto` centres the column when there is room and still lets a tall one scroll from its top.
  return (
    <div className="flex min-h-0 flex-1 flex-col items-center overflow-y-auto p-4">
      <div className="my-auto flex w-full max-w-110 flex-col gap-2.5 py-4">
        <h2 className="text-center text-lg font-bold">{t('Waiting for the Stage to start')}</h2>
        <p className="mb-3 text-center text-quiet">
          {t(onStart ? 'What will you be talking about today?' : 'Hanya yang boleh berbicara di sini yang bisa memulai panggung.')}
        </p>
        {onStart && (
          <Step icon={Radio} title={t('Start the Stage')} hint={t('Pick a topic to start the conversation.')} onClick={onStart} />
        )}
        {onOpenServerEvents && (
          <Step
            icon={CalendarPlus}
            title={t('Create Event')}
            hint={t('Schedule a Stage for a future date.')}
            onClick={onOpenServerEvents}
          />
        )}
        <Step
          icon={Headphones}
          title={t('Continue without starting')}
          hint={onStart && t("For mic checks. Start when you're ready.")}
          onClick={onContinue}
        />
        <p className="mt-3 flex items-center justify-center gap-2 text-sm text-quiet">
          <UserAvatar name={currentUser?.name || name} imageUrl={currentUser?.imageUrl ?? currentUser?.avatar} size={20} />
          {t('{{name}} is currently waiting', { name })}
        </p>
      </div>
    </div>
  )
}

type StepProps = { icon: LucideIcon; title: string; hint?: string | undefined; onClick(): void }

/**
 * `icon` is renamed because JSX takes a lowercase tag for an HTML element. Without a hint the
 * title stands alone.
 */
const Step = ({ icon: Icon, title, hint, onClick }: StepProps) => (
  <button
    type="button"
    onClick={onClick}
    className="flex items-center gap-3.5 rounded-xl border border-line bg-card px-4 py-3 text-left hover:border-border hover:bg-press"
  >
    <Icon aria-hidden className="size-5.5 shrink-0 text-link" strokeWidth={1.75} />
    <span className="min-w-0">
      <span className="block font-semibold">{title}</span>
      {hint && <span className="block text-sm text-quiet">{hint}</span>}
    </span>
  </button>
)
