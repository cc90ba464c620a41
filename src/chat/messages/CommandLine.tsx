/*
 * Draws the small line above an invitation, a button made of the app's icon, its name, the APP tag
 * and a launch label. It holds no state: the row that draws it hands over name, icon descriptor
 * and click handler.
 */
import { Check, Grip } from 'lucide-react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tag } from '@/ui/Tag'
import { useTranslation } from '../texts'
import type { ActivityDescriptor } from './activities/activityDescriptorFor'
import { renderActivityIcon } from './activities/renderActivityIcon'

/**
 * Shared with the byline, which puts the same tag after an app's name.
 */
export const AppTag = () => (
  <Tag className="bg-tint text-link">
    <Check aria-hidden />
    APP
  </Tag>
)

/**
 * The name comes translated already. In the descriptor, type picks the icon and bg is the class
 * that colours the circle behind it.
 */
type CommandLineProps = { name: string; descriptor: ActivityDescriptor; onClick(): void }

/** Says above an invitation by which command it came. */
export function CommandLine({ name, descriptor: { type, bg }, onClick }: CommandLineProps) {
  const { t } = useTranslation()
  return (
    <button
      type="button"
      onClick={onClick}
      className="mb-0.5 flex h-5 max-w-full items-center gap-1.5 rounded-sm pl-12.5 text-[0.8125rem]/4.5 text-quiet hover:text-foreground"
    >
      <span className={mergeClassNames('grid size-4 shrink-0 place-items-center rounded-full', bg, type === 'youtube' && 'p-0.5')}>
        {renderActivityIcon(type, 'xs')}
      </span>
      <AppTag />
      <span className="truncate font-semibold text-soft">{name}</span>
      <Grip aria-hidden className="size-3 shrink-0" />
      {t('Launch')}
    </button>
  )
}
