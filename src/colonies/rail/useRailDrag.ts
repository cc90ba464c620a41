/*
 * Keeps track of the entry being dragged and of the target under it, and hands out the props that
 * make elements draggable or let them take drops. A drag start stores the entry, which renders the
 * targets anew with their verdict on it. Hovering then marks an accepting target, and a drop
 * clears the state and calls the matching callback.
 */
import { type DragEvent, useState } from 'react'
import type { Dragged } from './railFolders'

/** What a drop does, by where it lands. */
export type EntryDrops = {
  dropEntryOnEntry(dragged: Dragged, targetId: string): void
  dropEntryOnFolder(dragged: Dragged, folderId: string): void
  dropEntryOnList(dragged: Dragged): void
}

/** Dragging an entry onto another, into a folder or out of one. */
export function useRailDrag({ dropEntryOnEntry, dropEntryOnFolder, dropEntryOnList }: EntryDrops) {
  const [dragged, setDragged] = useState<Dragged | null>(null)
  // Empty while nothing that would accept the entry is under the pointer.
  const [overId, setOverId] = useState('')

  const end = () => {
    setDragged(null)
    setOverId('')
  }

  /** The innermost target takes a drop or refuses it; what lies around it hears of neither. */
  const target = (id: string, accepts: (dragged: Dragged) => boolean, drop: (dragged: Dragged) => void) => {
    // Decided at render time, so both handlers below agree on the same entry.
    const accepted = dragged && accepts(dragged) ? dragged : null
    return {
      onDragOver(event: DragEvent) {
        event.stopPropagation()
        // Browsers allow a drop just where dragover is cancelled, so a refusing target leaves the
        // event alone.
        if (accepted) event.preventDefault()
        setOverId(accepted ? id : '')
      },
      onDrop(event: DragEvent) {
        event.preventDefault()
        event.stopPropagation()
        // Clearing the state first does no harm to the drop: accepted is a constant of this render
        // and still holds the entry.
        end()
        if (accepted) drop(accepted)
      },
    }
  }

  return {
    draggedId: dragged?.id,
    overId,
    entryDrag: (id: string, folderId?: string) => ({
      draggable: true,
      onDragStart(event: DragEvent) {
        // Some browsers don't start a drag without data. The drop itself reads the state, not this
        // text.
        event.dataTransfer.setData('text/plain', id)
        event.dataTransfer.effectAllowed = 'move'
        setDragged({ id, folderId })
      },
      onDragEnd: end,
      ...target(
        id,
        (entry) => entry.id !== id,
        (entry) => dropEntryOnEntry(entry, id),
      ),
    }),
    // An entry that already is in the folder is refused, so dropping it there changes nothing.
    folderDrop: (folderId: string, itemIds: string[]) =>
      target(
        folderId,
        (entry) => !itemIds.includes(entry.id),
        (entry) => dropEntryOnFolder(entry, folderId),
      ),
    listDrop: { onDragLeave: () => setOverId(''), ...target('list', ({ folderId }) => folderId !== undefined, dropEntryOnList) },
  }
}

export type RailDrag = ReturnType<typeof useRailDrag>
