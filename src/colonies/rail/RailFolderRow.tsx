/*
 * Draws one rail folder, either closed as a single tile with thumbnails or open as a column with a
 * header tile and its entries. Both forms share the click and right-click actions, and both take
 * drops, the closed one on its tile and the open one on the whole column.
 */
import { FolderOpen } from 'lucide-react'
import type { MouseEvent, ReactNode } from 'react'
import type { KnownText } from '@/core/KnownText'
import type { RailFolder } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'
import { RailTile, ringed } from './RailTile'
import type { RailDrag } from './useRailDrag'

type RailFolderRowProps = {
  folder: RailFolder
  /**
   * Names of the entries, joined into the hint of the closed folder.
   */
  names: string[]
  /** The small pictures on a closed folder. */
  thumbnails: ReactNode
  isActive: boolean
  /**
   * This, isActive and news are shown on the closed tile; once the folder is open, the entries'
   * own tiles carry those marks.
   */
  unread: number
  unreadLabel: KnownText
  news: string | false
  drag: RailDrag
  onToggle(id: string): void
  onUnpack(id: string): void
  /** The tiles of its entries, shown while it is open. */
  children: ReactNode
}

export function RailFolderRow({
  folder,
  names,
  thumbnails,
  isActive,
  unread,
  unreadLabel,
  news,
  drag,
  onToggle,
  onUnpack,
  children,
}: RailFolderRowProps) {
  const { t } = useTranslation()
  const { id, expanded } = folder
  // Used as the tile's label in both forms, so a nameless folder still has one for screen readers.
  const name = folder.name || t('Folder')
  const isTarget = drag.overId === id
  const drop = drag.folderDrop(id, folder.itemIds)
  const actions = {
    label: name,
    'aria-expanded': expanded,
    onClick: () => onToggle(id),
    onContextMenu: (event: MouseEvent) => {
      // Keeps the browser's own menu from opening.
      event.preventDefault()
      // The list around the rows opens its entry menu on the same event, so it must not get that
      // far.
      event.stopPropagation()
      onUnpack(id)
    },
  }

  // Here data-entries lists the ids with spaces between them, so that a search for any one of them
  // finds this tile while the entry has none of its own.
  if (!expanded) {
    return (
      <RailTile
        {...actions}
        {...drop}
        data-entries={folder.itemIds.join(' ')}
        hint={<Hint title={names.join(', ')} text={t('Klik untuk membuka, klik kanan untuk membongkar')} />}
        isActive={isActive}
        unread={unread}
        unreadLabel={unreadLabel}
        news={news}
        className={mergeClassNames('grid-cols-[13px_13px] content-center justify-center gap-1 bg-sidebar-accent', isTarget && ringed)}
      >
        {thumbnails}
      </RailTile>
    )
  }
  // The header tile carries no data-entries: each entry inside has its own tile to be found by.
  return (
    <div
      {...drop}
      className={mergeClassNames(
        '-my-1 flex w-12 shrink-0 flex-col items-center gap-1.5 rounded-[18px] bg-sidebar-accent py-1 [--rail-ground:var(--sidebar-accent)]',
        isTarget && ringed,
      )}
    >
      <RailTile
        {...actions}
        hint={<Hint title={name} text={t('Klik untuk menutup folder, klik kanan untuk membongkar')} />}
        className="text-quiet hover:text-foreground"
      >
        <FolderOpen aria-hidden className="size-4.75" strokeWidth={1.75} />
      </RailTile>
      {children}
    </div>
  )
}

const Hint = ({ title, text }: { title: string; text: string }) => (
  <>
    <span className="line-clamp-3">{title}</span>
    <span className="block font-normal text-quiet">{text}</span>
  </>
)
