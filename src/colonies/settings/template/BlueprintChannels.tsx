/*
 * Sums up the channels it is given, first as a total and a number for each kind, then as a
 * scrolling list with their categories. It does no filtering of its own, so the caller decides
 * which channels belong in the template.
 */
import type { KnownText } from '@/core/KnownText'
import type { Channel } from '@/core/records'
import { channelIcons } from '@/ui/channelIcons'
import { ScrollingText } from '@/ui/lists/ScrollingText'
import { useTranslation } from '../texts'

/**
 * A channel without a type counts as text, which is why undefined stands in the first list. A type
 * found in none of these lists would add to the total but to no kind.
 */
const kinds: { label: KnownText; types: (Channel['type'] | undefined)[] }[] = [
  { label: 'Saluran Teks', types: ['text', undefined] },
  { label: 'Saluran Suara', types: ['voice'] },
  { label: 'Forum & Kanban', types: ['forum', 'kanban'] },
]

/** What a colony made from the template begins with. */
export function BlueprintChannels({ channels }: { channels: Channel[] }) {
  const { t } = useTranslation()
  // Four channels of the types text, none, voice and kanban give a total of 4 and the numbers 2, 1
  // and 1.
  return (
    <section className="rounded-xl border border-line bg-card p-4">
      <div className="flex items-center justify-between gap-4">
        <h3 className="font-semibold">{t('Komposisi Blueprint Colony')}</h3>
        <span className="text-xs text-quiet tabular-nums">{t('{{count}} saluran', { count: channels.length })}</span>
      </div>
      <dl className="mt-3 grid grid-cols-3 gap-4">
        {kinds.map(({ label, types }) => (
          <div key={label}>
            <dd className="text-lg font-bold tabular-nums">{channels.filter(({ type }) => types.includes(type)).length}</dd>
            <dt className="text-xs text-quiet">{t(label)}</dt>
          </div>
        ))}
      </dl>
      <p className="mt-4 text-xs font-semibold text-quiet">{t('Saluran untuk sinkronisasi berikutnya:')}</p>
      <ScrollingText label={t('Saluran untuk sinkronisasi berikutnya:')} className="mt-1.5 max-h-56">
        <ul>
          {channels.map(({ id, name, type, categoryName, category }) => {
            // The same rule as in the counts: no type means text. The label further down falls
            // back from categoryName to category and then to a fixed word, passing over empty
            // strings too.
            const Icon = channelIcons[type ?? 'text']
            return (
              <li key={id} className="flex h-8 items-center gap-2 text-sm">
                <Icon aria-hidden className="size-4 shrink-0 text-quiet" strokeWidth={1.75} />
                <span className="min-w-0 flex-1 truncate">{name}</span>
                <span className="max-w-2/5 truncate text-3xs font-bold tracking-wide text-quiet uppercase">
                  {categoryName || category || 'CHANNELS'}
                </span>
              </li>
            )
          })}
        </ul>
      </ScrollingText>
    </section>
  )
}
