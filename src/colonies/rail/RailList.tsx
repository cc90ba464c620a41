/*
 * Renders the rail's entries, loose or in folders, and joins dragging, the context menu and
 * keyboard focus. The saved folders and the items are merged into rows; dragging and the menu
 * change the folders through the same drop functions. One menu serves all tiles, so the id of the
 * clicked tile is noted first and decides what the menu is about. Tiles are found again through
 * their data-entries attribute, which is how focus follows an entry that moves.
 */
import { type ReactNode, Suspense, type SyntheticEvent, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { ContextMenu, ContextMenuTrigger } from '@/ui/ContextMenu'
import { loadLater } from '@/ui/loadLater'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { avatarGradient } from '@/ui/people/avatarGradient'
import { useTranslation } from '../texts'
import { RailFolderRow } from './RailFolderRow'
import { RailTile, ringed } from './RailTile'
import { buildRailList } from './railFolders'
import type { RailItem } from './railItems'
import { totalOf, unreadLabels } from './railUnread'
import { useRailDrag } from './useRailDrag'
import { type RailContent, useRailFolders } from './useRailFolders'

/**
 * Loaded apart from the rail; until it has arrived, the Suspense around it shows nothing.
 */
const RailEntryMenu = loadLater(async () => (await import('./RailEntryMenu')).RailEntryMenu)

type RailListProps = {
  /**
   * Chooses which set of folders is used and which unread wording the tiles get.
   */
  content: RailContent
  items: RailItem[]
  /** What scrolls above the entries. */
  children: ReactNode
}

/** The entries, loose or in folders. */
export function RailList({ content, items, children }: RailListProps) {
  const { t } = useTranslation()
  // What is left in drops after taking out the two folder actions goes both to the drag hook and
  // to the menu.
  const { folders, toggleRailFolder, unpackRailFolder, ...drops } = useRailFolders(content, items, t)
  const drag = useRailDrag(drops)
  // With a single loose row and no folders the context menu is disabled, as there is nothing to
  // group with.
  const rows = buildRailList(items, folders)
  const list = useRef<HTMLDivElement>(null)

  /** Its own tile, or the closed folder that holds it. */
  const focusEntry = (id = '') => list.current?.querySelector<HTMLElement>(`[data-entries~="${CSS.escape(id)}"]`)?.focus()

  // Holds the data-entries value of the last tile a menu was asked for on. A closed folder of two
  // gives "a b", which matches no item, so no entry menu is rendered for it.
  const [clickedId, setClickedId] = useState('')
  // Runs in the capture phase, so a tile that stops the event is still noted. For touch and pen it
  // also runs on pointer down, ahead of a long press. The test is for Element because an icon
  // inside a tile is an SVG element, not an HTML one.
  const noteClicked = ({ target }: SyntheticEvent) =>
    setClickedId((target instanceof Element && target.closest<HTMLElement>('[data-entries]')?.dataset.entries) || '')
  const clicked = items.find(({ id }) => id === clickedId)
  // Undefined for a loose entry, and the menu then has no item for taking it out of a folder.
  const folderOfClicked = folders.find(({ itemIds }) => itemIds.includes(clickedId))

  // Serves loose rows and the entries of open folders alike; folderId is passed for the latter, so
  // that a drag knows where the entry comes from.
  const renderEntry = ({ id, name, hint, face, isActive, unread, hasNews, onOpen }: RailItem, folderId?: string) => (
    <RailTile
      key={id}
      {...drag.entryDrag(id, folderId)}
      data-entries={id}
      label={name}
      hint={hint}
      isActive={isActive}
      unread={unread}
      unreadLabel={unreadLabels[content]}
      news={hasNews && t('Belum dibaca')}
      onClick={onOpen}
      className={mergeClassNames('bg-sidebar-accent', drag.draggedId === id && 'opacity-40', drag.overId === id && ringed)}
    >
      {face}
    </RailTile>
  )

  return (
    <div
      ref={list}
      {...drag.listDrop}
      // The person's own dock may lie over the end of the rail: the entries fade before it, and the last ones stay clear of it.
      className="flex min-h-0 w-full flex-1 scroll-pb-(--end) flex-col items-center gap-2 overflow-y-auto mask-b-from-[calc(100%-var(--end))] mask-b-to-[calc(100%-var(--dock,0px))] pb-(--end) scrollbar-none [--end:calc(var(--dock,0px)+1.5rem)]"
    >
      {children}
      {rows.length > 0 && <hr className="my-0.5 w-6 shrink-0 border-sidebar-border" />}
      {/* One menu for all: closed ones too listen to every key, and a busy person has hundreds of friends. */}
      <ContextMenu>
        <ContextMenuTrigger asChild disabled={rows.length === 1 && folders.length === 0}>
          <div
            className="contents"
            onContextMenuCapture={noteClicked}
            onPointerDownCapture={(event) => event.pointerType !== 'mouse' && noteClicked(event)}
          >
            {rows.map((row) =>
              'entry' in row ? (
                renderEntry(row.entry)
              ) : (
                <RailFolderRow
                  key={row.folder.id}
                  folder={row.folder}
                  names={row.entries.map(({ name }) => name)}
                  thumbnails={row.entries.slice(0, 4).map((item) => <Thumbnail key={item.id} {...item} />)}
                  isActive={row.entries.some(({ isActive }) => isActive)}
                  unread={totalOf(row.entries)}
                  unreadLabel={unreadLabels[content]}
                  news={row.entries.some(({ hasNews }) => hasNews) && t('Belum dibaca')}
                  drag={drag}
                  onToggle={toggleRailFolder}
                  onUnpack={(id) => {
                    // The rows must be in the DOM before the focus moves. Otherwise the search
                    // would find the closed folder's own tile, which disappears with the update
                    // and takes the focus with it.
                    flushSync(() => unpackRailFolder(id))
                    focusEntry(row.entries[0]?.id)
                  }}
                >
                  {row.entries.map((item) => renderEntry(item, row.folder.id))}
                </RailFolderRow>
              ),
            )}
          </div>
        </ContextMenuTrigger>
        <Suspense>
          {clicked && (
            <RailEntryMenu
              entry={{ id: clickedId, folderId: folderOfClicked?.id }}
              name={clicked.name}
              rows={rows}
              drops={drops}
              onClosed={(event) => {
                // Stops the menu from placing the focus itself, since the entry may be in another
                // place now.
                event.preventDefault()
                focusEntry(clickedId)
              }}
            />
          )}
        </Suspense>
      </ContextMenu>
    </div>
  )
}

/**
 * A small picture for a closed folder, which shows at most its first four entries. It is
 * decoration, hence the empty alt, and the image cannot be dragged, so that a drag starting on it
 * moves the tile instead. Without an image, a gradient made from the name takes its place.
 */
function Thumbnail({ name, imageUrl }: RailItem) {
  const shape = 'size-3.25 rounded-sm'
  return imageUrl ? (
    <img src={imageUrl} alt="" draggable={false} className={mergeClassNames(shape, 'object-cover')} />
  ) : (
    <span className={mergeClassNames(shape, avatarGradient(name))} />
  )
}
