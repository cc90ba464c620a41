/*
 * Turns the sections of the channel list into CategorySection elements and gives each row its
 * share of the news. Calls, the running activity and the drag are read once here and handed to the
 * rows as plain values, so a row whose values stay the same can be skipped. The target section
 * comes from the parent, and the landing places are worked out from it.
 */
import { useActivity } from '@/activities/useActivity'
import { useCall } from '@/calls/useCall'
import type { Channel, Thread } from '@/core/records'
import { translateIfKnown } from '@/ui/translation/translate'
import { useTranslation } from '../../texts'
import { CategorySection } from './CategorySection'
import type { ChannelNews } from './ChannelNews'
import { ChannelRow } from './ChannelRow'
import { bucketId, landingsOf, type Section } from './channelSections'
import type { ChannelActions } from './useChannelActions'
import type { ChannelDrag } from './useChannelDrag'
import type { ChannelList } from './useChannelList'

type ChannelSectionsProps = {
  news: ChannelNews
  list: ChannelList
  drag: ChannelDrag
  /** Where a dragged channel would leave its place for. */
  target?: Section
  actions: ChannelActions
  onOpenCreateChannel?(sectionId: string): void
}

/**
 * One constant for all channels without threads, so that their rows get the same array at each
 * render and memo can pass them by.
 */
const noThreads: Thread[] = []
const watchingApps = ['watch-together', 'youtube']

/** Empty ones of older colonies: they wait until a channel is dragged. */
const isSpare = ({ name, channels }: Section): boolean => channels.length === 0 && ['FORUM CHANNELS', 'KANBAN BOARDS'].includes(name)

export function ChannelSections({ news, list, drag, target, actions, onOpenCreateChannel }: ChannelSectionsProps) {
  const { t } = useTranslation()
  const { activeChannelId } = news
  const { activeCallChannelId, activeCallCounts } = useCall()
  const { selectedActivityAppId } = useActivity()
  const landings = target && landingsOf(list.channels, list.categories, drag.draggedId, target)
  // Only the channel of the person's current call can bear the mark, and only while one of these
  // apps is selected. Otherwise this is not the id of any row.
  const watchedId = selectedActivityAppId && watchingApps.includes(selectedActivityAppId) ? activeCallChannelId : null
  // An empty bucket stays hidden even during a drag, because the drop zone over the header stands
  // in for it. Spare sections do appear then, as they have no other place to drop on.
  const isShown = (section: Section) => (section.id === bucketId ? section.channels.length > 0 : drag.draggedId || !isSpare(section))

  const renderChannel = (channel: Channel) => {
    const { id } = channel
    const isActive = id === activeChannelId
    return (
      <ChannelRow
        channel={channel}
        isActive={isActive}
        isDragged={id === drag.draggedId}
        isWatchingHere={id === watchedId}
        peopleInCall={activeCallCounts[id] ?? 0}
        mentions={news.mentionCounts?.[id] ?? 0}
        threads={news.threadsMap?.[id] ?? (isActive ? news.channelThreads : undefined) ?? noThreads}
        activeThreadId={isActive ? news.activeThread?.id : undefined}
        actions={actions}
      />
    )
  }

  // The target is compared by identity with the section from the list, not with the copy made for
  // the bucket's translated name. It therefore has to be taken from this same array, or the
  // highlight is lost.
  return list.sections
    .filter(isShown)
    .map((section) => (
      <CategorySection
        key={section.id}
        section={section.id === bucketId ? { ...section, name: translateIfKnown(section.name, t) } : section}
        isCollapsed={list.isCollapsed(section.id)}
        isDropTarget={section === target}
        landing={landings?.get(section.id)}
        dropArea={drag.dropArea(section.id)}
        onToggleCollapse={() => list.toggleCollapse(section.id)}
        onOpenCreateChannel={onOpenCreateChannel && (() => onOpenCreateChannel(section.id))}
        renderChannel={renderChannel}
      />
    ))
}
