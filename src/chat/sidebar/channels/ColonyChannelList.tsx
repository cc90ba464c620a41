/*
 * Puts together the sidebar of a colony and holds the state its parts share: the list, the drag,
 * the last click and the category being edited or deleted. One context menu serves the whole list,
 * so a click is first traced to a channel or category and the menu is then built for it. Dragging
 * and the menu both move channels through list.move. Refused actions end up in the one notice
 * above the list.
 */
import { CalendarDays, Hash } from 'lucide-react'
import { type SyntheticEvent, useState } from 'react'
import { eventCount, isEventOf } from '@/colonies/events/colonyEvents'
import { useOwnRights } from '@/core/ownRights'
import { Button } from '@/ui/Button'
import { ContextMenu, ContextMenuTrigger } from '@/ui/ContextMenu'
import { LateRefusals } from '@/ui/lists/LateRefusals'
import { EmptyState } from '@/ui/page/EmptyState'
import { useTranslation } from '../../texts'
import { DeleteCategoryDialog } from '../categories/DeleteCategoryDialog'
import { EditCategoryDialog } from '../categories/EditCategoryDialog'
import { SidebarNotice } from '../SidebarNotice'
import { SidebarRow } from '../SidebarRow'
import { BucketDropZone } from './BucketDropZone'
import { CategoryMenu } from './CategoryMenu'
import { ChannelListMenu } from './ChannelListMenu'
import { ChannelSections } from './ChannelSections'
import type { ColonyChannelListProps } from './ColonyChannelListProps'
import { ColonyHeaderMenu } from './ColonyHeaderMenu'
import { changeColonyPicture } from './changeColonyPicture'
import { bucketId, isMoved, type Section } from './channelSections'
import { useChannelActions } from './useChannelActions'
import { useChannelDrag } from './useChannelDrag'
import { type ChannelList, useChannelList } from './useChannelList'

/** What was clicked for a menu: a channel's row, the heading of a category, or neither. */
type Clicked = { channelId?: string; categoryId?: string }

/**
 * Climbs from the clicked element to the nearest one with the data attribute. A click on the icon
 * of a row with data-channel 'c7' gives channelId 'c7' and no categoryId, since rows lie outside
 * the header that carries data-category. On empty space both are undefined.
 */
function clickedIn({ target }: SyntheticEvent): Clicked {
  const dataOf = (name: string) => (target instanceof Element ? target.closest<HTMLElement>(`[data-${name}]`)?.dataset[name] : undefined)
  return { channelId: dataOf('channel'), categoryId: dataOf('category') }
}

/** The sidebar of a colony: its menu, its events, and its channels by category. */
export function ColonyChannelList(props: ColonyChannelListProps) {
  const { activeColony, calendarEvents, onOpenServerEvents } = props
  const { t } = useTranslation()
  const mayBuild = useOwnRights()('manageChannels')
  const list = useChannelList(props)
  const { channels, sections, changing } = list
  const drag = useChannelDrag(list.move)
  // Opening a channel and changing the list report to the same place: setProblem fills the text
  // that SidebarNotice shows until it is closed.
  const actions = useChannelActions(props, { onDragStart: drag.startDrag, onRefuse: changing.setProblem })
  const [clicked, setClicked] = useState<Clicked>({})
  // Both are kept here and not in the menu, whose content goes away when it closes, while the
  // dialog has to stay. null means that the dialog is closed.
  const [editing, setEditing] = useState<Section | null>(null)
  const [deleting, setDeleting] = useState<Section | null>(null)

  const dragged = channels.find(({ id }) => id === drag.draggedId)
  // There is a target only while a known channel is dragged over a section for which isMoved
  // holds, so a section it would not move to is neither highlighted nor given a landing line. The
  // result is the very object from sections, which ChannelSections relies on when it compares.
  const target = dragged && sections.find(({ id }) => id === drag.targetId && isMoved(dragged, id))
  // False also when there is no bucket among the sections, so the drop zone comes only for a
  // bucket that exists and has no channels.
  const isBucketEmpty = sections.some(({ id, channels }) => id === bucketId && channels.length === 0)
  // Default categories do not count, and having no categories at all passes too. A colony without
  // channels but with one category of its own still shows its sections, so that this category can
  // be reached.
  const isNew = channels.length === 0 && list.categories.every(({ isDefault }) => isDefault)
  // Asks for a text channel without naming a category, unlike the plus button in a heading, which
  // passes on the id of its section.
  const createChannel = () => props.onOpenCreateChannel('CHANNELS', 'text')
  // Without a colony this is undefined, and the header then has no picture to change. The last
  // text goes to ask along with the work, for the case that the picture cannot be changed.
  const changePicture =
    activeColony &&
    ((file: File) => void changing.ask(() => changeColonyPicture(activeColony.id, file, t), t('Foto colony tidak dapat diubah')))

  // The click is noted in the capture phase, before the trigger inside reacts, so that the menu
  // opens with the right content. Touch and pen need it at pointer down, because there a long
  // press opens the menu. The empty block at the end of the scroller keeps some room below the
  // rows where the menu of the whole list can be opened.
  return (
    <aside aria-label={t('Daftar Channel')} className="flex min-h-0 flex-1 flex-col">
      <div className="relative">
        <ColonyHeaderMenu {...props} onUpdateColonyIcon={changePicture} onOpenCreateChannel={createChannel} />
        {dragged && isBucketEmpty && <BucketDropZone isDropTarget={target?.id === bucketId} dropArea={drag.dropArea(bucketId)} />}
      </div>
      {changing.problem && <SidebarNotice text={changing.problem} onClose={() => changing.setProblem('')} />}
      <LateRefusals list="categories" className="mr-2 mb-1 ml-1 text-xs" />
      <ContextMenu>
        <ContextMenuTrigger asChild>
          <div
            className="flex min-h-0 flex-1 flex-col overflow-y-auto mask-b-from-[calc(100%-1.5rem)] pt-1 pr-2 pl-1"
            onContextMenuCapture={(event) => setClicked(clickedIn(event))}
            onPointerDownCapture={(event) => event.pointerType !== 'mouse' && setClicked(clickedIn(event))}
          >
            {activeColony && onOpenServerEvents && (
              <SidebarRow
                icon={<CalendarDays aria-hidden strokeWidth={1.75} />}
                name={
                  calendarEvents
                    ? eventCount(calendarEvents.filter((event) => isEventOf(event, activeColony)).length, t)
                    : t('Event Colony')
                }
                isActive={false}
                className="shrink-0"
                onClick={onOpenServerEvents}
              />
            )}
            {isNew ? (
              !props.isAwaitingChannels && (
                <NoChannels isWaiting={activeColony?.delivery === 'waiting'} onCreate={mayBuild ? createChannel : undefined} />
              )
            ) : (
              <ChannelSections
                news={props}
                list={list}
                drag={drag}
                target={target}
                actions={actions}
                onOpenCreateChannel={
                  mayBuild ? (id) => props.onOpenCreateChannel('CHANNELS', 'text', id === bucketId ? '' : id) : undefined
                }
              />
            )}
            <div className="min-h-35 flex-1" />
          </div>
        </ContextMenuTrigger>
        <ListMenu
          {...props}
          mayBuild={mayBuild}
          list={list}
          clicked={clicked}
          onOpenCreateChannel={createChannel}
          onEdit={setEditing}
          onDelete={setDeleting}
        />
      </ContextMenu>
      <EditCategoryDialog editingCategory={editing} onClose={() => setEditing(null)} onUpdateCategory={props.onUpdateCategory} />
      <DeleteCategoryDialog category={deleting} onClose={() => setDeleting(null)} onDeleteCategory={props.onDeleteCategory} />
    </aside>
  )
}

