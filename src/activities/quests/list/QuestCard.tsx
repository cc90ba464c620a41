/*
 * Shows one quest as a card with picture, reward, progress and the buttons that fit its stage. The
 * stage from stageOf alone decides which buttons appear; the percentage is for display. The
 * buttons share one request state, so while a request runs they are blocked or loading together,
 * and a failure appears at the foot of the card. When a step succeeds, the card changes only
 * through a new quest prop, as it keeps no copy of the quest.
 */
import { CircleCheck, Plus } from 'lucide-react'
import type { Quest } from '@/core/records'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { showNumber } from '@/ui/translation/dates'
import { translateIfKnown } from '@/ui/translation/translate'
import { DewText } from '../DewText'
import { stageOf } from '../questFilters'
import { useTranslation } from '../texts'
import { QuestTools } from './QuestTools'
import type { QuestActions } from './questActions'

export function QuestCard({ quest, actions }: { quest: Quest; actions: QuestActions }) {
  const { t } = useTranslation()
  const asking = useRequest()
  // These defaults apply to undefined alone. A target of 0 gets through, which is why the uses
  // below still say target || 1.
  const { title, subtitle, coverUrl, badge, promoter, target = 1, progress = 0, unit } = quest
  const reward = showNumber(quest.rewardDew || 0, t)
  // 1 of 3 gives 33, and 5 of 3 gives 167, cut to 100 so that the bar can't outgrow its track. A
  // target of 0 counts as 1, which avoids dividing by zero. Because of rounding, 399 of 400
  // already shows 100, so this value must not be used to decide whether the quest is completed.
  const percentage = Math.min(100, Math.round((progress / (target || 1)) * 100))
  // Returns a click handler instead of starting anything, so calling ask(...) while rendering is
  // harmless. The action itself starts inside asking.ask, which is given the failure text along
  // with it. Typing the step by the return type of accept lets accept, claim, count and act all
  // fit.
  const ask = (step: (quest: Quest) => ReturnType<QuestActions['accept']>, failure: string) => () =>
    void asking.ask(() => step(quest), failure)

  // Handles claimed, completed and in progress in turn; whatever remains is treated as not yet
  // accepted. A new stage added to stageOf would therefore show the accept button until it gets a
  // branch here.
  const renderAction = () => {
    const stage = stageOf(quest)
    // Nothing is left to do, so this is plain text, with the same height as the small buttons' row
    // on touch screens (h-11).
    if (stage === 'claimed')
      return (
        <p className="flex h-8 items-center justify-center gap-1.5 text-sm font-medium text-ok-text pointer-coarse:h-11">
          <CircleCheck aria-hidden className="size-4" />
          {t('Hadiah Telah Diklaim')}
        </p>
      )
    // The reward in the label is the formatted text from above, and DewText receives the whole
    // translated sentence, drop sign included.
    if (stage === 'completed')
      return (
        <Button
          type="button"
          variant="tealOutline"
          size="sm"
          className="w-full pointer-coarse:h-11"
          loading={asking.isRunning}
          onClick={ask(actions.claim, t('Gagal mengklaim hadiah'))}
        >
          <span className="truncate">
            <DewText text={t('Klaim 💧 {{reward}} Dew', { reward })} />
          </span>
        </Button>
      )
    // Two ways forward: the wide button calls act, the small one calls count. Both use the same
    // request, so the small one is disabled while either runs; otherwise a second step could be
    // sent before the first is answered. Its aria-label begins with "+1", the text that is visible
    // on the button.
    if (stage === 'in_progress')
      return (
        <div className="flex gap-2">
          <Button
            type="button"
            variant="secondary"
            size="sm"
            className="min-w-0 flex-1 pointer-coarse:h-11"
            loading={asking.isRunning}
            onClick={ask(actions.act, t('Gagal memperbarui misi'))}
          >
            {translateIfKnown(quest.actionLabel || 'Jalankan', t)}
          </Button>
          <Button
            type="button"
            variant="secondary"
            size="sm"
            title={t('Tambah satu')}
            aria-label={`+1: ${t('Tambah satu')}`}
            disabled={asking.isRunning}
            className="gap-0.5 tabular-nums pointer-coarse:h-11"
            onClick={ask(actions.count, t('Gagal memperbarui misi'))}
          >
            <Plus aria-hidden className="size-3.5" />1
          </Button>
        </div>
      )
    // Reached for a quest that hasn't been accepted.
    return (
      <Button
        type="button"
        variant="secondary"
        size="sm"
        className="w-full pointer-coarse:h-11"
        loading={asking.isRunning}
        onClick={ask(actions.accept, t('Gagal menerima misi'))}
      >
        {t('Accept Quest')}
      </Button>
    )
  }

  return (
    <article aria-label={title} className="flex min-w-0 flex-col overflow-hidden rounded-xl border border-line bg-card">
      <div className="relative">
        <img src={coverUrl} alt="" loading="lazy" className="aspect-video w-full bg-muted object-cover" />
        {badge && (
          <span className="absolute top-2 left-2 rounded-sm bg-black/65 px-1.5 py-0.5 text-2xs font-bold tracking-wide text-white uppercase">
            {translateIfKnown(badge, t)}
          </span>
        )}
        <span className="absolute inset-x-0 bottom-0 truncate bg-linear-to-t from-black/75 to-transparent px-3 pt-8 pb-2.5 text-xs font-medium text-white">
          {promoter}
        </span>
        <QuestTools quest={quest} actions={actions} />
      </div>
      <div className="flex flex-1 flex-col p-3">
        <h3 className="text-sm font-semibold wrap-anywhere">{title}</h3>
        <p className="mt-1 line-clamp-2 min-h-9 text-xs/4.5 text-quiet">{subtitle}</p>
        <div className="mt-3 flex items-center gap-2.5 rounded-lg bg-field px-2.5 py-2">
          <span aria-hidden className="text-lg">
            <DewText text={quest.rewardIcon || '💧'} />
          </span>
          <p className="text-sm/4.5 font-semibold">{t('Claim {{reward}} Dew', { reward })}</p>
        </div>
        <div className="mt-3 flex justify-between gap-2 text-xs tabular-nums">
          <span className="truncate text-quiet">{`${progress} / ${target || 1} ${unit}`}</span>
          <span className="font-semibold">{`${percentage}%`}</span>
        </div>
        <div
          role="progressbar"
          aria-label={title}
          aria-valuenow={percentage}
          className="mt-1.5 mb-3 h-1.5 overflow-hidden rounded-full bg-muted"
        >
          <div className="h-full bg-primary transition-[width] duration-300" style={{ width: `${percentage}%` }} />
        </div>
        <div className="mt-auto">{renderAction()}</div>
        <FormProblem isPlain text={asking.problem} className="mt-2" />
      </div>
    </article>
  )
}
