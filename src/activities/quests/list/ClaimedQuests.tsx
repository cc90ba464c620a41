/*
 * Shows the history of claimed quests, with their number and the sum of their rewards in the
 * header and a small entry for each below. It shows the quests it is given, in the given order,
 * without checking that they were claimed. An entry with no claimedAt says "Hari ini" (today)
 * instead of a date.
 */
import type { Quest } from '@/core/records'
import { SectionHeader } from '@/ui/page/SectionHeader'
import { showDate, showNumber } from '@/ui/translation/dates'
import { DewDrop } from '../DewText'
import { useTranslation } from '../texts'

/** What was done, and what it brought. */
export function ClaimedQuests({ quests }: { quests: Quest[] }) {
  const { t } = useTranslation()
  // A missing reward counts as 0, since a single undefined would turn the sum into NaN: 250, none
  // and 100 give 350. The same fallback is used in the entries, so the amounts shown there add up
  // to this total.
  const total = quests.reduce((sum, { rewardDew }) => sum + (rewardDew || 0), 0)
  return (
    <section>
      <SectionHeader title={t('Riwayat Misi yang Telah Selesai')} count={quests.length}>
        <span className="text-xs text-quiet">
          <DewDrop /> {t('Total')}: <b className="font-semibold text-foreground tabular-nums">{`+${showNumber(total, t)} Dew`}</b>
        </span>
      </SectionHeader>
      <ul className="mt-3 grid gap-3 md:grid-cols-2">
        {quests.map((quest) => (
          <li key={quest.id} className="flex min-w-0 gap-3 rounded-xl border border-line bg-card p-3">
            <img src={quest.coverUrl} alt="" loading="lazy" className="h-20 w-28 shrink-0 rounded-lg bg-muted object-cover max-sm:w-20" />
            <div className="min-w-0 flex-1">
              <p className="flex items-center justify-between gap-2 text-2xs font-bold tracking-wide">
                <span className="truncate text-ok-text">{t('SELESAI & DIKLAIM')}</span>
                <span className="shrink-0 text-xs tabular-nums">+{showNumber(quest.rewardDew || 0, t)} Dew</span>
              </p>
              <h3 className="mt-1 truncate text-sm font-semibold">{quest.title}</h3>
              <p className="truncate text-xs text-quiet">{quest.subtitle}</p>
              <p className="mt-1 truncate text-xs text-quiet">
                {quest.promoter} · {quest.claimedAt ? showDate(quest.claimedAt, 'D MMMM YYYY', t) : t('Hari ini')}
              </p>
            </div>
          </li>
        ))}
      </ul>
    </section>
  )
}
