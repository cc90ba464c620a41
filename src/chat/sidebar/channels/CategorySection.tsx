/*
 * Draws one category: a heading that folds it and counts its channels, and the list of rows
 * beneath. It keeps no state, since folding, the highlight and the landing place come in as props
 * and clicks go out through callbacks. The rows themselves come from renderChannel. What dropArea
 * carries lies on the whole section, heading included, so a folded category can still be a drop
 * target.
 */
import { ChevronDown, Plus } from 'lucide-react'
import { Fragment, type ReactNode } from 'react'
import type { Channel } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'
import { useTranslation } from '../../texts'
import type { Section } from './channelSections'
import { headingId } from './headingId'
import type { DropArea } from './useChannelDrag'

type CategorySectionProps = {
  section: Section
  isCollapsed: boolean
  isDropTarget: boolean
  /** Before which row a dragged channel would land; the number of rows for the end. */
  landing?: number
  dropArea: DropArea
  onToggleCollapse(): void
  /** Missing for those who may not. */
  onOpenCreateChannel?(): void
  /**
   * The result needs no key of its own, because the Fragment around it carries the channel's id.
   */
  renderChannel(channel: Channel): ReactNode
}

/**
 * With three rows, a landing of 0 draws the line above the first, 2 above the last, and 3 equals
 * channels.length and draws it below them all. In an empty category 0 is the length too, so the
 * line stands above the text that there are no channels. Without a landing nothing matches and no
 * line is drawn.
 */
export function CategorySection({ section, isCollapsed, isDropTarget, landing, dropArea, renderChannel, ...on }: CategorySectionProps) {
  const { t } = useTranslation()
  // The id goes on the header as data-category and not on the section, so that a right click on a
  // row is not taken for one on the heading.
  const { id, name, channels } = section
  return (
    <section
      aria-label={name}
      className={mergeClassNames(
        'mt-2.5 rounded-md pointer-coarse:mt-1',
        isDropTarget && 'bg-tint outline-2 -outline-offset-1 outline-link',
      )}
      {...dropArea}
    >
      <header data-category={id} className="flex h-8 items-center rounded-md pr-0.75 lg:h-7 pointer-coarse:h-11">
        <button
          id={headingId(id)}
          type="button"
          aria-expanded={!isCollapsed}
          onClick={on.onToggleCollapse}
          className="flex min-w-0 flex-1 items-center gap-1 self-stretch rounded-md pl-1 text-left text-2xs font-bold tracking-wide text-quiet -outline-offset-2 transition-colors hover:text-foreground"
        >
          <ChevronDown
            aria-hidden
            strokeWidth={2.25}
            className={mergeClassNames('size-3.25 shrink-0 transition-transform', isCollapsed && '-rotate-90')}
          />
          <span className="truncate" title={name}>
            {name}
          </span>
          <span className="font-medium tracking-normal tabular-nums">{`(${channels.length})`}</span>
        </button>
        {on.onOpenCreateChannel && (
          <Tooltip label={t('Buat Channel')} delay={150}>
            <IconButton
              icon={Plus}
              label={t('Buat Channel')}
              title={undefined}
              size="icon-xs"
              iconClassName="size-3.75"
              onClick={on.onOpenCreateChannel}
            />
          </Tooltip>
        )}
      </header>
      {/* A folded list stays in the page: two hundred rows are there again at once. */}
      <ul hidden={isCollapsed} className="space-y-px">
        {channels.map((channel, index) => (
          <Fragment key={channel.id}>
            {index === landing && <LandingLine />}
            {renderChannel(channel)}
          </Fragment>
        ))}
        {landing === channels.length && <LandingLine />}
        {channels.length === 0 && <li className="px-2 pb-1.5 pl-5.25 text-xs text-quiet">{t('Belum ada channel')}</li>}
      </ul>
    </section>
  )
}

/**
 * The bar is positioned absolutely and gives the item no height, so the rows hardly shift when it
 * appears. It takes no pointer events, so it does not get between the pointer and the rows during
 * a drag.
 */
const LandingLine = () => (
  <li aria-hidden className="relative">
    <span data-slot="landing" className="pointer-events-none absolute inset-x-2 -top-0.75 z-10 h-1 rounded-full bg-link" />
  </li>
)
