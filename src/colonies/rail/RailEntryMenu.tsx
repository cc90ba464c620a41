/*
 * Offers the moves of a drag as menu items: grouping an entry with another one, putting it into a
 * folder or taking it out. Each item calls the drop function a drag would use, so both ways lead
 * to the same result.
 */
import { ContextMenuContent, ContextMenuItem, ContextMenuSub, ContextMenuSubContent, ContextMenuSubTrigger } from '@/ui/ContextMenuContent'
import { useTranslation } from '../texts'
import type { Dragged, RailEntry, RailRow } from './railFolders'
import type { EntryDrops } from './useRailDrag'

type RailEntryMenuProps = {
  entry: Dragged
  name: string
  rows: RailRow<RailEntry>[]
  drops: EntryDrops
  /** The tile may have gone into a folder: says where the focus goes now. */
  onClosed(event: Event): void
}

/** What dragging does, for whoever has no mouse. */
export function RailEntryMenu({ entry, name, rows, drops, onClosed }: RailEntryMenuProps) {
  const { t } = useTranslation()
  // Leaves out the entry itself and the folder it is in, as neither would be a move. For entry a
  // in folder f and the rows f, b, c, the targets are b and c; for a loose a and the rows a, b, f,
  // they are b and f.
  const targets = rows.flatMap((row) => {
    const { id, name } = 'entry' in row ? row.entry : row.folder
    const drop = 'entry' in row ? drops.dropEntryOnEntry : drops.dropEntryOnFolder
    return id === entry.id || id === entry.folderId ? [] : { id, name: name || t('Folder'), choose: () => drop(entry, id) }
  })
  return (
    <ContextMenuContent aria-label={name} onCloseAutoFocus={onClosed}>
      {targets.length > 0 && (
        <ContextMenuSub>
          <ContextMenuSubTrigger>{t('Kelompokkan dengan')}</ContextMenuSubTrigger>
          <ContextMenuSubContent className="max-h-(--radix-context-menu-content-available-height) overflow-y-auto">
            {targets.map((target) => (
              <ContextMenuItem key={target.id} onSelect={target.choose}>
                <span className="max-w-56 truncate">{target.name}</span>
              </ContextMenuItem>
            ))}
          </ContextMenuSubContent>
        </ContextMenuSub>
      )}
      {entry.folderId && <ContextMenuItem onSelect={() => drops.dropEntryOnList(entry)}>{t('Keluarkan dari folder')}</ContextMenuItem>}
    </ContextMenuContent>
  )
}
