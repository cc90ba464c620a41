/*
 * Draws the channel breakdown of the insights as a numbered list, each channel with its icon,
 * message count, share and a bar. The ranking is the order of the array it receives: nothing is
 * sorted or computed here.
 */
import { Hash, MessagesSquare, Volume2 } from 'lucide-react'
import type { ColonyInsights } from '@/core/records'
import { ScrollingText } from '@/ui/lists/ScrollingText'
import { useTranslation } from '../texts'

/**
 * Takes any string, so a type other than voice or forum gets the hash sign instead of failing.
 */
const iconOf = (type: string) => (type === 'voice' ? Volume2 : type === 'forum' ? MessagesSquare : Hash)

export function ChannelRanking({ channels }: { channels: ColonyInsights['channelBreakdown'] }) {
  const { t } = useTranslation()
  // percent is used as it comes, for the text and for the bar: 25 gives "25%" and a bar over a
  // quarter of the track. The bar is hidden from screen readers because the text beside it already
  // says the same. An empty breakdown leaves the heading with a count of 0 over an empty list.
  return (
    <section className="flex min-w-0 flex-col rounded-xl border border-line bg-card p-4">
      <div className="flex items-center justify-between gap-2">
        <h4 className="font-semibold">{t('Saluran Paling Aktif')}</h4>
        <span className="text-xs text-quiet tabular-nums">{t('{{count}} saluran', { count: channels.length })}</span>
      </div>
      <ScrollingText label={t('Saluran Paling Aktif')} className="-mr-2 mt-3 max-h-54 pr-2">
        <ol className="space-y-3">
          {channels.map(({ channelId, channelName, channelType, messageCount, percent }) => {
            // The capital letter matters: JSX would take a lower-case name for an HTML element and
            // not for this variable.
            const Icon = iconOf(channelType)
            return (
              <li key={channelId}>
                <div className="flex items-center gap-2 text-sm">
                  <Icon aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
                  <span className="min-w-0 flex-1 truncate font-medium">{channelName}</span>
                  <span className="shrink-0 text-xs text-quiet tabular-nums">
                    {`${messageCount} ${t('pesan', { count: messageCount })} · ${percent}%`}
                  </span>
                </div>
                <svg aria-hidden className="mt-1.5 h-1.5 w-full rounded-full">
                  <rect width="100%" height="100%" className="fill-press" />
                  <rect width={`${percent}%`} height="100%" rx={3} className="fill-link" />
                </svg>
              </li>
            )
          })}
        </ol>
      </ScrollingText>
    </section>
  )
}
