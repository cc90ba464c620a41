/*
 * Lists channels to look at, each with an icon, its name and its description if it has one;
 * nothing in the list can be pressed.
 */
import { Hash, Volume2 } from 'lucide-react'
import type { Channel } from '@/core/records'
import { useTranslation } from '../texts'

export function StartingChannels({ channels }: { channels: Channel[] }) {
  const { t } = useTranslation()
  // Without channels the heading goes as well, so it doesn't stand over an empty list.
  if (channels.length === 0) return null
  return (
    <section>
      <h3 className="font-semibold">{t('Saluran yang Siap Digunakan:')}</h3>
      <ul className="mt-2 space-y-2">
        {channels.map(({ id, name, description, type }) => {
          // Just 'voice' gets the loudspeaker; any other type falls back to the hash sign.
          const Icon = type === 'voice' ? Volume2 : Hash
          return (
            <li key={id} className="flex items-center gap-3">
              <span className="grid size-9 shrink-0 place-items-center rounded-lg bg-press text-quiet">
                <Icon aria-hidden className="size-4.5" strokeWidth={1.75} />
              </span>
              <div className="min-w-0">
                <p className="truncate text-sm font-medium">{name}</p>
                {description && <p className="truncate text-xs text-quiet">{description}</p>}
              </div>
            </li>
          )
        })}
      </ul>
    </section>
  )
}
