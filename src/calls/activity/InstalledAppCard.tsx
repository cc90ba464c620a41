/*
 * Draws an installed app as a button that launches it, in the frame that the catalogue's cards
 * have. It knows just a name, shown untranslated, so each card gets the same robot icon, tag and
 * line of text; a running one differs by its ring alone.
 */
import { Bot } from 'lucide-react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tag } from '@/ui/Tag'
import { useTranslation } from '../texts'
import { pickerCard } from './ActivityPickerCard'

/** An app or bot that the colony has installed. */
export function InstalledAppCard({ name, isRunning, onLaunch }: { name: string; isRunning: boolean; onLaunch(): void }) {
  const { t } = useTranslation()
  return (
    <button
      type="button"
      onClick={onLaunch}
      className={mergeClassNames(pickerCard, 'flex items-center gap-3 p-3', isRunning && 'ring-2 ring-link')}
    >
      <Bot aria-hidden className="size-6 shrink-0 text-link" strokeWidth={1.75} />
      <span className="min-w-0 flex-1">
        <span className="flex items-center gap-1.5 text-sm font-semibold">
          <span className="truncate">{name}</span>
          <Tag>BOT</Tag>
        </span>
        <span className="block truncate text-xs text-quiet">{t('Mulai sesi di voice channel')}</span>
      </span>
    </button>
  )
}
