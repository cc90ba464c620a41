/*
 * Shows one quest as a large banner with a single button for its next step. The quest's stage
 * selects an entry from a table holding the action to call, the button's label and the text for a
 * failure. The click runs that action through useRequest, whose state drives the loading button
 * and the alert below it. Once the reward is claimed, a note takes the button's place.
 */
import { CircleCheck } from 'lucide-react'
import type { Quest } from '@/core/records'
import { Button } from '@/ui/Button'
import { useRequest } from '@/ui/forms/useRequest'
import { showNumber } from '@/ui/translation/dates'
import { translateIfKnown } from '@/ui/translation/translate'
import { SceneBanner } from '../../banner/SceneBanner'
import { DewDrop, DewText } from '../DewText'
import { stageOf } from '../questFilters'
import { useTranslation } from '../texts'
import { QuestTools } from './QuestTools'
import type { QuestActions } from './questActions'

export function FeaturedQuest({ quest, actions }: { quest: Quest; actions: QuestActions }) {
  const { t } = useTranslation()
  // One request state serves whichever step is current, so a problem from accepting and one from
  // claiming appear in the same place.
  const asking = useRequest()
  // Already formatted text, used both in the claim label and beside the button, so the two can't
  // differ.
  const reward = showNumber(quest.rewardDew || 0, t)
  // Needs a key for each stage that stageOf can return. It is built on every render because its
  // labels depend on the current translation. The actions are only referenced here; none is called
  // before a click.
  const steps = {
    not_started: { step: actions.accept, label: t('Terima Misi'), failure: t('Gagal menerima misi') },
    in_progress: {
      step: actions.act,
      label: translateIfKnown(quest.actionLabel || 'Lanjutkan Quest', t),
      failure: t('Gagal memperbarui misi'),
    },
    completed: { step: actions.claim, label: t('Klaim 💧 {{reward}} Dew', { reward }), failure: t('Gagal mengklaim hadiah') },
    claimed: null,
  }
  // Null for a claimed quest, which is what switches the button to the note. Within the click
  // handler the step and its failure text come from the same entry, so they stay matched.
  const next = steps[stageOf(quest)]
  return (
    <SceneBanner picture={quest.coverUrl} className="min-h-56 items-end p-4 md:items-center md:p-6">
      <div className="min-w-0 md:max-w-[48%]">
        <p className="flex items-center gap-2 text-xs">
          <span className="rounded-sm bg-black/60 px-1.5 py-0.5 text-2xs font-bold tracking-wide uppercase">
            {translateIfKnown(quest.badge || 'QUEST UNGGULAN', t)}
          </span>
          <span className="truncate">{quest.promoter}</span>
        </p>
        <h2 className="mt-2 text-xl/7 font-bold wrap-anywhere md:text-3xl">{quest.title}</h2>
        <p className="mt-1 line-clamp-2 text-sm text-white/85 md:text-base/5.5">{quest.subtitle}</p>
        <div className="mt-4 flex flex-wrap items-center gap-x-4 gap-y-2 text-sm">
          {next ? (
            <Button type="button" loading={asking.isRunning} onClick={() => void asking.ask(() => next.step(quest), next.failure)}>
              <span>
                <DewText text={next.label} />
              </span>
            </Button>
          ) : (
            <span className="flex items-center gap-1.5 font-semibold">
              <CircleCheck aria-hidden className="size-4" />
              {t('Hadiah Sudah Diklaim')}
            </span>
          )}
          <span>
            <DewDrop className="mr-1.5" />
            <b className="font-semibold">+{reward} Dew</b>
          </span>
        </div>
        {asking.problem && (
          <p role="alert" className="mt-3 rounded-lg bg-black/65 px-3 py-2 text-sm">
            {asking.problem}
          </p>
        )}
      </div>
      <QuestTools quest={quest} actions={actions} />
    </SceneBanner>
  )
}
