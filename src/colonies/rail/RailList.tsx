import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { avatarGradient } from '@/ui/people/avatarGradient'
import type { Translate } from '@/ui/translation/translate'
import { RailFolderRow } from './RailFolderRow'
import { RailTile, ringed } from './RailTile'
import { buildRailList } from './railFolders'
import type { RailItem } from './railItems'
import { totalOf } from './railUnread'
import { type RailDrag, useRailDrag } from './useRailDrag'
import { type RailContent, useRailFolders } from './useRailFolders'

type RailListProps = {
  content: RailContent
  items: RailItem[]
  t: Translate
  /** What scrolls above the entries. */
  children: ReactNode
}

/** The entries, loose or in folders. */
export function RailList({ content, items, t, children }: RailListProps) {
  const { folders, toggleRailFolder, unpackRailFolder, ...drops } = useRailFolders(content, items, t)
  const drag = useRailDrag(drops)
  const rows = buildRailList(items, folders)
  return (
    <div {...drag.listDrop} className="flex min-h-0 w-full flex-1 flex-col items-center gap-2 overflow-y-auto pb-18 scrollbar-none">
      {children}
      {rows.length > 0 && <hr className="my-0.5 w-6 shrink-0 border-sidebar-border" />}
      {rows.map((row) =>
        'entry' in row ? (
          <RailEntryTile key={row.entry.id} item={row.entry} drag={drag} />
        ) : (
          <RailFolderRow
            key={row.folder.id}
            folder={row.folder}
            names={row.entries.map(({ name }) => name)}
            thumbnails={row.entries.slice(0, 4).map((item) => <Thumbnail key={item.id} {...item} />)}
            isActive={row.entries.some(({ isActive }) => isActive)}
            unread={totalOf(row.entries)}
            drag={drag}
            onToggle={toggleRailFolder}
            onUnpack={unpackRailFolder}
            t={t}
          >
            {row.entries.map((item) => (
              <RailEntryTile key={item.id} item={item} folderId={row.folder.id} drag={drag} />
            ))}
          </RailFolderRow>
        ),
      )}
    </div>
  )
}

function RailEntryTile({ item, folderId, drag }: { item: RailItem; folderId?: string; drag: RailDrag }) {
  const { id, name, hint, face, isActive, unread, onOpen } = item
  return (
    <RailTile
      {...drag.entryDrag(id, folderId)}
      label={name}
      hint={hint}
      isActive={isActive}
      unread={unread}
      onClick={onOpen}
      className={mergeClassNames('bg-sidebar-accent', drag.draggedId === id && 'opacity-40', drag.overId === id && ringed)}
    >
      {face}
    </RailTile>
  )
}

function Thumbnail({ name, imageUrl }: RailItem) {
  const shape = 'size-3.25 rounded-sm'
  return imageUrl ? (
    <img src={imageUrl} alt="" draggable={false} className={mergeClassNames(shape, 'object-cover')} />
  ) : (
    <span className={mergeClassNames(shape, avatarGradient(name))} />
  )
}
