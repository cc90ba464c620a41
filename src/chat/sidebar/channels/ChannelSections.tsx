import type { Channel, Thread } from '@/core/records'
import { useTranslation } from '@/ui/translation/useTranslation'
import type { ChannelCategory } from '../categories/channelCategoryStore'
import { CategorySection } from './CategorySection'
import { type ChannelActions, ChannelRow } from './ChannelRow'
import { bucketId, landingsOf, type Section } from './channelSections'
import type { useChannelDrag } from './useChannelDrag'

/** What the rows tell of their channels. */
export type ChannelNews = {
  activeChannelId: string
  activeCallChannelId: string | null
  activeCallCounts: Record<string, number>
  selectedActivityAppId: string | null
  /** Channel id -> unread messages that mention the person. */
  mentionCounts?: Record<string, number>
  /** Channel id -> its threads; `channelThreads` are those of the open channel. */
  threadsMap?: Record<string, Thread[]>
  channelThreads?: Thread[]
  activeThread?: Thread | null
}

type ChannelSectionsProps = {
  news: ChannelNews
  channels: Channel[]
  categories: ChannelCategory[]
  sections: Section[]
  drag: ReturnType<typeof useChannelDrag>
  actions: ChannelActions
  isCollapsed(sectionId: string): boolean
  onToggleCollapse(sectionId: string): void
  onOpenCreateChannel(sectionId: string): void
}

const noThreads: Thread[] = []
const watchingApps = ['watch-together', 'youtube']

/** Empty ones of older colonies: they wait until a channel is dragged. */
const isSpare = ({ name, channels }: Section): boolean => channels.length === 0 && ['FORUM CHANNELS', 'KANBAN BOARDS'].includes(name)

export function ChannelSections({ news, sections, drag, actions, isCollapsed, ...props }: ChannelSectionsProps) {
  const { t } = useTranslation()
  const { activeChannelId, activeCallChannelId, selectedActivityAppId } = news
  const target = sections.find(({ id }) => id === drag.targetId)
  const landings = target && landingsOf(props.channels, props.categories, drag.draggedId, target)
  const watchedId = selectedActivityAppId && watchingApps.includes(selectedActivityAppId) ? activeCallChannelId : null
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
        peopleInCall={news.activeCallCounts[id] ?? 0}
        mentions={news.mentionCounts?.[id] ?? 0}
        threads={news.threadsMap?.[id] ?? (isActive ? news.channelThreads : undefined) ?? noThreads}
        activeThreadId={isActive ? news.activeThread?.id : undefined}
        actions={actions}
      />
    )
  }

  return sections
    .filter(isShown)
    .map((section) => (
      <CategorySection
        key={section.id}
        section={section.id === bucketId ? { ...section, name: t(section.name) } : section}
        isCollapsed={isCollapsed(section.id)}
        isDropTarget={section.id === drag.targetId}
        landing={landings?.get(section.id)}
        dropArea={drag.dropArea(section.id)}
        onToggleCollapse={() => props.onToggleCollapse(section.id)}
        onOpenCreateChannel={() => props.onOpenCreateChannel(section.id)}
        renderChannel={renderChannel}
      />
    ))
}

/** Takes the place of an empty bucket while a channel is dragged: over the colony's head, so that nothing below moves. */
export function BucketDropZone({ drag }: { drag: ReturnType<typeof useChannelDrag> }) {
  const { t } = useTranslation()
  return (
    <div
      className={`absolute inset-1 right-2 z-10 grid place-items-center rounded-lg border-2 border-dashed bg-sidebar px-2 text-center text-xs text-balance ${drag.targetId === bucketId ? 'border-link text-foreground' : 'border-border text-quiet'}`}
      {...drag.dropArea(bucketId)}
    >
      {t('Lepas di sini untuk pindahkan ke Tanpa Kategori')}
    </div>
  )
}
