import { CalendarDays, Hash } from 'lucide-react'
import { type SyntheticEvent, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { CalendarEvent, Channel, ChannelNotification, Colony, CurrentUser } from '@/core/records'
import type { ChannelKind } from '@/core/services/resolveChannelKind'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { ContextMenu, ContextMenuTrigger } from '@/ui/ContextMenu'
import { EmptyState } from '@/ui/page/EmptyState'
import { useTranslation } from '@/ui/translation/useTranslation'
import type { ChannelCategory } from '../categories/channelCategoryStore'
import { DeleteCategoryDialog } from '../categories/DeleteCategoryDialog'
import { EditCategoryDialog } from '../categories/EditCategoryDialog'
import { SidebarNotice } from '../SidebarNotice'
import { SidebarRow } from '../SidebarRow'
import { BucketDropZone } from './BucketDropZone'
import { CategoryMenu } from './CategoryMenu'
import { ChannelListMenu } from './ChannelListMenu'
import { type ChannelNews, ChannelSections } from './ChannelSections'
import { ColonyHeaderMenu } from './ColonyHeaderMenu'
import { bucketId, isMoved, sectionsOf, visibleChannels } from './channelSections'
import type { ColonyActions } from './colonyMenuEntries'
import { type ChannelPlaces, useChannelActions } from './useChannelActions'
import { useChannelDrag } from './useChannelDrag'

type Collapsed = Record<string, boolean>

/** What the list asks of the service answers why it was refused, if it was. */
export type ColonyChannelListProps = ColonyActions &
  ChannelPlaces &
  ChannelNews & {
    activeColony?: Colony
    currentUser: CurrentUser | null
    channels: Channel[]
    categories: ChannelCategory[]
    calendarEvents?: CalendarEvent[]
    collapsedCategories: Collapsed
    setCollapsedCategories(next: Collapsed | ((latest: Collapsed) => Collapsed)): void
    onMoveChannelCategory(channelId: string, categoryId?: string, categoryName?: string): Promise<string>
    onUpdateCategory(categoryId: string, name: string): Promise<string>
    onDeleteCategory(categoryId: string): Promise<string>
    onMarkChannelsRead(channelIds: string[]): void
    onMuteChannels(channelIds: string[], mutedUntil: ChannelNotification['mutedUntil']): void
    onOpenCreateCategory(): void
    onOpenCreateChannel(category: string, kind?: ChannelKind, categoryId?: string): void
    onOpenServerEvents?(): void
    onToggleCollapseSidebar?(): void
  }

/** What was clicked for a menu: a channel's row, the heading of a category, or neither. */
type Clicked = { channelId?: string; categoryId?: string }

function clickedIn({ target }: SyntheticEvent): Clicked {
  const dataOf = (name: string) => (target instanceof Element ? target.closest<HTMLElement>(`[data-${name}]`)?.dataset[name] : undefined)
  return { channelId: dataOf('channel'), categoryId: dataOf('category') }
}

const isOfColony = ({ colonyId, hubName }: CalendarEvent, colony: Colony): boolean =>
  colonyId === colony.id || hubName?.toLowerCase() === colony.name.toLowerCase()

/** The sidebar of a colony: its menu, its events, and its channels by category. */
export function ColonyChannelList(props: ColonyChannelListProps) {
  const { activeColony, collapsedCategories, setCollapsedCategories, onOpenInvite, onOpenServerEvents } = props
  const { t } = useTranslation()
  const [isHidingMuted, setIsHidingMuted] = useState(false)
  const [clicked, setClicked] = useState<Clicked>({})
  const [editingId, setEditingId] = useState('')
  const [deletingId, setDeletingId] = useState('')
  const [notice, setNotice] = useState('')

  const colonyId = activeColony?.id ?? homeColonyId
  const categories = props.categories.filter((category) => category.colonyId === colonyId)
  const channels = visibleChannels(props.channels, colonyId, isHidingMuted)
  const sections = sectionsOf(channels, categories)
  const categoryOf = (id?: string) => categories.find((category) => category.id === id) ?? null
  const sectionOf = (id?: string) => sections.find((section) => section.id === id)
  const clickedSection = clicked.categoryId === bucketId ? undefined : sectionOf(clicked.categoryId)
  const isCollapsed = (id: string) => collapsedCategories[id] === true
  const toggleCollapse = (id: string) => setCollapsedCategories((latest) => ({ ...latest, [id]: !latest[id] }))

  const move = async (channelId: string, sectionId: string) => {
    const channel = channels.find(({ id }) => id === channelId)
    if (!channel || !isMoved(channel, sectionId)) return
    const category = categoryOf(sectionId)
    setNotice(await props.onMoveChannelCategory(channelId, category?.id, category?.name))
  }
  const drag = useChannelDrag(move)
  const dragged = channels.find(({ id }) => id === drag.draggedId)
  const target = dragged && sections.find(({ id }) => id === drag.targetId && isMoved(dragged, id))
  const actions = useChannelActions(props, { onDragStart: drag.startDrag, onRefuse: setNotice })
  const createChannel = () => props.onOpenCreateChannel('CHANNELS', 'text')

  const toggleMuted = () => {
    setIsHidingMuted(!isHidingMuted)
    toast.info(t(isHidingMuted ? 'Menampilkan channel yang dibisukan' : 'Menyembunyikan channel yang dibisukan'))
  }
  const changePicture = async (file: File) => setNotice((await props.onUpdateColonyIcon?.(file)) ?? '')

  return (
    <aside aria-label={t('Daftar Channel')} className="relative flex min-h-0 flex-1 flex-col">
      <div className="relative">
        <ColonyHeaderMenu {...props} onUpdateColonyIcon={props.onUpdateColonyIcon && changePicture} onOpenCreateChannel={createChannel} />
        {dragged && sectionOf(bucketId)?.channels.length === 0 && (
          <BucketDropZone isDropTarget={target?.id === bucketId} dropArea={drag.dropArea(bucketId)} />
        )}
      </div>
      {notice && <SidebarNotice text={notice} onClose={() => setNotice('')} />}
      <ContextMenu>
        <ContextMenuTrigger asChild>
          <div
            className="flex min-h-0 flex-1 flex-col overflow-y-auto mask-b-from-[calc(100%-1.5rem)] pt-1 pr-2 pl-1"
            onContextMenuCapture={(event) => setClicked(clickedIn(event))}
            onPointerDownCapture={(event) => event.pointerType !== 'mouse' && setClicked(clickedIn(event))}
          >
            {activeColony && onOpenServerEvents && (
              <EventsRow
                events={props.calendarEvents?.filter((event) => isOfColony(event, activeColony)).length ?? 0}
                onClick={onOpenServerEvents}
              />
            )}
            {channels.length === 0 && categories.every(({ isDefault }) => isDefault) ? (
              <EmptyState
                compact
                icon={<Hash aria-hidden />}
                title={t('Belum ada channel')}
                action={
                  <Button variant="outline" size="sm" onClick={createChannel}>
                    {t('Buat Channel')}
                  </Button>
                }
              />
            ) : (
              <ChannelSections
                news={props}
                channels={channels}
                categories={categories}
                sections={sections}
                drag={drag}
                target={target}
                actions={actions}
                isCollapsed={isCollapsed}
                onToggleCollapse={toggleCollapse}
                onOpenCreateChannel={(id) => props.onOpenCreateChannel('CHANNELS', 'text', id === bucketId ? '' : id)}
              />
            )}
            <div className="min-h-35 flex-1" />
          </div>
        </ContextMenuTrigger>
        {clickedSection ? (
          <CategoryMenu
            section={clickedSection}
            isCollapsed={isCollapsed(clickedSection.id)}
            onToggleCollapse={() => toggleCollapse(clickedSection.id)}
            onCollapseAll={() => setCollapsedCategories(Object.fromEntries(sections.map(({ id }) => [id, true])))}
            onMarkRead={props.onMarkChannelsRead}
            onMute={props.onMuteChannels}
            onEdit={() => setEditingId(clickedSection.id)}
            onDelete={() => setDeletingId(clickedSection.id)}
          />
        ) : (
          <ChannelListMenu
            channel={channels.find(({ id }) => id === clicked.channelId)}
            categories={categories}
            isHidingMuted={isHidingMuted}
            onMove={move}
            onToggleMuted={toggleMuted}
            onOpenCreateChannel={createChannel}
            onOpenCreateCategory={props.onOpenCreateCategory}
            onOpenInvite={onOpenInvite}
          />
        )}
      </ContextMenu>
      <EditCategoryDialog
        editingCategory={categoryOf(editingId)}
        onClose={() => setEditingId('')}
        onUpdateCategory={props.onUpdateCategory}
      />
      <DeleteCategoryDialog category={categoryOf(deletingId)} onClose={() => setDeletingId('')} onDeleteCategory={props.onDeleteCategory} />
    </aside>
  )
}

const EventsRow = ({ events, onClick }: { events: number; onClick(): void }) => (
  <SidebarRow
    icon={<CalendarDays aria-hidden strokeWidth={1.75} />}
    name={`${events} ${events === 1 ? 'Event' : 'Events'}`}
    isActive={false}
    className="shrink-0"
    onClick={onClick}
  />
)
