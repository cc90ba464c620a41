import type { RailFolder } from '@/core/records'

export type RailEntry = { id: string; name: string }

/** What one drop does: which entry was dragged, and out of which folder. */
export type Dragged = { id: string; folderId?: string }

const withoutEmpty = (folders: RailFolder[]): RailFolder[] => folders.filter(({ itemIds }) => itemIds.length > 0)

const changeItems = (folders: RailFolder[], folderId: string | undefined, change: (itemIds: string[]) => string[]): RailFolder[] =>
  folders.map((folder) => (folder.id === folderId ? { ...folder, itemIds: change(folder.itemIds) } : folder))

const takeOut = (folders: RailFolder[], { id, folderId }: Dragged): RailFolder[] =>
  changeItems(folders, folderId, (itemIds) => itemIds.filter((itemId) => itemId !== id))

export const removeFromFolder = (folders: RailFolder[], dragged: Dragged): RailFolder[] => withoutEmpty(takeOut(folders, dragged))

export function addToFolder(folders: RailFolder[], dragged: Dragged, folderId: string): RailFolder[] {
  const others = dragged.folderId === folderId ? folders : takeOut(folders, dragged)
  const add = (itemIds: string[]) => (itemIds.includes(dragged.id) ? itemIds : [...itemIds, dragged.id])
  return withoutEmpty(changeItems(others, folderId, add))
}

export function makeFolder(folders: RailFolder[], dragged: Dragged, targetId: string, name: string): RailFolder[] {
  const folder = { id: `folder-${Date.now()}`, name, itemIds: [targetId, dragged.id], expanded: false }
  return [...removeFromFolder(folders, dragged), folder]
}

export type RailRow<T> = { entry: T } | { folder: RailFolder; entries: T[] }

/**
 * The entries in their order; a folder stands where its first one would. Folders keep the ids of entries that aren't
 * there, such as a colony that hasn't been loaded: with them it comes back.
 */
export function buildRailList<T extends RailEntry>(entries: T[], folders: RailFolder[]): RailRow<T>[] {
  const present = new Map(entries.map((entry) => [entry.id, entry]))
  const shown = folders
    .map((folder) => ({ folder, entries: folder.itemIds.flatMap((id) => present.get(id) ?? []) }))
    .filter(({ entries }) => entries.length > 0)
  const folderOf = new Map(shown.flatMap((row) => row.entries.map(({ id }) => [id, row])))
  return [...new Set([...entries.map((entry) => folderOf.get(entry.id) ?? { entry }), ...shown])]
}
