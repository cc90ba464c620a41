/*
 * Shows four headline figures as cards, each with a caption and, where there is one, a trend. A
 * table of keys drives it: every row says which field of the overview holds the value and which
 * holds the trend. Trend then picks its icon and colour from the text alone.
 */
import { Minus, TrendingDown, TrendingUp } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import type { ColonyInsights } from '@/core/records'
import { useTranslation } from '../texts'

type Overview = ColonyInsights['overview']

/**
 * To add a card, add a row. `keyof Overview` makes the compiler refuse a field that doesn't exist,
 * but it can't tell when a value and a trend of different figures are paired. Labels double as
 * React keys, so they must be unique.
 */
const figures: { label: KnownText; value: keyof Overview; trend: keyof Overview; caption: KnownText }[] = [
  { label: 'Communicators', value: 'communicators', trend: 'communicatorsTrend', caption: 'Anggota aktif mengirim pesan' },
  { label: 'Member Retention', value: 'memberRetention', trend: 'memberRetentionTrend', caption: 'Dari semua yang pernah bergabung' },
  { label: 'Onboarding Flow', value: 'welcomeCompletion', trend: 'welcomeCompletionTrend', caption: 'Menyelesaikan alur onboarding' },
  {
    label: 'Announcement Readers',
    value: 'announcementViews',
    trend: 'announcementViewsTrend',
    caption: 'Dihitung sekali per saluran',
  },
]

export function KeyFigures({ overview }: { overview: Overview }) {
  const { t } = useTranslation()
  return (
    <dl className="grid grid-cols-2 gap-2.5 lg:grid-cols-4">
      {figures.map(({ label, value, trend, caption }) => (
        <div key={label} className="flex flex-col rounded-xl border border-line bg-card p-3.5">
          <dt className="text-xs font-medium text-quiet">{t(label)}</dt>
          <dd className="mt-1 flex flex-wrap items-baseline gap-x-2">
            <span className="text-[1.375rem]/7 font-bold tracking-tight tabular-nums">{overview[value]}</span>
            {overview[trend] && <Trend text={String(overview[trend])} />}
          </dd>
          <dd className="mt-1 text-xs/4 text-pretty text-quiet">{t(caption)}</dd>
        </div>
      ))}
    </dl>
  )
}

/**
 * Rendered just for a trend that isn't empty, so the text has at least one character.
 */
function Trend({ text }: { text: string }) {
  // Accepts the hyphen as well as the true minus sign, U+2212, since a formatted number may carry
  // either.
  const isFalling = /^[-−]/.test(text)
  // Matches zero in its written forms, such as `0`, `+0%` and `0.00%`. `+0.5%` doesn't match,
  // because just zeros may follow the point, and so counts as rising.
  const isSteady = /^[+]?0(\.0+)?%?$/.test(text)
  // Steady is asked first. Otherwise `0%`, which has no minus, would fall through to rising.
  const [Icon, color] = isSteady ? [Minus, 'text-quiet'] : isFalling ? [TrendingDown, 'text-warn-text'] : [TrendingUp, 'text-ok-text']
  return (
    <span className={`inline-flex items-center gap-1 text-xs font-semibold tabular-nums ${color}`}>
      <Icon aria-hidden className="size-3.5" />
      <span>{text}</span>
    </span>
  )
}