type ListMenuProps = Pick<ColonyChannelListProps, 'onMarkChannelsRead' | 'onMuteChannels' | 'onOpenCreateCategory' | 'onOpenInvite'> & {
  /** Changes channels and categories. */
  mayBuild: boolean
  list: ChannelList
  clicked: Clicked
  onOpenCreateChannel(): void
  onEdit(section: Section): void
  onDelete(section: Section): void
}

/** One menu for the whole list: two hundred rows with one each would be slow to open. */
function ListMenu({ mayBuild, list, clicked, onEdit, onDelete, ...on }: ListMenuProps) {
  // Looked up by id at each render, so the menu shows the category as it is now. The bucket is
  // left out because it cannot be edited or deleted like a category: its heading opens the menu of
  // the list, as does an id that is no longer found.
  const section = list.wholeSections().find(({ id }) => id === clicked.categoryId && id !== bucketId)
  if (section) {
    return (
      <CategoryMenu
        section={section}
        isCollapsed={list.isCollapsed(section.id)}
        onToggleCollapse={() => list.toggleCollapse(section.id)}
        onCollapseAll={list.collapseAll}
        onMarkRead={on.onMarkChannelsRead}
        onMute={(ids, isMuted, until) => list.changing.ask(() => on.onMuteChannels(ids, isMuted, until))}
        onEdit={mayBuild ? () => onEdit(section) : undefined}
        onDelete={mayBuild ? () => onDelete(section) : undefined}
      />
    )
  }
  // After a click beside the rows no channel is found, and the menu leaves out the part for
  // moving. Without the right to build, moving and creating are passed as undefined, which hides
  // their items.
  return (
    <ChannelListMenu
      channel={list.channels.find(({ id }) => id === clicked.channelId)}
      categories={list.categories}
      isHidingMuted={list.isHidingMuted}
      onMove={mayBuild ? list.move : undefined}
      onToggleMuted={list.toggleMuted}
      onOpenCreateChannel={mayBuild ? on.onOpenCreateChannel : undefined}
      onOpenCreateCategory={mayBuild ? on.onOpenCreateCategory : undefined}
      onOpenInvite={on.onOpenInvite}
    />
  )
}

/**
 * Waiting changes only the title. The button depends on onCreate alone, which is passed to those
 * who may manage channels.
 */
function NoChannels({ isWaiting, onCreate }: { isWaiting: boolean; onCreate?(): void }) {
  const { t } = useTranslation()
  return (
    <EmptyState
      compact
      icon={<Hash aria-hidden />}
      title={t(isWaiting ? 'Menunggu koneksi' : 'Belum ada channel')}
      action={
        onCreate && (
          <Button variant="outline" size="sm" onClick={onCreate}>
            {t('Buat Channel')}
          </Button>
        )
      }
    />
  )
}
